/*
 * Checks what the goals' statistics count, and when a goal may be given or counts as met. Most
 * tests write moves straight into the stacks of the game's logicState, call Evaluate as the game
 * would, and read the result from what the statistic saves or answers. Record does the writing for
 * games given as short texts. Others deal real games or set the date, the week or the level. The
 * stage provides the managers, which are shared by the whole program, so each test gets a new one.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Progression;
using Solver;
using static Gildrun.Game.GameLogic;

namespace Gildrun.Tests.Progression;

public sealed class GoalStatisticTests : IDisposable
{
    readonly GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;
    static GildrunGameLogicState Game => Logic.logicState;

    /// <summary>
    /// What a game amounts to. "6H7D" leaves as a pair, "KH" alone, "+" draws, "-" takes the last move back, "~" waits ten seconds.
    /// </summary>
    public static TheoryData<KTRGoalStatInt, string, int> Games => new()
    {
        { new GildrunGoalStatMatch(), "6H7D KH + ASQS", 3 },
        { new GildrunGoalStatMatch(), "6H7D KH -", 2 },
        { new GildrunGoalStatMatch { ignoreMaxValue = true }, "6H7D KH -", 1 },
        { new GildrunGoalStatMatchColor { colorToMatch = KTRCard.SuitColor.Red }, "KH 6H7D 6S7H KS", 2 },
        { new GildrunGoalStatMatchSuit(), "KH 6H7D 5H8H KS", 4 },
        { new GildrunGoalStatMatchSameSuit(), "KH 6H7D 5H8H KS", 2 },
        { new GildrunGoalStatMatchRank(), "4H9S 4S9D KH", 2 },
        { new GildrunGoalStatMatchRankMultipleTimes(), "4H9S + 9D4S 4D9H", 2 },
        { new GildrunGoalStatMatchRankMultipleTimes(), "4H9S 9D4S KS 4D9H", 2 },
        { new GildrunGoalStatMatchStreak(), "KH 6H7D KD + KS", 3 },
        { new GildrunGoalStatMatchStreak { ignoreMaxValue = true }, "KH 6H7D KD + KS", 1 },
        { new GildrunGoalStatMatchWithinTime { withinGameSecondWindow = 10 }, "KH ~ KD 6H7D KS", 3 },
        { new GildrunGoalStatMatchWithinTime { withinGameSecondWindow = 10 }, "KH KD ~ KS", 2 },
        { new GildrunGoalStatMatchWithinTime { withinGameSecondWindow = 10 }, "KH ~ KD ~ + - KS -", 1 },
        { new GildrunGoalStatDrawsCount(), "+ + KH - +", 3 },
    };

    /// <summary>
    /// "6H7D KH -" rises to 2 and falls back to 1. The best value is 2, and with ignoreMaxValue the
    /// present one, 1. MatchSuit counts cards, so "KH 6H7D 5H8H KS" has four Hearts, while
    /// MatchSameSuit counts the two matches made of nothing else. A window of 10 leaves out what is
    /// exactly ten seconds old: in "KH KD ~ KS" the king of spades doesn't make it three.
    /// </summary>
    [Theory]
    [MemberData(nameof(Games))]
    public void A_game_amounts_to(KTRGoalStatInt stat, string moves, int expected)
    {
        // High enough that no game here reaches it.
        stat.backingLogicalOp = new() { storedRhs = 9 };
        // What is left to chance: Hearts, and Four with Nine.
        var chosen = new KTRDictionaryStorage();
        foreach (var (key, value) in (ReadOnlySpan<(string, int)>)[("SUIT", (int)KTRCard.Suit.Hearts), ("RANK", 4), ("RANK1", 4), ("RANK2", 9)]) chosen.SetInt(key, value);
        stat.LoadMyData(chosen);

        var seconds = 0;
        foreach (var move in moves.Split(' '))
        {
            // Waiting is no move, but the statistic is still evaluated afterwards.
            if (move == "~") seconds += 10;
            else Record(move, seconds);
            stat.Evaluate(Logic);
        }
        var kept = new KTRDictionaryStorage();
        stat.SaveMyData(kept);
        // The fallback of -1 tells a value that was never saved from a count of 0.
        Assert.Equal(expected, kept.GetInt("PendingMax", -1));
    }

    // The card that leaves a pile is judged where it lies.
    [Fact]
    public void Cards_of_a_suit_count_as_long_as_nothing_comes_between()
    {
        const KTRCardStack.StackType rows = KTRCardStack.StackType.TABLEAU;
        var stat = new KTRGoalStatUnbrokenStreakFromStackType { matchSpecificSuit = true, cardStackType = rows, backingLogicalOp = new() };
        var chosen = new KTRDictionaryStorage();
        chosen.SetInt("Suit", (int)KTRCard.Suit.Hearts);
        stat.LoadMyData(chosen);
        Logic.DealNewRandomGame();
        // The piles are told apart by the suit of the card on top, as that is what the statistic
        // will look at.
        var piles = Logic.playfield.allStacks.Where(static pile => pile.type == rows).ToLookup(static pile => pile.GetTopCard()!.suit == KTRCard.Suit.Hearts);
        var (hearts, other) = (piles[true].First().stackIndex, piles[false].First().stackIndex);

        // Two hearts make 2, another suit brings 0, the next heart starts again at 1, and the same
        // move as an undo brings 0.
        Assert.Equal([1, 2, 0, 1, 0], new[] { (hearts, false), (hearts, false), (other, false), (hearts, false), (hearts, true) }.Select(move =>
        {
            // Only the record of the move is written and no card leaves its pile, so one pile can
            // serve several times.
            Game.totalMovesDataStack.Push(new(move.Item1, NoStack, 1, 0, (int)MoveType.Match, move.Item2));
            stat.Evaluate(Logic);
            var kept = new KTRDictionaryStorage();
            stat.SaveMyData(kept);
            return kept.GetInt("CurrentStreak", -1);
        }));
    }

    // The target is the event's.
    [Fact]
    public void A_limit_of_moves_is_lost_with_the_one_too_many()
    {
        var stat = new KTRGoalStatMoves { backingLogicalOp = new() { logicOp = KTRLogicOperatorBase<int>.LogicalOperators.LessThanOrEqual, storedRhs = 50 } };
        // Replaces the 50 from above by 2: the first two moves are within the limit, the third is
        // not.
        stat.ImportStatValueFromDealObjective(value: 2, secondaryValue: -1, text: "");
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(move =>
        {
            Game.movesMade = move;
            stat.Evaluate(Logic);
            return stat.CanBeAchievedThisDeal(Logic);
        }));
    }

    [Fact]
    public void Only_the_deal_with_the_number_counts()
    {
        var stat = new GildrunGoalStatNumberedDeal(4711).CreateRuntimeInstance();
        // The statistic describes the deal it needs. The next one has the same layout and differs
        // by its number alone.
        Logic.DealGameForDealDescription(stat.GetRequiredDealDescription()!.Value);
        Assert.True(stat.EvaluateGameWin(Logic));
        Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, 4712);
        Assert.False(stat.EvaluateGameWin(Logic));
    }

    /// <summary>
    /// Each option allows another number of passes through the stock. The solver plays with the
    /// same number, and its answer decides whether this deal may be asked for.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_certain_deal_is_asked_for_only_where_the_passes_of_the_player_are_enough(int option)
    {
        const int deal = 1095;
        var reader = new KTRLayoutsReader();
        reader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
        var solver = new DealSolver(reader.GetLayout((int)GildrunPlayfield.Layouts.Gildrun)!, deal, GameLogic.STOCK_PILE_RUN_OPTIONS[option]);
        Logic.stockPileRunOptionIndex = option;
        // Anything but a certain win, also a search without a result, has to keep the goal from
        // being given.
        Assert.Equal(solver.Solve() == Outcome.Won, new GildrunGoalStatNumberedDeal(deal).RequirementsForAllowingGoalMet());
    }

    /// <summary>
    /// Seconds are rounded to the nearest: 119.6 is read as 2:00, where cutting off would give
    /// 1:59.
    /// </summary>
    [Theory]
    [InlineData(119.6f, "2:00")]
    [InlineData(125.4f, "2:05")]
    public void An_average_time_is_kept_exactly_and_read_in_seconds(float seconds, string text)
    {
        var saved = new KTRDictionaryStorage();
        saved.SetFloat("AVERAGE TIME", seconds);
        var stat = new GildrunGoalStatAverageTime();
        stat.LoadMyData(saved);
        var arguments = new List<string>();
        stat.GetDescriptionFormatParams(arguments);
        Assert.Equal([text], arguments);
    }

    [Fact]
    public void An_average_time_that_an_earlier_version_has_saved_is_the_present_one()
    {
        var saved = new KTRDictionaryStorage();
        // The earlier version saved a whole number. It is not taken over: the text shows the
        // player's present average, 90 seconds, and not the saved 120.
        saved.SetInt("AVERAGE TIME", 120);
        Logic.stats.GetAverage(GildrunStatistics.AverageTime).Update(90);
        var stat = new GildrunGoalStatAverageTime();
        stat.LoadMyData(saved);
        var arguments = new List<string>();
        stat.GetDescriptionFormatParams(arguments);
        Assert.Equal(["1:30"], arguments);
    }

    [Fact]
    public void An_event_has_a_goal_only_while_it_lasts()
    {
        var stat = new KTRGoalStatWinWeeklyEventGame();
        Assert.False(stat.RequirementsForAllowingGoalMet());
        KTRGoalStatWinWeeklyEventGame.CurrentWeek = static () => 7;
        Assert.True(stat.RequirementsForAllowingGoalMet());
        // The week is static, so it is cleared again for the tests that follow.
        KTRGoalStatWinWeeklyEventGame.CurrentWeek = static () => null;

        Logic.DealNewRandomGame();
        Assert.False(stat.EvaluateGameWin(Logic));
        Logic.currDeal!.ChangeDealType(KTRDealBase.Type.WeeklyEvent);
        // A win is judged by the kind of deal alone. It counts although no week is set any more.
        Assert.True(stat.EvaluateGameWin(Logic));
    }

    [Fact]
    public void A_level_is_counted_from_where_the_player_stood()
    {
        // The instance has to be made before the levels rise, as it starts counting from there.
        // With two levels to earn, level 2 is not enough and level 3 is.
        var stat = new KTRGoalStatLevel { numberOfLevelsToEarn = 2 }.CreateRuntimeInstance();
        var levels = KTRProgressionManager.instance;
        Assert.Equal([false, true], ((uint[])[2, 3]).Select(level =>
        {
            levels.AddExpToPlayer(levels.GetExpThresholdForLevel(level), doQueueDelta: false, allowUpdateNewTitleList: false);
            return stat.IsAchieved();
        }));
    }

    [Fact]
    public void A_trophy_comes_with_the_one_crown_that_is_missing()
    {
        var month = KTRUtil.GetFirstDayOfMonth(KTRDateTime.Today);
        var stat = new KTRGoalStatEarnTrophy(KTRDailyChallengeTrophyType.Bronze);
        // The deal belongs to the month whose crowns are counted below.
        Logic.logicState.currDeal = new(KTRDealBase.Type.Daily, date: month);
        // Bronze takes ten crowns. With nine the goal may be given, as one win can still bring the
        // trophy; a win that makes ten earns it, and with eleven it is already there.
        Assert.Equal([(8, false, false), (9, true, false), (10, false, true), (11, false, false)], Enumerable.Range(1, 11).Select(crowns =>
        {
            // Each round adds a day to those before it. ToArray runs all eleven, and the cut comes
            // after, so that the first seven are recorded too.
            KTRDailyChallengesManager.instance.archives.SetDataForDay(month.AddDays(crowns - 1), KTRDailyChallengeStatus.CompletedOnTime, 0, 0, 0);
            return (crowns, stat.RequirementsForAllowingGoalMet(), stat.EvaluateGameWin(Logic));
        }).ToArray()[7..]);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Writes one move of a short text into the game's stacks without moving any cards. "-" needs
    /// an earlier move to take back.
    /// </summary>
    static void Record(string move, int seconds)
    {
        if (move == "-")
        {
            var last = Game.moveDataStack.Pop();
            // A draw has left nothing in matchDataStack, so only a match is taken out there.
            if (last.type == (int)MoveType.Match) Game.matchDataStack.Pop();
            // totalMovesDataStack never shrinks: an undo is added as a move of its own, with the
            // kind of the one it takes back.
            Game.totalMovesDataStack.Push(new(0, 0, 0, seconds, last.type, isUndo: true));
            return;
        }
        (int Suit, int Rank)[] cards = move == "+" ? [] : [.. move.Chunk(2).Select(static card => ("SDCH".IndexOf(card[1]) + 1, "A23456789TJQK".IndexOf(card[0]) + 1))];
        // "6H7D" gives suit 4 with rank 6 and suit 2 with rank 7. "KH" gives one card, and a draw
        // none, which leaves the stack as it is.
        if (cards is [var first, ..]) Game.matchDataStack.Push(cards is [_, var second] ? new(first.Suit, first.Rank, second.Suit, second.Rank) : new(first.Suit, first.Rank));
        var made = new KTRMoveData(0, 0, cards.Length, seconds, (int)(cards.Length == 0 ? MoveType.Draw : MoveType.Match), isUndo: false);
        Game.moveDataStack.Push(made);
        Game.totalMovesDataStack.Push(made);
    }
}
