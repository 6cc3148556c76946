/*
 * Tests how the streak manager counts days, earns and spends freezes, and plans reminders. Live
 * plays a string of won and missed days, moving the clock on after each letter, so a check happens
 * on the morning after the last. Restart closes and reopens the game on another date, while Move
 * keeps it open. Wins are logged directly with the manager, without playing cards.
 */
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;

namespace Gildrun.Tests.Daily;

public sealed class StreakTests : IDisposable
{
    GameStage stage = new(320, 200);

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;

    // Each letter is a day that was won or missed. The player looks on the morning after the last.
    [Theory]
    [InlineData("W", 1, 0)]
    [InlineData("WW-W", 1, 0)]
    [InlineData("WWW", 3, 1)]
    [InlineData("WWW-W", 4, 0)] // frozen, not counted
    [InlineData("WWW--W", 1, 0)]
    [InlineData("WWWWWWW", 7, 2)]
    [InlineData("WWWWWWW--W", 8, 0)]
    [InlineData("WWWWWWWWWWWWWW", 14, 2)] // no more than fit
    public void Days_in_a_row_count_and_earn_freezes(string days, int streak, int freezes)
    {
        // In WWW-W the third win earns a freeze and the gap spends it, so four wins count and none
        // is left. In WWW--W one freeze cannot cover two gaps, and the last win starts again at 1.
        Live(days);
        Assert.Equal((streak, freezes), (Streak.GetCurrentStreak(), Streak.streakFreezeInventory.freezesAvailable));
    }

    [Theory]
    [InlineData("WWWWWWW", -7, 7, 2)] // days won before are won only once
    [InlineData("W-WWWWWW", -8, 6, 1)] // an old gap stays
    [InlineData("W----WWWWWWW", -8, 8, 2)] // and takes no freeze
    [InlineData("WWWWWWW", 10, 9, 2)] // days to come were frozen
    public void A_clock_that_is_put_right_again_costs_no_day(string days, int daysWrong, int streak, int freezes)
    {
        Live(days);
        Restart(0);
        // In the third case twelve days have passed and eight days back is the fifth, the last of
        // the gap. A win there joins the seven after it and makes 8. With the clock ahead, the
        // days between must be given back, so two more wins make 9.
        Restart(daysWrong);
        if (daysWrong < 0) Win();
        Restart(-daysWrong);
        Live(daysWrong < 0 ? "" : "WW");
        Assert.Equal((streak, freezes), (Streak.GetCurrentStreak(), Streak.streakFreezeInventory.freezesAvailable));
    }

    [Fact]
    public void A_computer_that_was_off_freezes_no_day_that_was_won_on_another_one()
    {
        using var before = new KTRDictionaryStorage();
        using var elsewhere = new KTRDictionaryStorage();
        Live("WWWWWWW");
        Streak.SaveMyData(before);
        // The other computer wins three more days, while the save from before knows of seven.
        // Loaded now, that save spends freezes on days the other one won. Merging must let the
        // wins replace them, giving ten days and both freezes.
        Live("WWW");
        Streak.SaveMyData(elsewhere);

        Streak.LoadMyData(before);
        Assert.True(Streak.TryUseAvailableStreakFreezes());
        Streak.MergeNewDataFromCloud(elsewhere, before);
        Assert.Equal((10, 2), (Streak.GetCurrentStreak(), Streak.streakFreezeInventory.freezesAvailable));
    }

    [Fact]
    public void A_lost_streak_comes_back_with_a_link_and_the_next_win_carries_it_on()
    {
        Streak.AttemptRestoreStreakFromUrl("6", "wrong");
        Assert.Equal(0, Streak.GetCurrentStreak());
        Streak.AttemptRestoreStreakFromUrl("6", KTRUtil.CalcMD5("6b71e04c9a5d"));
        // The wrong code restores nothing, and a valid link for four days must not lower a streak
        // of six.
        Streak.AttemptRestoreStreakFromUrl("4", KTRUtil.CalcMD5("4b71e04c9a5d"));
        Assert.Equal((6, 1), (Streak.GetCurrentStreak(), Streak.streakFreezeInventory.freezesAvailable));

        Win();
        Assert.True(Streak.pendingFreezeAward);
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        // Two days on, one day was missed. The pending freeze joins the one in store and the
        // missed day takes one, so 1 + 1 - 1 leaves 1 and the streak stays at 7.
        Move(2);
        Assert.Equal((7, 1), (Streak.GetCurrentStreak(), Streak.streakFreezeInventory.freezesAvailable));
        Assert.True(Streak.ShouldShowStreakHubStartup());
    }

    // On the evenings to come, if no game is won.
    [Theory]
    [InlineData("WWW-WWW", "MILESTONE", "DAY_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING")]
    [InlineData("WWWWWWWW", "GENERIC_WINTER", "FREEZES_LEFT", "FREEZES_EMPTY", "DAY_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING")]
    [InlineData("WWWW--", "DAY_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING", "DAYS_AFTER_LOSING")]
    public void Reminders_invite_to_the_next_win(string days, params string[] expected)
    {
        Streak.SetRemindersEnabled(true);
        Live(days);
        var reminders = Streak.GetLocalNotificationsToSchedule();
        // Cuts the common prefix and any trailing number or underscore from the name, so that
        // FREEZES_LEFT_2 would compare as FREEZES_LEFT.
        Assert.Equal(expected, reminders.Select(static reminder =>
            ((string)reminder.userInfo["KTRDailyStreakNotificationObjectName"]!)["DAILY_STREAK_NOTIFICATION_".Length..].TrimEnd("_0123456789".ToCharArray())));
        Assert.All(reminders, static reminder => Assert.True(reminder.largeIcon is null || File.Exists(reminder.largeIcon)));
    }

    public void Dispose() => stage.Dispose();

    void Live(string days)
    {
        foreach (var day in days)
        {
            // A missed day differs from a won one only by the missing win, since the clock moves
            // on in both cases.
            if (day == 'W') Win();
            Move(1);
        }
    }

    static void Win() => Streak.LogDailyWinStreak(KTRDateTime.Now, awardRewards: true, refreshNotifications: true);

    /// <summary>
    /// The field must take the reopened stage, so that later steps and Dispose work with that one.
    /// </summary>
    void Restart(int daysLater) => stage = stage.Reopen(TimeSpan.FromDays(daysLater));

    /// <summary>The game stays open until another day.</summary>
    void Move(int days)
    {
        stage.Host.Start = stage.Host.Start.AddDays(days);
        // No frame runs here, so the manager is told directly to deal with the new day.
        Streak.DoFirstUpdate();
    }
}
