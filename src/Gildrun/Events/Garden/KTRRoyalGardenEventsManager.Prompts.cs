using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The garden invites the player: once for all, and then with each new week.
public sealed partial class KTRRoyalGardenEventsManager
{
    const string NewFeatureImage = "Message Box Images/Img_Popup_Icon_MessageBox_RoyalGarden";
    const string PlayNow = "PlayNow", TryLater = "TryLater";

    bool shouldShowRoyalGardenNewFeaturePopup = true;

    static KTRGameManagerBase Game => KTRGameManagerBase.instance;

    /// <summary>Whoever has played before there were gardens hears of them in any case.</summary>
    public override bool IsEventSuppressed() => (Game.isFreshInstall || !CanShowNewFeaturePopup()) && base.IsEventSuppressed();

    public override bool AttemptToShowStartupPrompt() => AttemptToShowNewRoyalGardenFeaturePopup() || AttemptToShowNewEventPrompt();

    protected override bool CanShowNewEventPrompt() => base.CanShowNewEventPrompt() && IsWeekNewToPlayer();

    protected override void NewEventPromptPlayNowPressed()
    {
        base.NewEventPromptPlayNowPressed();
        if (activeEvent is not { } week)
        {
            KTREventsHubManager.instance.ShowEventsHub();
            return;
        }
        if (ShouldTrackEngagement())
        {
            week.engagedWithEventStartedPrompt = true;
            eventPopupSuppression.SetDoNotShowEventPromptsChecked(false);
        }
        ShowRoyalGardenScreen("RoyalGardenStartedPopup");
    }

    protected override void NewEventPromptTryLaterPressed()
    {
        base.NewEventPromptTryLaterPressed();
        if (!Logic.IsGameInProgress()) UIManager.instance.ShowPlayMenu();
    }

    bool IsWeekNewToPlayer() =>
        activeEvent is { } week && !week.HasEventBeenAttempted() && !week.IsEventCompleted() && !week.HasSeenEventStartedPopup();

    bool CanShowNewFeaturePopup() =>
        shouldShowRoyalGardenNewFeaturePopup && IsWeekNewToPlayer() && IsTimeToInvite() && !KTREventsHubManager.instance.ShouldSuppressEventPromptsForNewUsers();

    bool AttemptToShowNewRoyalGardenFeaturePopup()
    {
        if (!CanShowNewFeaturePopup()) return false;

        shouldShowRoyalGardenNewFeaturePopup = false;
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

    bool AttemptToShowNewEventPrompt()
    {
        if (!CanShowNewEventPrompt()) return false;

        var week = activeEvent!;
        week.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        var flower = week.eventDefinition!.GetEventName().Get();
        UIManager.instance.ShowEventsPrompt(new(KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_STARTED_PROMPT, flower,
            KTRLocalization.Get(LocKey.KTR.ROYAL_GARDEN_EVENTS_PROMPT_STARTED, flower),
            Yes: new(LocKey.KTR.PLAY_NOW, PlayNow, NewEventPromptPlayNowPressed) { SilencedName = "PlayNowDoNotShow" },
            No: new(LocKey.KTR.TRY_LATER, TryLater, NewEventPromptTryLaterPressed) { SilencedName = "TryLaterDoNotShow" })
        {
            Picture = week.GetEventPromptIcon(), Ends = week.GetEventEndTime(), Silenced = HandleEventPromptsCheckBoxToggle,
        });
        Sounds.royalGardenNewEventPromptShown.Play();
        return true;
    }
}
