using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Expedition;

namespace Gildrun.Screens;

// The calendar and the trophies, and what is played from there.
public sealed partial class UIManager
{
    const string CalendarEntryPoint = "CalendarPlayDC";
    const string CalendarFutureEntryPoint = "CalendarPlayFutureDC";
    const string CalendarRedealEntryPoint = "CalendarRedealDC";

    KTRDailyChallengesController? dailyChallengesMenu;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    /// <summary>Shows the calendar, as soon as it is known which day it is.</summary>
    /// <param name="argAnalyticsEntryPoint">What is reported as the way to the deals that are played from there.</param>
    /// <param name="day">Chosen when it opens. Without one it is the day that is being played, or the next open one.</param>
    public void ShowDailyChallengesUI(string? argAnalyticsEntryPoint = null, DateTime? day = null)
    {
        WaitForTime(_ =>
        {
            if (!dailyChallengesMenu.Exists()) dailyChallengesMenu = InstantiateMultiLayoutUI<KTRDailyChallengesController>();
            dailyChallengesMenu.SelectDay(day ?? GetBestDailyChallengeSelection());
            ShowView(dailyChallengesMenu);
            dailyChallengesMenu.analyticsDealEntryPoint = argAnalyticsEntryPoint;
            Days.OnUIShown();
        });
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SHOW_DAILY_DEALS);
    }

    /// <summary>A player who has never played the deal of a day gets today's at once.</summary>
    public void ShowCalendarOrDealDailyChallenge()
    {
        if (Days.archives.hasPlayedAnyChallenges || Logic.currDeal is { type: KTRDealBase.Type.Daily })
        {
            ShowDailyChallengesUI();
            return;
        }
        ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(() =>
        {
            Logic.SetLastKnownEntryPoint(PlayMenuEntryPoint);
            DealCurrentDailyChallenge();
        });
    }

    public void OnDailyChallengePlayPressed()
    {
        var day = dailyChallengesMenu!.selectedDay;
        var isRedeal = Days.archives.HasChallengeBeenCompleted(day) || Days.IsChallengeInProgress(day);
        Logic.SetLastKnownEntryPoint(dailyChallengesMenu.analyticsDealEntryPoint
            ?? (isRedeal ? CalendarRedealEntryPoint : KTRDailyChallengesManager.IsAhead(day, Days.now) ? CalendarFutureEntryPoint : CalendarEntryPoint));
        ReportPlay(day);
        ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(() => PlaySelectedDay(day));
    }

    public void DismissDailyChallengesUI()
    {
        if (!IsShowingUI<KTRDailyChallengesController>()) return;

        DismissView(dailyChallengesMenu!, onComplete: () =>
        {
            if (Logic.gameState != KTRGameLogic.State.Dealing) ShowDailyChallengeToast();
        });
    }

    /// <summary>Explains crowns and trophies.</summary>
    public void ShowDailyChallengeFTUE(bool openToLastPage)
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.FTUE_DAILY);
        var help = InstantiateMultiLayoutUI<KTRDailyChallengeFTUEController>();
        help.ShowPage(openToLastPage ? help.GetPageCount() - 1 : 0);
        ShowView(help);
    }

    public void ShowTrophyRoom()
    {
        ShowView(InstantiateMultiLayoutUI<KTRTrophyRoomPopupController>());
        Days.OnTrophyRoomViewed();
    }

    /// <summary>The day that is being played, or else the next open one.</summary>
    static DateTime GetBestDailyChallengeSelection()
    {
        var day = Days.IsChallengeInProgress() ? Logic.currDeal!.date : Days.archives.GetNextAvailableDailyChallengeDate(Days.now, Days.now);
        return Days.CanViewMonth(day, Days.now) ? day : Days.now;
    }

    void PlaySelectedDay(DateTime day)
    {
        if (Days.IsChallengeInProgress(day))
        {
            Logic.DealReplay();
            return;
        }
        WaitForTime(isTimeKnown =>
        {
            if (isTimeKnown || Days.CacheContainsDate(day)) DealSelectedDay(day);
            else ShowNetworkNotAvailableMessageBox();
        });
    }

    // The calendar may have been open for so long that the day has gone.
    void DealSelectedDay(DateTime day)
    {
        if (Days.CanPlayChallenge(day, Days.now)) Logic.DealDailyChallenge(day);
        else if (!KTRDailyChallengesManager.IsAhead(day, Days.now) || !Days.CanPlayFutureDailyChallenges()) dailyChallengesMenu!.SelectMonth(Days.now);
        else if (Days.ShouldShowRVForDate(day)) Logic.DealDailyChallengeAfterRV(day, CalendarFutureEntryPoint);
        else Logic.DealDailyChallenge(day);
    }

    static void ReportPlay(DateTime day)
    {
        var told = new Dictionary<string, string>
        {
            ["parameter_DC_calendar_date"] = day.ToShortDateString(),
            ["parameter_dc_type"] = Days.GetDCType(day),
        };
        if (Days.lastDailyChallengeDealtAtTime is var last && last != default) told["last_daily_challenge_date"] = last.SecondsSinceEpoch().ToString();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CALENDAR_PLAY_DC, told);
    }
}
