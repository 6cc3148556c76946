using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>The calendar of daily challenges: the player chooses a day and plays it. It is kept for the next time.</summary>
public sealed class KTRDailyChallengesController : PanelUI<KTRDailyChallengesElements>, KTRIDealPreferenceUI
{
    // In dots of a screen with the usual density.
    const float changeMonthDragThreshold = 40;

    bool changedMonthOnDrag;
    DateTime shownToday;

    protected override IReadOnlyList<Template<KTRDailyChallengesElements>> layoutPrefabs => [DailyChallengesView.Portrait, DailyChallengesView.Landscape];

    // A slip beside the panel must not lose the chosen day.
    public override bool clickingDimmerDismissesView => false;

    public DateTime selectedDay => currentlyDisplayedElement.calendar.selectedDay;

    /// <summary>What is reported as the way to the deals of this visit, if not the calendar itself.</summary>
    public string? analyticsDealEntryPoint { get; set; }

    static KTRDailyChallengesManager Manager => KTRDailyChallengesManager.instance;

    public void SelectDay(DateTime day) => ForEachLayout(calendar => calendar.SelectDay(day));

    /// <summary>After another day has begun, or a month has closed.</summary>
    public void RefreshCalendar()
    {
        shownToday = Manager.now.Date;
        ForEachLayout(static calendar => calendar.Refresh());
    }

    /// <summary>Goes to the day of a month that the player most likely wants, if the month can be seen.</summary>
    public void SelectMonth(DateTime month)
    {
        if (Manager.CanViewMonth(month, Manager.now)) SelectDay(GetBestDayForMonth(month));
    }

    public bool DealDefaultGameForScreen()
    {
        GameManager.instance.gameLogic.DealDailyChallenge(Manager.archives.GetNextAvailableDailyChallengeDate(Manager.now, Manager.now));
        return true;
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (Manager.now.Date != shownToday) RefreshCalendar();
    }

    public override void ViewWillBeShown()
    {
        analyticsDealEntryPoint = null;
        RefreshCalendar();
        ShowSettings();
        // The window may turn while the calendar is open, and the other layouts still stand where they left.
        ForEachLayout(static calendar =>
        {
            calendar.presentationTarget!.LocalScale = Vector3.One;
            calendar.presentationTarget.Object.GetOrAdd<Group>().Alpha = 1;
        });
    }

    public override void ViewWasShown()
    {
        Manager.ResetCalendarViewedTimer();
        if (Manager.hasViewedDailyChallengeMenu)
        {
            GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow();
            return;
        }
        Manager.hasViewedDailyChallengeMenu = true;
        UIManager.instance.ShowDailyChallengeFTUE(openToLastPage: false);
    }

    public override void ViewWasDismissed() => ForEachLayout(static calendar => calendar.themedElements.UnloadCurrentTheme());

    protected override void Close()
    {
        UIManager.instance.DismissDailyChallengesUI();
        UIManager.instance.ShowPlayMenuOnEmptyTable();
    }

    protected override void Connect(KTRDailyChallengesElements calendar)
    {
        var hud = UIManager.instance;
        calendar.calendar.SetDaySelectedCallback(SelectDay);
        calendar.previousMonthButton.targetButton.Clicked.Add(() => GoToMonth(-1));
        calendar.nextMonthButton.targetButton.Clicked.Add(() => GoToMonth(1));
        calendar.draggableCalendarRegion.Dragged.Add(OnCalendarDrag);
        calendar.draggableCalendarRegion.DragEnded.Add(_ => changedMonthOnDrag = false);
        calendar.playButton.Clicked.Add(hud.OnDailyChallengePlayPressed);
        calendar.futureDaysButton.Clicked.Add(static () => KTRCoreAudioHooks.instance.uiButtonRV.Play());
        calendar.futureDaysButton.Clicked.Add(hud.OnDailyChallengePlayPressed);
        calendar.leaderboardButton.Clicked.Add(hud.OnDailyChallengesMenuLeaderboardPressed);
        calendar.helpButton.Clicked.Add(() => hud.ShowDailyChallengeFTUE(openToLastPage: false));
        calendar.trophyMeter.trophyRoomButton!.Clicked.Add(ShowTrophyRoom);
        Bind(calendar.notificationsToggle, static () => Manager.notificationsEnabled, SetNotificationsEnabled);
    }

    static void SetNotificationsEnabled(bool isEnabled)
    {
        if (!isEnabled)
        {
            Manager.DisableNotifications();
            return;
        }
        Manager.EnableNotifications();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TURNED_ON_DAILY_NOTIFICATIONS, "Activation Type", "Clicks");
    }

    void ShowTrophyRoom()
    {
        UIManager.instance.ShowTrophyRoom();
        ForEachLayout(static calendar => calendar.trophyMeter.UpdateButtonBadge());
    }

    void GoToMonth(int step)
    {
        var month = KTRUtil.GetFirstDayOfMonth(selectedDay).AddMonths(step);
        if (Manager.CanViewMonth(month, Manager.now)) SelectMonth(month);
        else ExplainClosedMonth(step < 0 ? LocKey.KTR.DAILY_CHALLENGE_NO_PAST_MONTH : LocKey.KTR.DAILY_CHALLENGE_NO_FUTURE_MONTH);
    }

    static void ExplainClosedMonth(LocKey.KTR reason) => UIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.DAILY_CHALLENGES)
        .SetMainText(reason)
        .SetButton2(LocKey.KTR.OK)
        .Show();

    // Once for each drag, however far it goes.
    void OnCalendarDrag(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        var threshold = changeMonthDragThreshold * KTRUtil.GetScreenDPI() / KTRUIManager.STANDARD_DPI;
        if (changedMonthOnDrag || MathF.Abs(way.X) < threshold || MathF.Abs(way.X) < MathF.Abs(way.Y)) return;

        changedMonthOnDrag = true;
        KTRCoreAudioHooks.instance.defaultButtonTapSound.Play();
        GoToMonth(way.X > 0 ? -1 : 1);
    }

    /// <summary>The latest open day until today. When all are won, the day from which the search began.</summary>
    static DateTime GetBestDayForMonth(DateTime month)
    {
        var (first, today) = (KTRUtil.GetFirstDayOfMonth(month), Manager.now.Date);
        var start = first == KTRUtil.GetFirstDayOfMonth(today) ? today : first > today ? first : KTRUtil.GetLastDayOfMonth(month);
        for (var day = start; day >= first; day = day.AddDays(-1))
            if (!Manager.archives.HasChallengeBeenCompleted(day)) return day;
        return start;
    }
}
