/*
 * Keeps the player's history of weeks as a list of records and derives the totals of badges, won
 * deals and completed events from it. New results come in through SetDataForWeek, those of other
 * devices through MergeNewDataFromCloud; both add a record for an unknown week and otherwise
 * update the one that is there. Saving and loading share one Keep method, so their keys can't
 * drift apart.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>One record for each week in which the player took part, in the order in which they were written.</summary>
public sealed class KTRWeeklyEventsArchives : KTRICloudSaveable, KTRISaveable
{
    readonly List<KTRWeeklyEventsWeekArchive> weekArchives = [];

    /// <summary>
    /// This is the live list behind a read-only type, and its records can still be changed.
    /// </summary>
    public IReadOnlyList<KTRWeeklyEventsWeekArchive> GetWeekArchives() => weekArchives;

    /// <summary>The latest one, if several contain the date.</summary>
    public KTRWeeklyEventsWeekArchive? GetArchiveForWeek(DateTime date) => weekArchives.FindLast(week => week.startDate <= date && date <= week.endDate);

    /// <summary>A badge is never taken back, and a better one is new to the player.</summary>
    public void SetDataForWeek(KTRWeeklyEventsWeekArchive data)
    {
        // The start of the new data is looked up within the kept date ranges, both ends included,
        // so the record found may have other dates; they are replaced below.
        if (GetArchiveForWeek(data.startDate) is not { } week)
        {
            // The list keeps the caller's object itself, not a copy.
            weekArchives.Add(data);
            return;
        }
        (week.definitionId, week.startDate, week.endDate) = (data.definitionId, data.startDate, data.endDate);
        // The badge and its viewed mark move together. If SecondBadge is kept and FirstBadge or
        // SecondBadge comes in, both stay as they are, so a badge already seen doesn't turn new
        // again.
        if (week.badgeEarnedStatus < data.badgeEarnedStatus) (week.badgeEarnedStatus, week.viewed) = (data.badgeEarnedStatus, data.viewed);
        (week.hasBeenCompleted, week.dealsCompleted, week.eventType) = (data.hasBeenCompleted, data.dealsCompleted, data.eventType);
    }

    public void SetYearViewed(int year)
    {
        foreach (var week in weekArchives.Where(week => week.startDate.Year == year)) week.viewed = true;
    }

    public int GetNumBadgesEarned() => weekArchives.Count(static week => week.badgeEarnedStatus != KTRWeeklyEventBadgeStatus.NONE);
    public int GetNumDealsCompleted() => weekArchives.Sum(static week => week.dealsCompleted);
    public int GetTotalNumCompletedEvents() => weekArchives.Count(static week => week.hasBeenCompleted);

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    /// <summary>Of a week that was played on several devices, the best counts.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // The cloud data is read into an archive of its own, because loading it into this one
        // would mix it with the local records before they are compared.
        var theirs = new KTRWeeklyEventsArchives();
        theirs.LoadMyData(newDataFromCloud);
        foreach (var other in theirs.weekArchives)
        {
            if (weekArchives.Find(own => KTRWeeklyEventsWeekArchive.IsSameWeek(own, other)) is not { } week)
            {
                weekArchives.Add(other);
                continue;
            }
            // Each value is merged by itself: FirstBadge with 12 deals here and SecondBadge with 9
            // there become SecondBadge with 12.
            if (week.badgeEarnedStatus < other.badgeEarnedStatus) week.badgeEarnedStatus = other.badgeEarnedStatus;
            week.dealsCompleted = Math.Max(week.dealsCompleted, other.dealsCompleted);
            week.viewed |= other.viewed;
            week.hasBeenCompleted |= other.hasBeenCompleted;
        }
    }

    /// <summary>For another player.</summary>
    public void Clear() => weekArchives.Clear();

    /// <summary>
    /// The invariant culture keeps the index in the keys the same whatever language the device
    /// uses.
    /// </summary>
    void Keep(KeptValues kept) => kept.Keep("KTRWeeklyEventsArchiveNumWeekArchives", weekArchives,
        static index => index.ToString(CultureInfo.InvariantCulture), "StartDate", static () => new KTRWeeklyEventsWeekArchive());
}
