/*
 * Checks which themed period applies to a date, and how the prompt for such a period respects the
 * player's wish not to be told. The date tests need only a KTRThemeEvents built from a few
 * periods; the prompt test runs two stages one after the other, where the second has to find the
 * preferences saved by the first.
 */
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Tests.Core;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class SeasonTests
{
    static KTRMessageBoxController? Box => KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>();

    /// <summary>
    /// On 20 December both Turn, with 17 days, and December, with 31, apply, and the shorter wins;
    /// on the 24th Eve wins with its single day. 2 January 2025 lies in the Turn that began in
    /// 2024.
    /// </summary>
    [Theory]
    [InlineData("2025-01-02", "Turn", 2024)]
    [InlineData("2025-12-19", "December", 2025)]
    [InlineData("2025-12-20", "Turn", 2025)]
    [InlineData("2025-12-24", "Eve", 2025)]
    [InlineData("2025-12-31", "Turn", 2025)]
    [InlineData("2025-01-06", null, 1)]
    public void Shorter_periods_win_on_their_days_and_a_winter_belongs_to_the_year_in_which_it_began(string date, string? title, int startYear)
    {
        var themes = new KTRThemeEvents([Theme("Turn", new(20, 12), new(5, 1)), Theme("December", new(1, 12), new(31, 12)), Theme("Eve", new(24, 12), new(24, 12))]);
        var period = themes.GetThemeEventForDate(DateTime.Parse(date));
        Assert.Equal(title, period?.title);
        // Without a period the fallback is 1, which is what the last row expects.
        Assert.Equal(startYear, period?.GetStartYearForDate(DateTime.Parse(date)) ?? 1);
    }

    [Fact]
    public void Of_two_periods_that_contain_each_other_the_second_is_refused()
    {
        // Opened before the periods are built, so that it catches the line about the refused one.
        using var log = new LogLines();
        var themes = new KTRThemeEvents([Theme("First", new(1, 5), new(31, 5)), Theme("Second", new(1, 5), new(31, 5))]);
        Assert.Equal("First", themes.GetThemeEventForDate(new(2026, 5, 9))?.title);
        Assert.Contains(log, static line => line.Contains("Second"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tick_counts_however_the_player_leaves_and_a_reminder_follows(bool byEscape)
    {
        var spring = new DateTime(2027, 3, 1);
        using (var stage = new GameStage())
        {
            stage.Host.Start = spring;
            var themes = GameManager.instance.themeEventPrompts;
            Assert.True(themes.AttemptToShow());
            stage.RunFor(1);
            Box!.GetInstancedLayouts()[0].checkBoxToggle.IsOn = true;
            // In the other case the box is left open, so the tick must count without any closing
            // step.
            if (byEscape) Box.HandleBackButtonPressed();
            stage.RunFor(1);
            // Saves without regard to the minimum time between saves, as the next stage depends on
            // it.
            GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        }
        using (var stage = new GameStage(spring, 1280, 800))
        {
            var themes = GameManager.instance.themeEventPrompts;
            Assert.False(themes.inGameNotificationsEnabled);
            Assert.False(themes.AttemptToShow());
            // Moves the clock on by more than a day: at the first time nothing may be shown, now
            // the reminder is due.
            stage.Host.Start += TimeSpan.FromHours(25);
            Assert.True(themes.AttemptToShow());
            Assert.Equal(KTRLocalization.Get(LocKey.KTR.REMINDER_THEME_TITLE), ((KTRMessageBoxController)KTRUIManager.instance.GetTopmostUI()!).GetInstancedLayouts()[0].title.Text);
        }
    }

    static KTRThemeEventSpecification Theme(string title, KTRDayMonth start, KTRDayMonth end) => new(title, start, end, 1, 1, "", default, "");
}
