/*
 * Covers what reaches the player unasked: the invitation to a new event, the farewell to an
 * expired one and a notification before the next. The invitation is only built here, while the
 * farewell is shown from here. CanShowEventExpiredPrompt decides on the farewell, and
 * HandleEventExpired asks it too, before it closes the event's views.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using static Gildrun.Engagement.KTRNotificationManager;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// What the player hears of the event by itself.
public abstract partial class KTRBrainTrainingEventsManager : KTRINotificationProvider
{
    const string FirstPrompt = "BrainTrainingEventFirstPrompt", HasEnded = "BrainTrainingEventHasEnded";
    const int DEFAULT_NOTIFICATION_HOUR = 12;

    /// <summary>
    /// Needs an active event with its definition. FirstPrompt is both the prompt's key and the
    /// start of its entry point, "BrainTrainingEventFirstPromptPlayNow".
    /// </summary>
    protected override Invitation NewEventInvitation
    {
        get
        {
            var name = activeEvent!.eventDefinition!.GetEventName().Get();
            return new(FirstPrompt, KTRLocalization.Get(BRAIN_TRAINING_EVENT_BEGIN_PROMPT_HEADER, name), KTRLocalization.Get(BRAIN_TRAINING_EVENT_BEGIN_PROMPT_BODY, name),
                No: TRY_LATER, EntryPoint: FirstPrompt + "PlayNow", KTRCoreAudioHooks.instance.bannerAppearingSound);
        }
    }

    protected override void NewEventPromptPlayNowPressed()
    {
        Logic.SetLastKnownEntryPoint($"TryNow_{FirstPrompt}");
        base.NewEventPromptPlayNowPressed();
    }

    /// <summary>The event takes its leave, once, from a player who took part and has not earned everything.</summary>
    public bool AttemptToShowEventExpiredPrompt()
    {
        if (!CanShowEventExpiredPrompt()) return false;

        var ended = expiredEvent!;
        // Marked before the prompt is shown, so that a further call finds it seen and returns
        // false.
        ended.MarkEventEndedPopupSeen();
        var name = ended.eventDefinition!.GetEventName().Get();
        Hud.ShowEventsPrompt(new(HasEnded, KTRLocalization.Get(BRAIN_TRAINING_EVENT_ENDED_PROMPT_HEADER, name), KTRLocalization.Get(BRAIN_TRAINING_EVENT_ENDED_PROMPT_BODY, name),
            Yes: new(GENERAL_TRY_NOW, "TryNow", static () => KTREventsHubManager.instance.ShowEventsHub()),
            No: new(BRAIN_TRAINING_EVENT_NOT_NOW_BUTTON, "NotNow", Hud.ShowPlayMenuOnEmptyTable))
        {
            Picture = ended.GetEventPromptIcon(),
        });
        return true;
    }

    /// <summary>At noon of the day on which the next event begins.</summary>
    public IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule()
    {
        // Noon is counted from midnight of the start day, whatever the hour of the start. For a
        // start at 18:00, a call at 11:00 yields a notification for 12:00, and one at 13:00 yields
        // none.
        if (upcomingEvent is not { } next || next.GetEventStartTime().Date.AddHours(DEFAULT_NOTIFICATION_HOUR) is var noon && noon < KTRDateTime.Now) return [];

        return
        [
            new(KTRRequestCodes.BrainTrainEvent, NOTIFICATION_CHANNEL_ID_BRAIN_TRAIN_EVENT, KTRLocalization.Get(BRAIN_TRAIN_EVENT_NOTIFICATION_TITLE),
                KTRLocalization.Get(BRAIN_TRAIN_EVENT_NOTIFICATION_BODY, KTRLocalization.Get(LocKey.Game.APP_TITLE)), noon)
            {
                userInfo = { ["isBrainTrainingEventReminder"] = true },
            },
        ];
    }

    /// <summary>
    /// An event that was never attempted, or was completed, ends without a farewell.
    /// </summary>
    protected override bool CanShowEventExpiredPrompt() => base.CanShowEventExpiredPrompt()
        && expiredEvent is { } ended && ended.IsValid() && ended.HasEventBeenAttempted() && !ended.IsEventCompleted() && !ended.HasSeenEventEndedPopup();
}
