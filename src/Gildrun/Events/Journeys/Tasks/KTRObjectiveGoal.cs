using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>
/// The task of one deal. Its statistics are asked in the order in which the text names them; they may also steer the deal: take
/// over a tap, arrange the hints, and say what is out of reach.
/// </summary>
public sealed class KTRObjectiveGoal(int goalID, LocKey.KTR text, params IReadOnlyList<KTRGoalStatBase> stats)
    : KTRGoal(goalID, GoalDifficulty.Easy, text, stats)
{
    protected override bool areAllStatsShown => true;

    /// <summary>What else has to be done, if the text doesn't say so.</summary>
    public LocKey.KTR? SecondText { get; init; }

    /// <summary>It says itself how often the player may go through the stock.</summary>
    public bool CountsStockRuns => stats.Any(static stat => stat is GildrunDealObjectiveStatNumStockCycles);

    /// <summary>Two cards that meet on the piles bring the player on.</summary>
    public bool CountsPilePairs => stats.Any(static stat => stat is GildrunDealObjectiveStatMatchStockAndWaste);

    /// <summary>A card of the stock brings the player on, whether it makes a pair or not.</summary>
    public bool WantsDraws => stats.Any(static stat => stat is KTRDealObjectiveStatFindTravelTokens && !stat.IsAchieved());

    public override string GetGoalDisplayDescription() =>
        SecondText is { } second ? $"{base.GetGoalDisplayDescription()} · {KTRLocalization.Get(second)}" : base.GetGoalDisplayDescription();

    /// <summary>Whether this deal can still bring it.</summary>
    public bool CanBeAchievedThisDeal(GameLogic game) => stats.All(stat => stat.CanBeAchievedThisDeal(game));

    /// <summary>True when the tap was used for the task.</summary>
    public bool AttemptOverrideTapToMoveLogic(GameLogic game, KTRCard tapped) => stats.Any(stat => stat.AttemptOverrideTapToMoveLogic(game, tapped));

    public IEnumerable<UsefulMove> GetUsefulObjectiveMoves(GameLogic game, IReadOnlyList<UsefulMove> moves) =>
        stats.Aggregate((IEnumerable<UsefulMove>)moves, (left, stat) => stat.GetUsefulObjectiveMoves(game, [.. left]));

    /// <summary>What is counted, in the order of the text.</summary>
    public string GetProgressText() => string.Join("   ", stats.Select(static stat => stat.GetObjectiveProgressText()).OfType<string>());

    /// <summary>From the beginning of the deal.</summary>
    public void ResetProgress()
    {
        foreach (var stat in stats) stat.ResetGoalStatProgress();
    }
}
