/*
 * Holds the parts of one calendar layout and fills them from the manager. SelectDay hands the date
 * to the day grid, the month picture and the trophy meter, then ends in UpdateChallengeDetails for
 * the row of the chosen day. Refresh rebuilds the grid and goes the same way with the day already
 * chosen, which is kept in the grid's selectedDay. The controller calls both on its layouts
 * together, so that they agree when the window turns.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>What the calendar shows of the chosen day and its month.</summary>
public sealed class KTRDailyChallengesElements : PanelElements
{
    public KTRThemedDailyChallengeUI themedElements = null!;
    public KTRButtonVisualDisable previousMonthButton = null!, nextMonthButton = null!;
    public KTRDailyChallengesCalendarView calendar = null!;

    /// <summary>Hears drags over the calendar.</summary>
    public PointerTrigger draggableCalendarRegion = null!;
    public KTRTrophyMeterView trophyMeter = null!;
    public Label totalCrownsEarnedLabel = null!;
    public Label todayLabel = null!, dateLabel = null!, solvedStateLabel = null!;
    public Toggle notificationsToggle = null!;
    public KTRTMPButton helpButton = null!, leaderboardButton = null!, playButton = null!;
    public KTRImageFlasher playButtonFlasher = null!;

    /// <summary>Takes the place of the other one for a day still to come, which costs a video.</summary>
    public KTRTMPButton futureDaysButton = null!;

    static KTRDailyChallengesManager Manager => KTRDailyChallengesManager.instance;

    public void SelectDay(DateTime date)
    {
        calendar.SelectDay(date);
        themedElements.SetTheme(date);
        trophyMeter.SetStateImmediate(date);
        // AddMonths shortens a day that the other month lacks, so 31 March leads to the end of
        // February and no month is skipped. This is only the look of the arrows: GoToMonth asks
        // CanViewMonth again.
        previousMonthButton.showDisabled = !Manager.CanViewMonth(date.AddMonths(-1), Manager.now);
        nextMonthButton.showDisabled = !Manager.CanViewMonth(date.AddMonths(1), Manager.now);
        UpdateChallengeDetails(date);
    }

    /// <summary>Shows all anew, also which day it is.</summary>
    public void Refresh()
    {
        // SelectDay fills the grid only when the month changes, so a new today would not show
        // without this call. A day must have been chosen before, because AddMonths(-1) throws on
        // the zero date.
        calendar.Populate();
        SelectDay(calendar.selectedDay);
        totalCrownsEarnedLabel.Text =
            KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGES_TOTAL, Manager.archives.totalChallengesCompleted.ToDelimitedString());
    }

    void UpdateChallengeDetails(DateTime date)
    {
        var (today, status) = (Manager.now.Date, Manager.archives.GetStatusForDay(date));
        todayLabel.Text = KTRLocalization.Get(date == today ? LocKey.KTR.DAILY_CHALLENGES_TODAY : LocKey.KTR.DAILY_CHALLENGES_FUTURE);
        // Past days have no such caption; the text set above stays hidden for them.
        todayLabel.Object.Active = date >= today;
        dateLabel.Text = KTRLocalization.Get(LocKey.KTR.MONTH_AND_DATE, KTRLocalization.GetMonthAbbreviation(date.Month), date.Day);
        solvedStateLabel.Text = KTRLocalization.Get(status.IsCompleted() ? LocKey.KTR.SOLVED : LocKey.KTR.UNSOLVED);
        solvedStateLabel.Color = status.IsJeweled() ? Style.GoldInk : Style.SoftInk;

        var (isRedeal, isAhead) = (status.IsCompleted() || Manager.IsChallengeInProgress(date), KTRDailyChallengesManager.IsAhead(date, today));
        playButton.label.Text = KTRLocalization.Get(isRedeal ? LocKey.KTR.REDEAL : LocKey.KTR.PLAY);
        playButton.Object.Active = !isAhead;
        if (!isAhead) playButtonFlasher.SetFlashing(true, fullIntensityValue: 0.9f, cycleLength: 1.5f, fullIntensityTime: 0.2f);
        leaderboardButton.Object.Active = Manager.CanViewLeaderboardForChallenge(date, today);
        futureDaysButton.label.Text = KTRLocalization.Get(isRedeal ? LocKey.KTR.REDEAL : LocKey.KTR.DAILY_CHALLENGE_RV_PLAY_FUTURE);
        // A day ahead that is not offered shows neither button, since the play button is already
        // hidden for it.
        futureDaysButton.Object.Active = isAhead && Manager.CanPlayFutureDailyChallenges();
        KTRBadge.SetVideoMark(futureDaysButton.Object, Manager.ShouldShowRVForDate(date));
    }
}
