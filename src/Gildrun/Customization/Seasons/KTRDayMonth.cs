/*
 * Orders days by month and then by day, whatever the year, so that periods can compare their ends.
 */
namespace Gildrun.Customization;

/// <summary>A day of any year.</summary>
public readonly record struct KTRDayMonth(int day, int month) : IComparable<KTRDayMonth>
{
    public KTRDayMonth(DateTime date) : this(date.Day, date.Month) { }

    /// <summary>
    /// 31 January, as (1, 31), comes before 1 February, as (2, 1).
    /// </summary>
    public int CompareTo(KTRDayMonth other) => (month, day).CompareTo((other.month, other.day));

    public static bool operator <=(KTRDayMonth a, KTRDayMonth b) => a.CompareTo(b) <= 0;
    public static bool operator >=(KTRDayMonth a, KTRDayMonth b) => a.CompareTo(b) >= 0;
}
