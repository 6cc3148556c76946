using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Tests;

namespace Solver;

/// <summary>Lets a player who is made up play one random deal after another, and counts how often each goal is reached.</summary>
/// <param name="secondsToThink">For each move.</param>
/// <param name="attention">How often they make the best move, and not just any.</param>
sealed class GoalTrial(float secondsToThink, double attention)
{
    const int Deals = 200;

    readonly Random random = new(1);
    readonly Dictionary<KTRGoal, KTRGoal> goals = [];
    readonly Dictionary<KTRGoal, (int Games, int Reached)> counts = [];

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>Says for each goal in how many of a hundred games a careful, a casual and a quick player reach it.</summary>
    public static void Report()
    {
        GoalTrial[] trials = [new(2.5f, 1), new(4, 0.5), new(1.3f, 0.9)];
        foreach (var trial in trials) trial.Play();
        Console.WriteLine($"{"careful",25}{"casual",8}{"quick",8}");
        foreach (var goal in GildrunGoals.Library.allGoals)
            Console.WriteLine($"{goal.name,-17}{string.Concat(trials.Select(trial => $"{trial.ShareOf(goal),8:P0}"))}  {goal.difficulty,-7} {goal.GetGoalDisplayDescription()}");
    }

    void Play()
    {
        using var stage = new GameStage(320, 200);
        for (var seed = 0; seed < Deals; seed++)
        {
            Logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, seed);
            stage.FinishDeal();
            TakeGoals();
            while (Logic.IsGameInProgress() && MakeMove(stage))
                foreach (var goal in goals.Values) goal.ProcessCurrentGameState(Logic, isMove: true);
            stage.FinishCelebration();
            CountGoals();
        }
    }

    /// <summary>Those that were reached begin anew.</summary>
    void TakeGoals()
    {
        foreach (var template in GildrunGoals.Library.allGoals)
        {
            if (goals.ContainsKey(template) || !template.AreAllAdditionalRequirementsMet()) continue;

            goals[template] = KTRGoalLibrary.CreateRuntimeGoalFromTemplate(template);
            goals[template].currentGoalState = KTRGoal.GoalState.InProgress;
        }
        foreach (var goal in goals.Values) goal.ProcessGameDealt();
    }

    void CountGoals()
    {
        foreach (var (template, goal) in goals)
        {
            if (Logic.IsGameInProgress()) goal.ProcessGameLost(Logic, isReplayingSameDeal: false);
            else goal.ProcessGameWon(Logic);
            var isReached = goal.currentGoalState == KTRGoal.GoalState.Achieved;
            var (games, reached) = counts.GetValueOrDefault(template);
            counts[template] = (games + 1, reached + (isReached ? 1 : 0));
            if (isReached) goals.Remove(template);
        }
    }

    double ShareOf(KTRGoal goal) => counts.GetValueOrDefault(goal) is (var games and > 0, var reached) ? (double)reached / games : 0;

    /// <summary>False when none is left that helps.</summary>
    bool MakeMove(GameStage stage)
    {
        stage.RunFrame(secondsToThink);
        var moves = Logic.hintManager.GetUsefulMovesList();
        if (Logic.IsWaitingOnAnimationForGameWon() || moves.Count == 0) return false;

        var move = random.NextDouble() < attention ? moves[0] : moves[random.Next(moves.Count)];
        if (move.What == UsefulMove.Kind.Match) return Make(GameLogic.MoveType.Match, move.Card!.myStack!.stackIndex, move.Partner?.myStack!.stackIndex ?? GameLogic.NoStack);

        // No hint names the pair of both piles.
        var piles = Logic.playfield.wasteStacks;
        if (Logic.IsValidMatch(piles[0].GetTopCard(), piles[1].GetTopCard()) && random.NextDouble() < attention)
            return Make(GameLogic.MoveType.Match, piles[0].stackIndex, piles[1].stackIndex);

        Make(GameLogic.MoveType.Draw, 0, 0);
        // The stock begins anew with a flight of all its cards.
        if (move.What == UsefulMove.Kind.Recycle) stage.RunFor(1);
        return true;
    }

    static bool Make(GameLogic.MoveType type, int from, int to) => Logic.HandleMoveMade(new(from, to, 1, Logic.gameplayTime, (int)type, isUndo: false));
}
