/*
 * Describes a trial event by the name of its badge. The object is its own set of assets: the hub,
 * playfield and prompt icons all come from the badge's picture, and optional pictures it doesn't
 * have are null.
 */
using Gildrun.Events;

namespace Gildrun.Trial;

/// <summary>An event about one badge, which lends it all its pictures.</summary>
sealed class TrialEventDefinition(string badge) : KTREventDefinitionSO, KTRIEventAssets
{
    public override KTRIEventAssets assets => this;
    /// <summary>
    /// Made once for each definition, unlike the icons, which are loaded with each read.
    /// </summary>
    public override KTREventRewards rewards { get; } = new BadgeRewards(new SteppedBadge(badge));

    public Sprite eventHubIcon => SteppedBadge.Load(badge);
    public Sprite? eventHubIconCompleted => null;
    public Sprite? eventHubIconShadow => null;
    public Sprite? eventHubLockedOverlay => null;
    public Sprite? eventHubBackground => Resources.Load<Sprite>("Images/Maps/winter/element-1");
    public Sprite playfieldButtonIcon => eventHubIcon;
    public Sprite eventPromptIcon => eventHubIcon;
    public Sprite? eventHubIconBarEmptyIcon => null;
    public Sprite? GetEventHubBarIcon(int index) => null;
    public override KTREventHubWidgetThemeDefinition GetEventHubTheme() => KTREventHubWidgetThemeDefinition.Usual;
}
