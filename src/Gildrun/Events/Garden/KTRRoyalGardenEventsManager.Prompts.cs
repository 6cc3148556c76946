/*
 * Decides whether the player is invited to the garden, and with which message. At startup the
 * popup for the new feature is tried first, and the base's prompt follows only if that one was not
 * shown. The flag shouldShowRoyalGardenNewFeaturePopup ends the first kind of invitation, and a
 * merge with the cloud can clear it but not set it.
 */
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The garden invites the player: once for all, and then with each new week.
public sealed partial class KTRRoyalGardenEventsManager
{
    const string NewFeatureImage = "Message Box Images/Img_Popup_Icon_MessageBox_RoyalGarden";

    bool shouldShowRoyalGardenNewFeaturePopup = true;

    protected override Invitation NewEventInvitation
    {
        // Needs an active event with a definition, whose name serves both on its own and within
        // the text.
        get
        {
            var flower = activeEvent!.eventDefinition!.GetEventName().Get();
            return new(KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_STARTED_PROMPT, flower, KTRLocalization.Get(LocKey.KTR.ROYAL_GARDEN_EVENTS_PROMPT_STARTED, flower),
                LocKey.KTR.TRY_LATER, "RoyalGardenStartedPopup", Sounds.royalGardenNewEventPromptShown);
        }
    }

    /// <summary>Whoever has played before there were gardens hears of them in any case.</summary>
    public override bool IsEventSuppressed() => (Game.isFreshInstall || !CanShowNewFeaturePopup()) && base.IsEventSuppressed();

    public override bool AttemptToShowStartupPrompt() => AttemptToShowNewRoyalGardenFeaturePopup() || base.AttemptToShowStartupPrompt();

    /// <summary>
    /// Asked by IsEventSuppressed and again right before the popup, so both go by the same
    /// conditions.
    /// </summary>
    bool CanShowNewFeaturePopup() =>
        shouldShowRoyalGardenNewFeaturePopup && IsNewToPlayer() && IsTimeToInvite() && !KTREventsHubManager.instance.ShouldSuppressEventPromptsForNewUsers();

    bool AttemptToShowNewRoyalGardenFeaturePopup()
    {
        if (!CanShowNewFeaturePopup()) return false;

        // Cleared before the box opens, so the invitation is used up whatever the player answers.
        shouldShowRoyalGardenNewFeaturePopup = false;
        // This popup also stands for the week's own invitation, which is marked as seen along with
        // it.
        activeEvent!.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.ROYAL_GARDEN_NEW_FEATURE_PROMPT_HEADER)
            .SetImage(NewFeatureImage)
            .SetMainText(LocKey.KTR.ROYAL_GARDEN_NEW_FEATURE_PROMPT_DESCRIPTION)
            .SetButton1(LocKey.KTR.TRY_LATER, KTRAnalyticsKeys.ROYAL_GARDEN_NEW_FEATURE_PROMPT, TryLater)
            .SetButton2(LocKey.KTR.PLAY_NOW, KTRAnalyticsKeys.ROYAL_GARDEN_NEW_FEATURE_PROMPT, PlayNow, static () => instance.ShowRoyalGardenScreen("RoyalGardenNewFeaturePopup"))
            .Show("RoyalGardenNewFeaturePopup");
        return true;
    }
}
