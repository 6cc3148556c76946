/*
 * Shows the prompt for a new event and handles its two answers. The startup check leads to
 * AttemptToShowNewEventPrompt, which asks CanShowNewEventPrompt, records the invitation and opens
 * the prompt. "Play now" leads to the board, "try later" to the play menu.
 */
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The event invites the player with each new occurrence.
public abstract partial class BoardEventManager<TManager, TEventInstance, TDefinition, TArchive>
{
    protected const string PlayNow = "PlayNow", TryLater = "TryLater";

    public override bool AttemptToShowStartupPrompt() => AttemptToShowNewEventPrompt();

    protected abstract Invitation NewEventInvitation { get; }

    protected override bool CanShowNewEventPrompt() => base.CanShowNewEventPrompt() && IsNewToPlayer();

    /// <summary>
    /// False without an active event, so a true result lets AttemptToShowNewEventPrompt use
    /// activeEvent without a null check.
    /// </summary>
    protected bool IsNewToPlayer() =>
        activeEvent is { } active && !active.HasEventBeenAttempted() && !active.IsEventCompleted() && !active.HasSeenEventStartedPopup();

    protected bool AttemptToShowNewEventPrompt()
    {
        if (!CanShowNewEventPrompt()) return false;

        var (active, invitation) = (activeEvent!, NewEventInvitation);
        // Noted as soon as it is offered, so closing the prompt without an answer doesn't make the
        // event new again.
        active.MarkEventStartedPopupSeen();
        eventPopupSuppression.NoteInvitation();
        UIManager.instance.ShowEventsPrompt(new(invitation.Name, invitation.Title, invitation.Text,
            Yes: new(LocKey.KTR.PLAY_NOW, PlayNow, NewEventPromptPlayNowPressed) { SilencedName = "PlayNowDoNotShow" },
            No: new(invitation.No, TryLater, NewEventPromptTryLaterPressed) { SilencedName = "TryLaterDoNotShow" })
        {
            Picture = active.GetEventPromptIcon(), Ends = active.GetEventEndTime(), Silenced = HandleEventPromptsCheckBoxToggle,
        });
        invitation.Sound.Play();
        return true;
    }

    protected override void NewEventPromptPlayNowPressed()
    {
        base.NewEventPromptPlayNowPressed();
        // The event can end while the prompt is open; the hub is shown then, as there is no board
        // to open.
        if (activeEvent is not { } active)
        {
            KTREventsHubManager.instance.ShowEventsHub();
            return;
        }
        if (ShouldTrackEngagement())
        {
            // SaveMyData stores this flag with the event instance, so it outlasts the session.
            active.engagedWithEventStartedPrompt = true;
            eventPopupSuppression.SetDoNotShowEventPromptsChecked(false);
        }
        ShowEventView(NewEventInvitation.EntryPoint);
    }

    protected override void NewEventPromptTryLaterPressed()
    {
        base.NewEventPromptTryLaterPressed();
        UIManager.instance.ShowPlayMenuOnEmptyTable();
    }
}
