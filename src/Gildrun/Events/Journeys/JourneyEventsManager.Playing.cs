namespace Gildrun.Events;

public abstract partial class JourneyEventsManager<TManager>
{
    protected abstract int blockerDurationHours { get; }

    public DateTime GetNextUnblockTime() => clock.GetTimeIn(blockerDurationHours);

    public override bool IsEventViewDisplayed() => journey.IsSagaMapShowing;
    public override bool ShouldHidePlayfieldButton() => IsEventViewDisplayed();

    void IJourneyOwner.OnLevelDealt()
    {
        activeEvent?.MarkEventAttempted();
        activeEvent?.leftLevel = "";
        // Invitations were not ignored for lack of interest. Who has played for a month shows that only with a win.
        if (!ShouldTrackEngagement()) eventPopupSuppression.ResetEventIgnoredCounter();
    }

    void IJourneyOwner.OnLevelWon()
    {
        // A player who plays likes the event, whatever was answered before.
        if (ShouldTrackEngagement()) eventPopupSuppression.ForgetRefusals();
        if (!IsEventInProgress()) HandleEventCompleted();
    }

    protected override void ShowEventView(string entryPoint) => journey.ShowSagaMap(unlockNextLevel: false);

    protected override void HandleEventSelectedTyped(KTRHolidayEventInstance instance)
    {
        ReportSelection(instance);
        if (instance.HasEventBeenAttempted())
        {
            journey.GoToSagaMap();
            return;
        }
        Logic.SetLastKnownEntryPoint("EventHubPlayButton");
        journey.LeaveGoalDeal(() => journey.PlayNextLevelOnSagaMap(fromBlockerPrompt: false));
    }
}
