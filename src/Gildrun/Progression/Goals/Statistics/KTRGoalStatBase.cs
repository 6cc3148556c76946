using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Measures one thing for a goal, and says whether that is enough. Each kind says only what it measures, and when.</summary>
public abstract class KTRGoalStatBase : KTRISaveable
{
    /// <summary>Adds up over several games. Always saved.</summary>
    public bool isProgressive { get; init; }

    /// <summary>The player sees how far it has come.</summary>
    public bool useStatProgress { get; set; }

    /// <summary>To be set by what can't be measured again after a restart, such as a target left to chance.</summary>
    public bool saveGoalStatData { get; set; }

    /// <summary>Takes the second target of an event's task, and not the first.</summary>
    public bool usesSecondaryStatValue { get; init; }

    public virtual int progressCurVal => 0;
    public virtual int progressMaxVal => 0;

    /// <summary>Off for what would count a move twice.</summary>
    public virtual bool canEvaluateAtAnyPoint => true;

    public bool ShouldUseForGoalProgress() => isProgressive || useStatProgress;
    public bool HasSaveData() => isProgressive || saveGoalStatData;

    public KTRGoalStatBase CreateRuntimeInstance()
    {
        var copy = (KTRGoalStatBase)MemberwiseClone();
        copy.DetermineDynamicGoalInfo();
        copy.ResetGoalStatProgress();
        return copy;
    }

    /// <summary>Whether the player may be given a goal with it now.</summary>
    public virtual bool RequirementsForAllowingGoalMet() => true;

    public abstract bool IsAchieved();

    /// <summary>Measures, after a move or between two.</summary>
    public virtual bool Evaluate(GameLogic game) => IsAchieved();
    public virtual void EvaluateGameDealt() { }
    public virtual bool EvaluateGameWin(GameLogic game) => Evaluate(game);
    public virtual bool EvaluateGameLoss(GameLogic game, bool isReplayingSameDeal) => Evaluate(game);

    /// <summary>After the end of a game was judged.</summary>
    public virtual void GameOver() { }

    public virtual void ResetGoalStatProgress() { }

    /// <summary>Adds what the goal's text says of it.</summary>
    public virtual void GetDescriptionFormatParams(List<string> arguments) { }

    /// <summary>The deal that has to be played for it, or null when any will do.</summary>
    public virtual KTRDealDescription? GetRequiredDealDescription() => null;

    /// <summary>Whether the present deal can still bring it. Events that ask for it let the player begin anew otherwise.</summary>
    public virtual bool CanBeAchievedThisDeal(GameLogic game) => true;

    /// <summary>It was missed for good.</summary>
    public virtual bool IsFailed() => false;

    /// <summary>Takes the targets that an event sets, in place of its own.</summary>
    /// <param name="secondaryValue">-1 when there is one value alone.</param>
    public virtual void ImportStatValueFromDealObjective(int value, int secondaryValue, string text) { }

    /// <summary>How far a task has come, as it stands beside its text; null when there is nothing to count.</summary>
    public virtual string? GetObjectiveProgressText() => null;

    /// <summary>A task may make another move of a tap than the usual one. True when it did.</summary>
    public virtual bool AttemptOverrideTapToMoveLogic(GameLogic game, KTRCard tapped) => false;

    /// <summary>What hints show instead of <paramref name="moves"/>, so that nobody is led away from a task.</summary>
    public virtual IEnumerable<UsefulMove> GetUsefulObjectiveMoves(GameLogic game, IReadOnlyList<UsefulMove> moves) => moves;

    public virtual void SaveMyData(KTRIStorageWriter writer) => KeepMyData(new(writer));
    public virtual void LoadMyData(KTRIStorageReader reader) => KeepMyData(new(reader));

    /// <summary>For all that one line can save and load. What needs more overrides the two above.</summary>
    protected virtual void KeepMyData(KeptValues kept) { }

    /// <summary>Chooses what is left to chance, or depends on the player.</summary>
    protected virtual void DetermineDynamicGoalInfo() { }
}
