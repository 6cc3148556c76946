/*
 * Turns the step in the reward status into a picture, a tint and a rim, each by a rule of its own.
 * The rules have to agree: step 1 is the grey picture in bronze, step 2 the coloured one without a
 * rim, step 3 the same with a bronze rim.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A badge in five steps: in bronze, in colour, and then with a rim of bronze, silver and gold.</summary>
public sealed class SteppedBadge(string picture) : KTRIEventBadgeRewardDefinition
{
    static readonly string?[] rims = [null, null, null, "rim-bronze", "rim-silver", "rim-gold"];

    /// <summary>
    /// Throws for a missing picture, so a misspelt name shows up at once and not as an empty badge.
    /// </summary>
    public static Sprite Load(string picture) =>
        Resources.Load<Sprite>($"Images/Badges/{picture}") ?? throw new FileNotFoundException($"There is no badge \"{picture}\"");

    public Sprite GetBadgeSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        Load(status.GetCurrentRewardStatusValue() > 1 ? picture : $"{picture}-grey");

    public Sprite? GetBadgeBorderSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        rims.GetIndexOrDefault(status.GetCurrentRewardStatusValue()) is { } rim ? Load(rim) : null;

    public Color GetBadgeColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) =>
        status.GetCurrentRewardStatusValue() == 1 ? ColoredBadge.Bronze : Color.White;
    public Color GetBadgeBorderColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status) => Color.White;
}
