/*
 * Builds the layers of a badge once in AddTo and then lets SetEvent fill them from a definition
 * and a status, as often as needed. The reward definition decides on pictures and tints; this
 * class only applies them.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A badge as it was earned: its picture within its rim, and whether it is new.</summary>
public sealed class KTREventHubBadgeWidget : Component
{
    public Picture icon = null!, badgeBorderImage = null!;
    public Group badgeCanvasGroup = null!;
    public SceneObject newlyEarnedIndicator = null!;

    public static KTREventHubBadgeWidget AddTo(SceneObject parent, float size) => parent.AddElement("Badge", made =>
    {
        made.TakeSize(size, size);
        made.Add<KTREventHubBadgeWidget>(badge =>
        {
            badge.badgeCanvasGroup = made.Add<Group>();
            (badge.icon, badge.badgeBorderImage) = (made.AddCover("Icon", null), made.AddCover("Rim", null));
            // The parent is kept, so that switching it off hides the plate as a whole and not just
            // what AddPlate returns.
            badge.newlyEarnedIndicator = made.AddPlate(Style.CaptionText, LocKey.KTR.PUZZLE_EVENTS_NEW).Object.Parent!;
            badge.SetNewlyEarned(false);
        });
    }).Get<KTREventHubBadgeWidget>()!;

    /// <summary>Shows the badge of an event as far as the player got.</summary>
    public void SetEvent(KTRIEventDefinition definition, KTRIEventRewardsStatus status)
    {
        // For an event without a badge the widget stays as it was, including anything shown
        // earlier.
        if (definition.rewards.badgeReward is not { } badge) return;

        icon.Sprite = badge.GetBadgeSprite(definition, status);
        icon.Color = badge.GetBadgeColor(definition, status);
        badgeBorderImage.Sprite = badge.GetBadgeBorderSprite(definition, status);
        badgeBorderImage.Color = badge.GetBadgeBorderColor(definition, status);
        // Early steps have no rim sprite, so its picture is switched off, and on again once there
        // is one. The mark for new badges isn't touched here; that takes SetNewlyEarned.
        badgeBorderImage.Object.Active = badgeBorderImage.Sprite.Exists();
    }

    public void SetNewlyEarned(bool isNew) => newlyEarnedIndicator.Active = isNew;
    public void SetAlpha(float alpha) => badgeCanvasGroup.Alpha = alpha;
}
