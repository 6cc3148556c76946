/*
 * Decides whether a seasonal look or a reminder is due, and shows the message box for it. The
 * constructor turns the table into periods and cuts shorter ones out of those around them.
 * ShouldShow picks the theme and leaves it in newTheme, from which Show tells an offer from a
 * reminder, so ShouldShow has to run first. An offer marks its period as handled for the year in
 * which it began and sets a reminder for a day later, which a preview takes back.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>Offers a look for the season, once in each. A player who puts it off is told a day later where looks are changed.</summary>
public sealed partial class KTRThemeEvents : Prompt
{
    const double DaysUntilReminder = 1;
    /// <summary>
    /// As no time reaches it, the test for a due reminder needs no separate check for having none.
    /// </summary>
    static readonly DateTime never = DateTime.MaxValue;

    readonly List<KTREventPeriod> eventPeriods = [];
    /// <summary>
    /// By title, which is how a period finds its looks and texts again.
    /// </summary>
    readonly Dictionary<string, KTRThemeEventSpecification> themeEventSpecsDict = [];

    /// <summary>
    /// One theme with an empty or repeated title turns off the offers of the whole table. The
    /// periods that were accepted stay, so their years are still loaded and saved.
    /// </summary>
    bool isTableSound = true;
    /// <summary>
    /// Set anew by each ShouldShow. When Show finds null here, it is the reminder's turn.
    /// </summary>
    KTREventPeriod? newTheme;
    /// <summary>
    /// Kept so that saving can read the tick while the box is still open.
    /// </summary>
    KTRMessageBoxController? offer;
    DateTime reminderScheduledTime = never;

    public KTRThemeEvents(IEnumerable<KTRThemeEventSpecification> themeEventSpecs)
    {
        // The periods must all be there before the next loop compares each with the others. A week
        // in December inside a winter from December to February becomes a hole in it, so on those
        // days the week is found and not the winter, whichever comes first in the table.
        foreach (var theme in themeEventSpecs) AddPeriod(theme);
        foreach (var outer in eventPeriods)
            foreach (var inner in eventPeriods)
                if (inner != outer && outer.ContainsEventPeriod(inner)) outer.AddEmbeddedPeriod(inner);
    }

    /// <summary>Off when the player wants to hear of no more looks.</summary>
    public bool inGameNotificationsEnabled { get; private set; } = true;

    static GameLogic Logic => GameManager.instance.gameLogic;

    public override bool ShouldShow()
    {
        newTheme = GetUnhandledThemeEventForDate(KTRDateTime.Now);
        if (newTheme is null) return reminderScheduledTime <= KTRDateTime.Now;
        if (!inGameNotificationsEnabled) return false;
        if (!IsThemeCurrentlySet(newTheme)) return true;

        // Whoever wears the look already needs no offer. Marking it keeps the offer from coming up
        // later in the same season, when the player has changed to something else.
        MarkEventAsHandledForDate(newTheme, KTRDateTime.Now);
        Report(KTRAnalyticsKeys.IAM_ALREADY_SET, themeEventSpecsDict[newTheme.title]);
        return false;
    }

    public override void Show()
    {
        if (newTheme is null)
        {
            ShowCustomizationReminderMessagebox();
            return;
        }
        ShowThemeEventMessageboxForEventPeriod(newTheme);
        MarkEventAsHandledForDate(newTheme, KTRDateTime.Now);
    }

    /// <summary>The first one in the table whose days these are.</summary>
    public KTREventPeriod? GetThemeEventForDate(DateTime date) => isTableSound ? eventPeriods.Find(period => period.ContainsDate(date)) : null;

    /// <summary>
    /// Compares the years in which occurrences began. A winter offered on 10 January 2025 is noted
    /// as 2024, so it stays quiet through February; in December 2025 the start year is 2025, and it
    /// is offered again.
    /// </summary>
    public KTREventPeriod? GetUnhandledThemeEventForDate(DateTime date) =>
        GetThemeEventForDate(date) is { } period && period.yearLastHandled < period.GetStartYearForDate(date) ? period : null;

    /// <summary>
    /// The date must lie within the period: for others the start year is 1, and that would replace
    /// the year noted before.
    /// </summary>
    public static void MarkEventAsHandledForDate(KTREventPeriod period, DateTime date) => period.yearLastHandled = period.GetStartYearForDate(date);

    public void ShowThemeEventMessageboxForEventPeriod(KTREventPeriod period)
    {
        var theme = themeEventSpecsDict[period.title];
        var box = offer = UIManager.instance.CreateMessageBox();
        // A theme without a valid text of its own gets the general message.
        box.SetTitle(LocKey.KTR.NEW_THEME_TITLE)
            .SetMainText(theme.messageBoxTextKey.IsValid ? theme.messageBoxTextKey.Get(Device.ProductName) : KTRLocalization.Get(LocKey.KTR.NEW_THEME_MESSAGE))
            .SetImage(theme.messageBoxImage)
            .SetCheckBox(LocKey.KTR.DONT_SHOW_AGAIN, isChecked: false)
            .SetButton1(LocKey.KTR.MAYBE_LATER, PutOff)
            .SetButton2(LocKey.KTR.PREVIEW, () => Preview(theme))
            .SetCancelAction(PutOff)
            .Show();
        // Already now: the player may close the window instead of the box.
        ScheduleCustomizationReminder();
        Report(KTRAnalyticsKeys.IAM_BACKGROUND, theme);

        void PutOff()
        {
            // Reached by the button and by cancelling alike, so both read the tick and count as
            // putting off.
            Report(KTRAnalyticsKeys.IAM_LATER, theme);
            if (box.IsChecked)
            {
                inGameNotificationsEnabled = false;
                Report(KTRAnalyticsKeys.IAM_NOTIFICATION_DISABLED);
            }
            // Counts the day from the answer, no longer from when the box appeared. The tick ends
            // later offers, not this reminder.
            ScheduleCustomizationReminder();
        }
    }

    public void ShowCustomizationReminderMessagebox()
    {
        // Either way out takes the reminder back. Until then a due time stays as it is.
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.REMINDER_THEME_TITLE)
            .SetMainText(LocKey.KTR.REMINDER_THEME_MESSAGE)
            .SetImage(MessageBoxImages.ChangeBackground)
            .SetButton2(LocKey.KTR.AWESOME, UnscheduleCustomizationReminder)
            .SetCancelAction(UnscheduleCustomizationReminder)
            .Show();
        Report(KTRAnalyticsKeys.IAM_BACKGROUND);
    }

    void Preview(KTRThemeEventSpecification theme)
    {
        // The player is about to see the looks, so the reminder set with the offer is dropped.
        // Cancelling the preview shows the reminder box at once instead.
        UnscheduleCustomizationReminder();
        var looks = Logic.playCustomizationOptions;
        UIManager.instance.ShowCustomizePreviewer(PreviewType.HolidayTheme, looks.GetBackgroundForIdOrDefault(theme.backgroundCustomizationId),
            Logic.currentCardFace, looks.GetCardBackForIdOrDefault(theme.cardBackCustomizationId),
            () => Report(KTRAnalyticsKeys.IAM_SET, theme), ShowCustomizationReminderMessagebox);
        Report(KTRAnalyticsKeys.IAM_PREVIEW, theme);
    }

    bool IsThemeCurrentlySet(KTREventPeriod period)
    {
        var theme = themeEventSpecsDict[period.title];
        // Both must match. The card face doesn't count, because a theme brings none and the
        // preview keeps the current one.
        return Logic.currentBackground.UniqueId == theme.backgroundCustomizationId && Logic.currentCardBack.UniqueId == theme.cardBackCustomizationId;
    }

    void ScheduleCustomizationReminder() => reminderScheduledTime = KTRDateTime.Now.AddDays(DaysUntilReminder);
    void UnscheduleCustomizationReminder() => reminderScheduledTime = never;

    /// <summary>
    /// A theme gets a period only if its title is usable and no earlier period has the same span in
    /// the sense that each contains the other. Such a rival is merely left out, and the rest of the
    /// table stays in use.
    /// </summary>
    void AddPeriod(KTRThemeEventSpecification theme)
    {
        if (theme.title == "") Refuse("Theme Event from {0}/{1} to {2}/{3} does not have a title", theme.start.month, theme.start.day, theme.end.month, theme.end.day);
        else if (!themeEventSpecsDict.TryAdd(theme.title, theme)) Refuse("Multiple Theme Events with title {0}. Theme event titles must be unique", theme.title);
        else
        {
            var period = new KTREventPeriod(theme.title, theme.start, theme.end);
            // Each would be a hole of the other.
            if (eventPeriods.Find(other => other.ContainsEventPeriod(period) && period.ContainsEventPeriod(other)) is { } rival)
                KTRLogger.LogErrorFormat("Theme Event {0} is left out: it and {1} contain each other", period.title, rival.title);
            else eventPeriods.Add(period);
        }

        void Refuse(string complaint, params object[] details)
        {
            isTableSound = false;
            KTRLogger.LogErrorFormat(complaint, details);
        }
    }

    static void Report(string name, KTRThemeEventSpecification theme)
    {
        // A theme with an empty event name is not reported.
        if (theme.messageBoxShowEventName != "") Report(name, new Dictionary<string, string> { ["iambackground"] = theme.messageBoxShowEventName });
    }
}
