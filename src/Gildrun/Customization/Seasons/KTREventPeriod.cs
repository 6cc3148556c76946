namespace Gildrun.Customization;

/// <summary>Days that come back each year, the last one included. They may run over New Year, and may have holes: shorter periods within.</summary>
public sealed class KTREventPeriod(string title, KTRDayMonth startDate, KTRDayMonth endDate)
{
    readonly List<KTREventPeriod> embeddedPeriods = [];

    public string title { get; } = title;

    /// <summary>The year in which the last occurrence that is done with began; 0 for none.</summary>
    public int yearLastHandled { get; set; }

    public void AddEmbeddedPeriod(KTREventPeriod period) => embeddedPeriods.Add(period);

    public bool ContainsDate(DateTime date) => ContainsDayMonth(new(date));

    public bool ContainsEventPeriod(KTREventPeriod other) => ContainsDayMonth(other.startDate) && ContainsDayMonth(other.endDate);

    /// <summary>The year in which the occurrence of this day began: in January that of a winter is the year before.</summary>
    public int GetStartYearForDate(DateTime date) => !ContainsDate(date) ? 1 : date.Month < startDate.month ? date.Year - 1 : date.Year;

    KTRDayMonth startDate { get; } = startDate;
    KTRDayMonth endDate { get; } = endDate;

    bool ContainsDayMonth(KTRDayMonth day) => !embeddedPeriods.Exists(period => period.ContainsDayMonth(day))
        && (startDate <= endDate ? startDate <= day && day <= endDate : startDate <= day || day <= endDate);
}
