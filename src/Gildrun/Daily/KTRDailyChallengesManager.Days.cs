using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Daily;

// Which days there are for the player.
public sealed partial class KTRDailyChallengesManager
{
    const string CONFIG_RV_FOR_FUTURE_DAILY_CHALLENGE_KEY = "rv_for_future_daily_challenge";

    /// <summary>Bound to no time zone: a day that is kept stays the same day for players who travel.</summary>
    public DateTime now => DateTime.SpecifyKind(KTRServerTimeManager.instance.currentTime, DateTimeKind.Unspecified);

    public int numViewableMonths => dailyChallengeCampaign.availableMonths;

    /// <summary>The next month opens a week before it begins.</summary>
    public bool CanViewMonth(DateTime date, DateTime currentTime) => KTRUtil.GetFirstDayOfMonth(date) is var month && month > currentTime
        ? IsAhead(month, currentTime)
        : KTRUtil.GetMonthDifference(currentTime, date) < numViewableMonths;

    public bool CanPlayChallenge(DateTime date, DateTime currentTime) => date.Date <= currentTime.Date && CanViewMonth(date, currentTime);

    public bool CanViewLeaderboardForChallenge(DateTime date, DateTime currentTime) =>
        CanPlayChallenge(date, currentTime) || CanPlayFutureDailyChallenges() && IsAhead(date, currentTime) && CanViewMonth(date, currentTime);

    /// <summary>Whether days to come are offered: for a video, or for nothing to those who are spared adverts.</summary>
    public bool CanPlayFutureDailyChallenges() => KTRDailyStreakManager.IsTimeWithoutAds() ||
        GameManager.instance.firebaseRemoteConfig.GetRemoteConfigValueBool(CONFIG_RV_FOR_FUTURE_DAILY_CHALLENGE_KEY, false);

    public bool ShouldShowRVForDate(DateTime date) =>
        IsAhead(date, now) && !archives.HasChallengeBeenCompleted(date) && !KTRDailyStreakManager.IsTimeWithoutAds()
        && !(Logic.currDeal is { type: KTRDealBase.Type.Daily } current && current.date == date.Date);

    /// <summary>The player has won all there is, and can go on with the days to come.</summary>
    public bool ShouldShowFutureDCEndGamePopup(Deal currentDeal) =>
        KTRServerTimeManager.instance.hasEverReceivedServerTime && CanPlayFutureDailyChallenges() && archives.AreAllPlayableDatesCompleted()
        && archives.GetNextAvailableDailyChallengeDate(currentDeal.date, now) != currentDeal.date;

    public bool HasUnplayedDailyChallengesAvailable() =>
        !archives.HasChallengeBeenCompleted(archives.GetNextAvailableDailyChallengeDate(now, now));

    public bool IsChallengeInProgress() => Logic.IsGameInProgress() && Logic.currDeal is { type: KTRDealBase.Type.Daily };
    public bool IsChallengeInProgress(DateTime date) => IsChallengeInProgress() && Logic.currDeal!.date == date.Date;

    // There is one kind of deal for a day.
    public int GetDailyChallengeDealTypeIndex(bool useCurrentDeal) => 0;

    /// <summary>What is reported of a day.</summary>
    public string GetDCType(DateTime selectedDate) => selectedDate.Date.CompareTo(now.Date) switch
    {
        0 => "Current",
        < 0 => "Previous",
        _ => "Future",
    };

    /// <summary>One of the next days, which can be played with a video.</summary>
    public static bool IsAhead(DateTime date, DateTime currentTime) => (date.Date - currentTime.Date).Days is >= 1 and <= KTRDailyChallengesArchives.numFutureDays;
}
