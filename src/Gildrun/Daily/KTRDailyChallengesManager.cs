using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using static Gildrun.Daily.KTRDailyChallengeStatus;
using static Gildrun.Daily.KTRDailyChallengeTrophyType;

namespace Gildrun.Daily;

/// <summary>One deal for every day, the same for all players: which days can be played, where their deals come from, and what was won.</summary>
public sealed partial class KTRDailyChallengesManager : KTRWinningDealsManagerBase<KTRDailyChallengesManager>, KTRIDailyChallengeDays
{
    const int NUM_DAYS_FOR_BADGE_REMINDER = 7;
    const int MAX_BADGE_REMINDERS = 3;

    int numTimesBadgeRemoved;
    bool featureIsBadged;

    /// <summary>Each month has a trophy of its own. Off: all have the same one.</summary>
    public bool useSeasonalTrophyIcons = true;

    public KTRDailyChallengesManager() => archives = new(this);

    public KTRDailyChallengesArchives archives { get; }
    public KTRDailyChallengeCampaign dailyChallengeCampaign { get; } = new();

    /// <summary>The calendar has been open once, and needs no introduction any more.</summary>
    public bool hasViewedDailyChallengeMenu { get; set; }
    public DateTime uiLastShown { get; private set; }
    public bool hasViewedFirstTrophy { get; private set; }

    /// <summary>The zero date before the first one.</summary>
    public DateTime lastDailyChallengeDealtAtTime { get; private set; }
    public DateTime lastDailyChallengeCalendarViewTime { get; private set; }

    static GameLogic Logic => GameManager.instance.gameLogic;

    public override void DoFirstUpdate()
    {
        KTRNotificationManager.instance.RegisterNotificationProvider(this);
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(dailyChallengeCampaign.Read);
        KTRServerTimeManager.instance.PerformTimeDependentAction((_, _) => FillCache());
        ReportNamelessWins();
    }

    /// <summary>To be called before the game in progress gives way.</summary>
    public void PrepareForDeal(KTRDealBase deal)
    {
        if (deal.type != KTRDealBase.Type.Daily) return;

        currentDailyChallengeIsReplay = IsChallengeInProgress(deal.date);
        archives.MarkChallengeViewed(deal.date);
    }

    public void OnGameDealt(KTRDealBase deal, bool isReplay)
    {
        numConsecutiveFailedHints = 0;
        var isDaily = deal.type == KTRDealBase.Type.Daily;
        if (!isDaily || !currentDailyChallengeIsReplay) hasShownStuckPromptThisDeal = false;
        if (!isDaily) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.DAILY_DEAL_DEALT, new Dictionary<string, string>
        {
            ["Notifications"] = notificationsEnabled ? "On" : "Off",
            ["isReplay"] = isReplay ? "Yes" : "No",
        });
        if (featureIsBadged)
        {
            featureIsBadged = false;
            numTimesBadgeRemoved++;
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.DAILY_CHALLENGE_BADGE);
        }
        lastDailyChallengeDealtAtTime = lastDailyChallengeCalendarViewTime = now;
    }

    public void PopulatePlayerData(IDictionary<string, object> playerData)
    {
        playerData["setting_dailynotifications"] = notificationsEnabled;
        playerData["stat_totaldailychallengeswon"] = archives.totalChallengesCompleted;
        playerData["stat_totaldailychallengetrophies"] = archives.GetTotalNumberOfTrophiesEarned();
        if (lastDailyChallengeDealtAtTime != default) playerData["last_daily_challenge_date"] = lastDailyChallengeDealtAtTime.SecondsSinceEpoch();
    }

    /// <summary>Keeps a won day, and tells what it has brought.</summary>
    public KTRDailyChallengeResults OnGameWon(Deal deal, KTRGameWonResult result)
    {
        var day = deal.date;
        var wasCompleted = archives.HasChallengeBeenCompleted(day);
        // It counts on which day it was dealt, not on which it was won.
        var status = lastDailyChallengeDealtAtTime.Date <= day ? CompletedOnTime : CompletedLate;
        var earned = new KTRDailyChallengeResults(wasCompleted ? Viewed : status, SetDataForDay(day, status, result));
        RefreshNotifications();
        if (cachedDeal?.date == day) cachedDeal = null;
        FillCache();
        return earned;
    }

    /// <summary>A mark on the way to the calendar, for players who have not been there for a while.</summary>
    public bool ShouldBadgeFeature() =>
        numTimesBadgeRemoved < MAX_BADGE_REMINDERS && Logic.currDeal is not { type: KTRDealBase.Type.Daily }
        && (KTRDateTime.Now - GameManager.instance.freshInstallDateTime).Days >= NUM_DAYS_FOR_BADGE_REMINDER
        && (now - lastDailyChallengeDealtAtTime).Days >= NUM_DAYS_FOR_BADGE_REMINDER;

    public void MarkFeatureBadged() => featureIsBadged = true;

    /// <summary>The calendar is open.</summary>
    public void OnUIShown()
    {
        RefreshNotifications();
        uiLastShown = now;
    }

    public void ResetCalendarViewedTimer() => lastDailyChallengeCalendarViewTime = now;
    public void OnTrophyRoomViewed() => hasViewedFirstTrophy |= archives.GetTotalNumberOfTrophiesEarned() > 0;

    /// <summary>Returns the trophy that the crown has brought.</summary>
    KTRDailyChallengeTrophyType SetDataForDay(DateTime day, KTRDailyChallengeStatus status, KTRGameWonResult result)
    {
        var (trophyBefore, lateBefore) = (archives.GetCurrentTrophyForMonth(day), archives.totalChallengesCompletedLate);
        archives.SetDataForDay(day, status, result.score, result.time, result.moves);
        needsToSeeNonJeweledPrompt |= lateBefore == 0 && archives.totalChallengesCompletedLate == 1;
        var trophy = archives.GetCurrentTrophyForMonth(day);
        if (trophy == trophyBefore) return None;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, trophy switch
        {
            Bronze => KTRAnalyticsKeys.EARNED_BRONZE_TROPHY,
            Silver => KTRAnalyticsKeys.EARNED_SILVER_TROPHY,
            _ => KTRAnalyticsKeys.EARNED_GOLD_TROPHY,
        });
        return trophy;
    }
}
