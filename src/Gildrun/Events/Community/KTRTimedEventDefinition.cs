namespace Gildrun.Events;

/// <summary>An event that runs for some days, is announced some days before and can be looked at for some days after.</summary>
public abstract class KTRTimedEventDefinition
{
    public string eventId { get; init; } = "";
    public int eventBeforePlayableDayCount = 1;
    public int eventAfterPlayableDayCount = 1;
    public DateTime startDate;

    /// <summary>The first day without play.</summary>
    public DateTime endDate;

    public KTRTimedEventStatus GetStatus(DateTime today)
    {
        if (startDate == default || endDate == default) return KTRTimedEventStatus.NotStarted;
        // Whole days are counted, since a date can't be moved by as many of them as a server may name.
        if (today < startDate)
            return (startDate - today).Days <= eventBeforePlayableDayCount ? KTRTimedEventStatus.BeforePlayable : KTRTimedEventStatus.NotStarted;
        if (today < endDate) return KTRTimedEventStatus.Playable;

        return (today - endDate).Days <= eventAfterPlayableDayCount ? KTRTimedEventStatus.AfterPlayable : KTRTimedEventStatus.Elapsed;
    }
}
