using Gildrun.Core;

namespace Gildrun.Daily;

// Which day to offer next, and which months there are to see.
public sealed partial class KTRDailyChallengesArchives
{
    /// <summary>How far ahead days can be played with a video.</summary>
    public const int numFutureDays = 7;

    /// <summary>The first day of the oldest month that the calendar shows.</summary>
    public DateTime GetOldestPlayableDate(DateTime dateFrom) =>
        KTRUtil.GetFirstDayOfMonth(dateFrom).AddMonths(1 - playableDays.numViewableMonths);

    /// <summary>For deals that are kept and for goals: without the very first day, which the player can play all the same.</summary>
    public bool CheckIfDateIsPlayable(DateTime date) => GetOldestPlayableDate(playableDays.now) < date && date < playableDays.now;

    public bool AreAllPlayableDatesCompleted()
    {
        var today = KTRDateTime.Today;
        return LatestIncomplete(today, GetOldestPlayableDate(today)) is null;
    }

    /// <summary>The given time itself when its day is open.</summary>
    public DateTime GetMostRecentIncompleteDate(DateTime currentTime)
    {
        while (HasChallengeBeenCompleted(currentTime)) currentTime = currentTime.AddDays(-1);
        return currentTime;
    }

    /// <summary>The date itself when there is nothing left to play.</summary>
    public DateTime GetNextAvailableDailyChallengeDate(DateTime dateFrom, DateTime currentDate) =>
        GetNextAvailableDailyChallengeDates(dateFrom, currentDate, 1) is [var next, ..] ? next : dateFrom;

    public List<DateTime> GetNextAvailableDailyChallengeDates(
        DateTime argDateFrom, DateTime argCurrentDate, int argNumDates, ICollection<DateTime>? ignoreDates = null)
    {
        var today = argCurrentDate.Date;
        var goesAhead = playableDays.CanPlayFutureDailyChallenges() && AreAllPlayableDatesCompleted();
        return GetNextAvailableDailyChallengeDates(
            argDateFrom, today, GetOldestPlayableDate(today), goesAhead ? today.AddDays(numFutureDays) : today, argNumDates, ignoreDates);
    }

    /// <summary>Open days, the next ones first: forward to the last that can be played, then back.</summary>
    public List<DateTime> GetNextAvailableDailyChallengeDates(
        DateTime dateFrom, DateTime currentDate, DateTime pastLimit, DateTime futureLimit, int numDates, ICollection<DateTime>? ignoreDates)
    {
        List<DateTime> dates = [];
        var start = dateFrom.Date < pastLimit ? currentDate : dateFrom.Date;
        for (var day = start; day <= futureLimit && dates.Count < numDates; day = day.AddDays(1)) Consider(day);
        for (var day = start < futureLimit ? start : futureLimit; day >= pastLimit && dates.Count < numDates; day = day.AddDays(-1)) Consider(day);
        return dates;

        void Consider(DateTime day)
        {
            if (!HasChallengeBeenCompleted(day) && ignoreDates?.Contains(day) != true && !dates.Contains(day)) dates.Add(day);
        }
    }

    /// <summary>The latest open day of a month that has ended. Null when there is none.</summary>
    public DateTime? GetNextAvailableDailyChallengeDateInMonth(DateTime month) =>
        LatestIncomplete(KTRUtil.GetLastDayOfMonth(month), KTRUtil.GetFirstDayOfMonth(month));

    /// <summary>Where the trophy room begins.</summary>
    public DateTime GetOldestViewableMonth(DateTime currentTime)
    {
        var oldestPlayed = oldestMonthOnRecord ?? KTRUtil.GetFirstDayOfMonth(currentTime);
        var oldestPlayable = GetOldestPlayableDate(currentTime);
        return oldestPlayed < oldestPlayable ? oldestPlayed : oldestPlayable;
    }

    /// <summary>The next month joins the trophy room when it has a crown already.</summary>
    public DateTime GetNewestViewableMonth(DateTime currentTime)
    {
        var ahead = currentTime.AddDays(numFutureDays);
        return ahead.Month != currentTime.Month && GetNumEarnedCrownsForMonth(ahead, false) > 0 ? ahead : currentTime;
    }

    DateTime? LatestIncomplete(DateTime latest, DateTime earliest)
    {
        for (var day = latest; day >= earliest; day = day.AddDays(-1))
            if (!HasChallengeBeenCompleted(day)) return day;
        return null;
    }
}
