/*
 * Checks how the daily goals are chosen, filled, paid, swapped and saved, by playing deals on a
 * small stage and reading the outcome from the goals manager. The tests reach the game through
 * static instances, so after a restart the same properties read the new game. To bring on midnight
 * a test moves the stage's clock and then runs a frame, in which the game can notice the new day.
 * Give puts chosen goals in the slots, WinDeal, Play and Draw make the moves, and StartAgain
 * pauses, closes and reopens the game.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Tests.Progression;

public sealed class GoalTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a test that restarts the game puts its new stage here. Dispose then
    /// closes the one that is current.
    /// </summary>
    GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRGoalsManager Goals => KTRGoalsManager.instance;
    /// <summary>
    /// Asks the manager for slots 0 to 2 at each read, so the result follows swaps, midnight and
    /// restarts. A test that compares before and after must first copy out names, numbers or texts.
    /// </summary>
    static KTRGoal[] Current => [.. Enumerable.Range(0, 3).Select(static slot => Goals.GetActiveGoalAtIndex(slot)!)];

    [Fact]
    public void The_first_wins_bring_a_goal_and_a_level_each_and_midnight_brings_others()
    {
        Assert.Equal(["GOAL_EASY_02", "GOAL_EASY_09", "GOAL_EXPERT_02"], Current.Select(static goal => goal.name));
        Assert.False(Goals.isNewGoalsToastQueued);
        // The lambda plays and wins a deal for each element that is pulled, so the comparison
        // itself drives the game. After the first win one goal is awarded and the level is 2,
        // after the third all three are and the level is 4.
        Assert.Equal([(1, 2u), (2, 3u), (3, 4u)], Enumerable.Range(0, 3).Select(_ =>
        {
            WinDeal();
            return (Current.Count(static goal => goal.isAwarded), KTRProgressionManager.instance.GetPlayerLevel());
        }));
        // The wins, one of them the first of the day, the goals, and the bonus for all three.
        Assert.Equal(200u + 100 + 100 + 50 + 100 + 150 + 300, KTRProgressionManager.instance.GetTotalPlayerExp());

        var before = Look();
        StartAgain();
        Assert.Equal(before, Look());

        // Advance moves the clock alone. The game finds the new day in the frame that follows, so
        // without it the goals would still be the old ones.
        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        Assert.Equal(["GOAL_EASY_08", "GOAL_MEDIUM_03", "GOAL_HARD_07"], Current.Select(static goal => goal.name));
        Assert.True(Goals.isNewGoalsToastQueued);
        Assert.Equal("GOAL_EASY_02", Goals.GetOldGoalAtIndex(0)!.name);
        Goals.ResetToStarterGoals();
        Assert.Equal("GOAL_EASY_02", Current[0].name);
    }

    // The computer was a year ahead, or had forgotten the date.
    [Theory]
    [InlineData(365)]
    [InlineData(-9000)]
    public void A_start_with_a_wrong_date_leaves_the_goals_of_today(int days)
    {
        // The win gives these goals some progress. Describe puts it beside each name, so goals
        // that came back under the right names but with empty counters would not pass.
        Give("GOAL_EASY_09", "GOAL_MEDIUM_10", "GOAL_EXPERT_01");
        WinDeal();
        var today = Describe();
        // Reopen starts the game again with the clock moved by this span. With 365 the game first
        // wakes a year ahead and has other goals, then goes back by 365 to the day it came from,
        // where the earlier goals and their progress must be found again.
        stage = stage.Reopen(TimeSpan.FromDays(days));
        Assert.NotEqual(today, Describe());
        stage = stage.Reopen(TimeSpan.FromDays(-days));
        Assert.Equal(today, Describe());
        Assert.False(Goals.hasOldGoals);

        // A true step of one day must still bring new goals, so what is kept for today may not
        // hold beyond it.
        stage = stage.Reopen(TimeSpan.FromDays(1));
        Assert.NotEqual(today, Describe());

        static string Describe() => string.Join(", ", Current.Select(static goal => $"{goal.name} {goal.GetProgressCurValue(alwaysReturnCurValue: true)}"));
    }

    [Fact]
    public void A_clock_that_is_set_right_meanwhile_leaves_no_badge_for_goals_that_were_taken_back()
    {
        // A tutorial that was not seen counts on the badge by itself and would keep it lit after
        // the clock is set back.
        Goals.OnGoalsTutorialWasShown();
        stage = stage.Reopen(TimeSpan.FromDays(365));
        Goals.DismissNotices();
        UIManager.instance.UpdateGoalsButtonBadgeIfNeeded();
        Assert.True(UIManager.instance.isGoalsBadged);

        stage.Host.Advance(-365 * 24 * 60 * 60);
        stage.RunFrame();
        Assert.False(UIManager.instance.isGoalsBadged);
    }

    [Fact]
    public void What_was_reached_before_midnight_is_paid_then()
    {
        Give("GOAL_EASY_02", "GOAL_MEDIUM_02", "GOAL_HARD_01");
        // Without its last step the deal is not won. The goal of three cleared rows is achieved by
        // then but not yet paid, while the other two are still open.
        Play(stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun).SkipLast(1));
        Assert.Equal([GoalState.Achieved, GoalState.InProgress, GoalState.InProgress], Current.Select(static goal => goal.currentGoalState));

        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        // Just the 50 for the easy goal. Had the unfinished deal been counted as a win, its own
        // experience would be in the sum as well.
        Assert.Equal(50u, GameManager.instance.playerProfile.progressionExp);
    }

    [Fact]
    public void Another_goal_takes_the_place_of_one_that_the_game_no_longer_has()
    {
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        // The order matters here: the pause and a second of frames come first, then one key of the
        // save is changed, and then a stage for a known player reads it. Slots count from 0, so it
        // is the middle goal that gets an unknown name, and the outer two must stay as they were.
        var save = KTRStorageManager.instance.GetStorageWriter(KTRUtil.GetPersistentDataPath());
        save.SetString("KTRGoalsManager.CurrentGoals.Slot1.TypeID", "GOAL_OF_YORE");
        KTRStorageManager.instance.WriteStorageValues(KTRUtil.GetPersistentDataPath());
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);

        Assert.Equal(["GOAL_EASY_02", "GOAL_MEDIUM_03", "GOAL_EXPERT_02"], Current.Select(static goal => goal.name));
    }

    // Whoever gives up has used no hint either.
    [Fact]
    public void Limits_are_kept_by_a_win_alone()
    {
        Give("GOAL_EASY_01", "GOAL_MEDIUM_02", "GOAL_HARD_03");
        // One move and then a new deal is a game given up. It broke no limit on hints or the like,
        // yet no goal may be achieved by it.
        Draw();
        Logic.DealNewRandomGame();
        Assert.All(Current, static goal => Assert.Equal(GoalState.InProgress, goal.currentGoalState));

        WinDeal();
        Assert.Equal([true, true], Current.Take(2).Select(static goal => goal.isAwarded));
    }

    [Fact]
    public void Several_games_add_up_over_a_restart_and_a_loss_ends_a_row_of_wins()
    {
        Give("GOAL_EASY_09", "GOAL_MEDIUM_10", "GOAL_EXPERT_01");
        WinDeal();
        WinDeal();
        StartAgain();
        // Kept in a variable because the exact number depends on how the two deals were solved.
        // The later check needs it to show that a loss leaves the pairs alone and sets only the
        // row of wins to 0.
        var pairs = Current[0].GetProgressCurValue(alwaysReturnCurValue: true);
        Assert.InRange(pairs, 30, 52);
        Assert.Equal(2, Current[2].GetProgressCurValue(alwaysReturnCurValue: true));

        Logic.DealNextGame();
        Draw();
        // Dealing the same cards again is not yet a loss, so the row stays at 2. Leaving for the
        // next deal after another move is one, and the row falls to 0.
        Logic.DealReplay();
        Assert.Equal(2, Current[2].GetProgressCurValue(alwaysReturnCurValue: true));
        Draw();
        Logic.DealNextGame();
        Assert.Equal((pairs, 0), (Current[0].GetProgressCurValue(alwaysReturnCurValue: true), Current[2].GetProgressCurValue(alwaysReturnCurValue: true)));
    }

    [Fact]
    public void Whoever_swaps_a_goal_often_gets_easier_ones_and_none_of_the_last_three()
    {
        while (Current[2].isStarterGoal) Goals.SkipGoalAtIndex(2);
        Give("GOAL_EASY_01", "GOAL_MEDIUM_02", "GOAL_HARD_03");
        var numbers = new List<int>();
        var difficulties = new List<GoalDifficulty>();
        for (var i = 0; i < 8; i++)
        {
            // The number is noted before the swap, so the last four are the goal just given away
            // and up to three before it. In the sixth round these are the goals of rounds three to
            // six. The goals in the other two slots are barred too.
            numbers.Add(Current[2].goalID);
            Goals.SkipGoalAtIndex(2);
            difficulties.Add(Current[2].difficulty);
            Assert.DoesNotContain(Current[2].goalID, numbers.TakeLast(4).Append(Current[0].goalID).Append(Current[1].goalID));
        }
        // The slot begins with a hard goal. Swaps one to three each give a medium one, swaps four
        // to eight an easy one, and midnight brings it back to hard.
        Assert.Equal([.. Enumerable.Repeat(GoalDifficulty.Medium, 3), .. Enumerable.Repeat(GoalDifficulty.Easy, 5)], difficulties);

        stage.Host.Advance(24 * 60 * 60);
        stage.RunFrame();
        Assert.Equal((GoalDifficulty.Hard, false), (Current[2].difficulty, Current[2].isEased));
    }

    [Fact]
    public void An_exchanged_goal_stays_though_the_program_is_ended_by_force()
    {
        Goals.SkipGoalAtIndex(1);
        var seen = Current.Select(static goal => goal.goalID).ToArray();
        // No pause here, unlike in StartAgain: the swap has to reach the save by itself within
        // this second and a half.
        stage.RunFor(1.5f);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        Assert.Equal(seen, Current.Select(static goal => goal.goalID));
    }

    [Fact]
    public void Reminders_are_offered_three_times_a_week_apart_and_come_in_the_evening()
    {
        using var phone = new RemindingPhone();
        // The days add up, as each call moves the clock on. Day 0 asks, day 6 is too early, days 7
        // and 14 ask again, and on day 44 the three offers are used up.
        Assert.Equal([true, false, true, true, false], ((int[])[0, 6, 1, 7, 30]).Select(AsksAfter));

        Goals.SetGoalNotificationsEnabled(true);
        Assert.Equal([1, 2, 3, 7, 30], Goals.GetLocalNotificationsToSchedule().Select(static reminder => (reminder.fireDate - KTRDateTime.Today.AddHours(20)).TotalDays));

        bool AsksAfter(int days)
        {
            stage.Host.Advance(days * 24 * 60 * 60);
            var hasGone = false;
            // The callback is how the caller goes on. If it has run at once, nothing was asked;
            // otherwise a window is open, and closing it must run the callback, or the player
            // would be stuck.
            Goals.OfferReminders(() => hasGone = true);
            if (hasGone) return false;

            stage.RunFor(1);
            UIManager.instance.OnAndroidBackButtonPressed();
            Assert.True(hasGone);
            stage.RunFor(1);
            return true;
        }
    }

    [Theory]
    [InlineData("GOAL_EASY_02", "Clear three rows in one game")]
    [InlineData("GOAL_HARD_08", "Win two games in less than three minutes each")]
    [InlineData("GOAL_EXPERT_02", "Win three games without Undo or hints")]
    [InlineData("GOAL_EXPERT_04", "Win with a score of at least 60,000")]
    [InlineData("GOAL_EXPERT_05", "Win in less than 1:30")]
    [InlineData("GOAL_EXPERT_06", "Make nine pairs without drawing in between, and win the game")]
    [InlineData("GOAL_EXPERT_08", "Win three games in no more than 50 moves each")]
    public void A_goal_says_what_it_takes(string name, string text) =>
        Assert.Equal(text, GildrunGoals.Library.CreateGoalInstanceForName(name)!.GetGoalDisplayDescription());

    [Fact]
    public void A_task_begins_with_a_capital_also_where_a_number_word_comes_first()
    {
        // In Turkish the capital of "i" keeps its dot. The number 2 becomes "iki" and must begin
        // with "İ", where the rules of English would give "I".
        using var _ = new Language("TR");
        var task = new KTRDealObjective { goalId = GildrunDealObjectives.ClearRows, statValue = 2 };
        task.RetrieveBackingGoal();
        Assert.Equal("İki sıra temizle", task.backingGoal!.GetGoalDisplayDescription());
    }

    [Fact]
    public void Every_difficulty_has_enough_goals_for_a_player_who_swaps_all_day_and_each_its_own_number()
    {
        var goals = GildrunGoals.Library.allGoals;
        Assert.Distinct(goals.Select(static goal => goal.goalID));
        Assert.All(goals, static goal => Assert.DoesNotContain('{', KTRGoalLibrary.CreateRuntimeGoalFromTemplate(goal).GetGoalDisplayDescription()));
        // The test of frequent swaps bars up to six goals, four recent ones and two in the other
        // slots. Seven of a difficulty that are open from the first game therefore leave at least
        // one to choose.
        Assert.All(Enum.GetValues<GoalDifficulty>(), difficulty =>
            Assert.InRange(goals.Count(goal => goal.difficulty == difficulty && goal.gamesUntilAvailable == 0 && goal.AreAllAdditionalRequirementsMet()), 7, 99));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>The goals of today, as a save names them.</summary>
    internal static void Give(params string[] names)
    {
        var save = new KTRDictionaryStorage();
        // The goals last until the coming midnight. With a date already past, the manager would
        // have reason to replace them while loading.
        save.SetLong("KTRGoalsManager.RefreshDate", KTRDateTime.Today.AddDays(1).Ticks);
        for (var i = 0; i < names.Length; i++) save.SetString($"KTRGoalsManager.CurrentGoals.Slot{i}.TypeID", names[i]);
        foreach (var difficulty in Enum.GetValues<GoalDifficulty>()) save.SetInt($"KTRGoalsManager.StarterGoals.Next{difficulty}GoalIndex", 3);
        Goals.LoadMyData(save);
    }

    void Draw()
    {
        stage.FinishDeal();
        Logic.HandleMoveMade(new(0, 0, 0, 0, (int)GameLogic.MoveType.Draw, isUndo: false));
    }

    static string Look() => string.Join('\n', Current.Select(static goal => $"{goal.GetGoalDisplayDescription()} {goal.isAwarded}")) + KTRProgressionManager.instance.GetTotalPlayerExp();

    void WinDeal()
    {
        Play(stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun));
        // Runs on until the game is over, because callers read goals and experience right after
        // this returns.
        stage.RunWhile(() => Logic.IsGameInProgress());
    }

    void Play(IEnumerable<Solver.DealSolver.Step> steps)
    {
        foreach (var step in steps) stage.Play(step);
    }

    void StartAgain()
    {
        GameManager.instance.OnPause(true);
        stage.RunFor(1);
        // The old stage is closed before the new one is made, as both are reached through the same
        // static instances. A stage for a known player goes on from the save.
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
    }
}
