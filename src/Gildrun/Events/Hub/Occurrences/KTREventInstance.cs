/*
 * Holds the state of one occurrence and answers questions about its time, progress and rewards
 * from a few fields. An instance starts either from a definition, and then needs its two times
 * set, or from a lookup function, and then gets its number, times and definition through
 * LoadMyData. Time questions compare the stored times with KTRDateTime.Now at each call, so
 * nothing has to be updated when an event begins or ends. Derived classes supply the number of
 * levels and the kind of reward status.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>One dated occurrence of an event: when it is, how far the player got, and what that brought.</summary>
public abstract partial class KTREventInstance<TDefinition, TRewards, TRewardsStatus> : KTRIEventInstance
    where TDefinition : class, KTRIEventDefinition
    where TRewards : KTREventRewards
    where TRewardsStatus : class, KTRIEventRewardsStatus
{
    /// <summary>
    /// Null for an occurrence made from a definition, which then keeps that definition when it is
    /// loaded.
    /// </summary>
    readonly Func<int, TDefinition?>? findDefinition;

    protected DateTime startTime, endTime;
    protected int eventProgress;
    protected bool hasEventBeenAttempted, hasSeenEventStartedPopup, hasSeenEventEndedPopup, hasUserShownSignOfDisengagement;

    /// <summary>For a new occurrence, which still needs its times.</summary>
    protected KTREventInstance(TDefinition definition) => (eventDefinition, eventDefinitionId) = (definition, definition.definitionId);

    /// <summary>For a saved occurrence, which is loaded next.</summary>
    protected KTREventInstance(Func<int, TDefinition?> findDefinition) => this.findDefinition = findDefinition;

    public int eventDefinitionId { get; private set; }

    /// <summary>Null when there is none with the saved number any more.</summary>
    public TDefinition? eventDefinition { get; private set; }
    public TRewards? rewards => (TRewards?)eventDefinition?.rewards;
    /// <summary>
    /// Made on first read, because a constructor that called the abstract CreateRewardsStatus would
    /// run it before the derived class is set up. Loading and resetting put in a new object, so
    /// don't hold on to an old one.
    /// </summary>
    public TRewardsStatus rewardsStatus { get => field ??= CreateRewardsStatus(); private set; }

    public KTRIEventDefinition? GetDefinition() => eventDefinition;
    public KTRIEventRewardsStatus GetRewardsStatus() => rewardsStatus;
    /// <summary>
    /// Zero ticks is the default DateTime, which here means that the time was never set.
    /// </summary>
    public virtual bool IsValid() => eventDefinition is not null && startTime.Ticks != 0 && endTime.Ticks != 0;

    public void SetEventStartTime(DateTime time) => startTime = time;
    public DateTime GetEventStartTime() => startTime;
    public void SetEventEndTime(DateTime time) => endTime = time;
    public DateTime GetEventEndTime() => endTime;
    public TimeSpan GetEventDuration() => endTime - startTime;
    public TimeSpan GetTimeUntilEventStarts() => startTime - KTRDateTime.Now;
    public virtual TimeSpan GetTimeRemainingInEvent() => endTime - KTRDateTime.Now;
    public bool IsEventUpcoming() => KTRDateTime.Now < startTime;
    public virtual bool IsEventInProgress() => KTRDateTime.Now > startTime && KTRDateTime.Now < endTime;
    public virtual bool IsEventExpired() => KTRDateTime.Now > endTime;

    public abstract int GetNumberOfLevelsInEvent();
    public virtual int GetEventProgress() => eventProgress;
    public virtual bool HasMadeProgressInEvent() => eventProgress > 0;
    public virtual bool IsEventCompleted() => eventProgress >= GetNumberOfLevelsInEvent();
    /// <summary>
    /// The cast comes before the division, which would otherwise drop the fraction: 3 of 4 levels
    /// gives 0.75, not 0. The clamp matters for loaded progress, which doesn't pass through
    /// SetEventProgress and may exceed the number of levels.
    /// </summary>
    public virtual float GetEventProgressPercentage() => Math.Clamp((float)eventProgress / GetNumberOfLevelsInEvent(), 0, 1);
    /// <summary>
    /// Out of range values are pulled in, not refused: with 5 levels, 7 is stored as 5 and -1 as 0.
    /// </summary>
    public virtual void SetEventProgress(int progress) => eventProgress = Math.Clamp(progress, 0, GetNumberOfLevelsInEvent());

    public virtual bool IncrementEventProgress()
    {
        // With 5 levels, a call at 4 stores 5 and returns true; the next one changes nothing and
        // returns false.
        if (IsEventCompleted()) return false;

        SetEventProgress(eventProgress + 1);
        return true;
    }

    public virtual (float Part, string Goal)? GetNextReward() =>
        IsEventCompleted() ? null : (GetEventProgressPercentage(), $"{GetEventProgress()}/{GetNumberOfLevelsInEvent()}");

    public virtual bool HasEventBeenAttempted() => hasEventBeenAttempted;

    public virtual void MarkEventAttempted()
    {
        hasEventBeenAttempted = true;
        // The flag above belongs to this occurrence alone, while the hub manager notes the first
        // attempt at any event. ResetEventAttemptedFlag clears only the former.
        if (KTREventsHubManager.IsFeatureAvailable()) KTREventsHubManager.instance.MarkFirstEventEverHasBeenAttempted();
    }

    public void MarkHasShownSignOfDisengagement() => hasUserShownSignOfDisengagement = true;
    public bool HasUserShownSignOfDisengagement() => hasUserShownSignOfDisengagement;
    public virtual bool HasSeenEventStartedPopup() => hasSeenEventStartedPopup;
    public bool HasSeenEventEndedPopup() => hasSeenEventEndedPopup;
    public void MarkEventStartedPopupSeen() => hasSeenEventStartedPopup = true;
    public void MarkEventEndedPopupSeen() => hasSeenEventEndedPopup = true;
    public void ResetEventEndedPopupSeenFlag() => hasSeenEventEndedPopup = false;
    public void ResetEventAttemptedFlag() => hasEventBeenAttempted = false;

    /// <summary>As if it had just begun.</summary>
    public virtual void ResetEventProgress()
    {
        // Times and definition stay as they are; only what the player did is forgotten.
        SetEventProgress(0);
        rewardsStatus = CreateRewardsStatus();
        hasEventBeenAttempted = hasSeenEventStartedPopup = hasSeenEventEndedPopup = hasUserShownSignOfDisengagement = false;
    }

    protected abstract TRewardsStatus CreateRewardsStatus();
}
