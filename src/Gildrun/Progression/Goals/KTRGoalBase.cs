using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>
/// Something to reach while playing: all its statistics must be content. Templates never change; the player gets copies of them.
/// </summary>
/// <param name="stats">In the order in which they are asked. The first that is not content ends the round.</param>
public abstract class KTRGoalBase(int goalID, LocString displayFormatString, IReadOnlyList<KTRGoalStatBase> stats) : KTRISaveable
{
    const string STAT_SERIALIZE_PREFIX = "STAT{0}.";

    /// <summary>Reports and the exclusion of recent goals know it by this number.</summary>
    public int goalID { get; } = goalID;

    /// <summary>Saves know it by this name, which is that of its text.</summary>
    public string name { get; } = displayFormatString.KTRKey != 0 ? displayFormatString.KTRKey.ToString() : displayFormatString.GameKey.ToString();

    public IReadOnlyList<KTRGoalStatBase> stats { get; private set; } = stats;

    /// <summary>A move is judged once its cards have left, and not while they still lie in their old places.</summary>
    public bool onlyEvaluatePostMovePerformed { get; init; }

    /// <summary>For what is true from the start and must stay so: no move decides it.</summary>
    public bool onlyEvaluateOnGameOver { get; init; }

    public bool RuntimeInstance { get; private set; }

    /// <summary>Raised with the goal, each time its state changes.</summary>
    public KTREvent<KTRGoalBase> onGoalStateChanged { get; private set; } = new();

    /// <summary>A copy for the player. Its statistics choose what is left to chance.</summary>
    public KTRGoalBase CreateRuntimeInstance()
    {
        var copy = (KTRGoalBase)MemberwiseClone();
        copy.RuntimeInstance = true;
        copy.onGoalStateChanged = new();
        copy.stats = [.. stats.Select(static stat => stat.CreateRuntimeInstance())];
        return copy;
    }

    /// <summary>Whether it can be reached by this player now.</summary>
    public bool AreAllAdditionalRequirementsMet() => stats.All(static stat => stat.RequirementsForAllowingGoalMet());

    public IReadOnlyList<KTRDealDescription> GetRequiredDealDescriptions() =>
        [.. stats.Select(static stat => stat.GetRequiredDealDescription()).OfType<KTRDealDescription>()];

    // Asked in every frame of a level.
    public bool AreAnyStatsFailed()
    {
        for (var i = 0; i < stats.Count; i++)
            if (stats[i].IsFailed()) return true;
        return false;
    }

    public void ProcessGameDealt()
    {
        if (!ShouldEvaluateGoalForState()) return;

        foreach (var stat in stats) stat.EvaluateGameDealt();
    }

    /// <param name="isMove">Off: nothing has happened, so that what counts moves must not count again.</param>
    public void ProcessCurrentGameState(GameLogic game, bool isMove)
    {
        if (!ShouldEvaluateGoalForState() || onlyEvaluateOnGameOver) return;

        var isAchieved = true;
        foreach (var stat in stats)
        {
            if (isMove || stat.canEvaluateAtAnyPoint) stat.Evaluate(game);
            isAchieved &= stat.IsAchieved();
            if (!isAchieved && !areAllStatsShown) return;
        }
        if (isAchieved) SetGoalStateAchieved();
    }

    public void ProcessGameWon(GameLogic game)
    {
        if (ShouldEvaluateGoalForState()) EndGame(stats.All(stat => stat.EvaluateGameWin(game)));
    }

    /// <summary>Here every statistic hears of the loss, whatever the others say.</summary>
    public void ProcessGameLost(GameLogic game, bool isReplayingSameDeal)
    {
        if (ShouldEvaluateGoalForState()) EndGame(stats.Count(stat => stat.EvaluateGameLoss(game, isReplayingSameDeal)) == stats.Count);
    }

    /// <summary>What the player reads.</summary>
    public virtual string GetGoalDisplayDescription()
    {
        var arguments = new List<string>();
        foreach (var stat in stats) stat.GetDescriptionFormatParams(arguments);
        try
        {
            // In some languages it begins with a number word.
            return displayFormatString.Get([.. arguments]).Capitalized();
        }
        catch (FormatException exception)
        {
            KTRLogger.LogException(exception);
            return displayFormatString.Get();
        }
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (IsForPlayer(nameof(SaveMyData))) KeepMyData(new(writer));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        if (IsForPlayer(nameof(LoadMyData))) KeepMyData(new(reader));
    }

    protected virtual void KeepMyData(KeptValues kept)
    {
        foreach (var (prefix, stat) in SavedStats) kept.Keep(stat, prefix);
    }

    /// <summary>The player follows each of them, also while another one is not content yet.</summary>
    protected virtual bool areAllStatsShown => false;

    protected abstract bool ShouldEvaluateGoalForState();
    protected abstract void SetGoalStateAchieved();

    // The numbers count all statistics, saved or not.
    IEnumerable<(string Prefix, KTRGoalStatBase Stat)> SavedStats =>
        stats.Index().Where(static entry => entry.Item.HasSaveData()).Select(static entry => (string.Format(STAT_SERIALIZE_PREFIX, entry.Index), entry.Item));

    bool IsForPlayer(string operation)
    {
        if (!RuntimeInstance) KTRLogger.LogWarning($"{operation} was called on a Goal asset ({name}) and not on a runtime instance. This is not allowed.");
        return RuntimeInstance;
    }

    void EndGame(bool isAchieved)
    {
        if (isAchieved) SetGoalStateAchieved();
        foreach (var stat in stats) stat.GameOver();
    }
}
