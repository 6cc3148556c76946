using Gildrun.Core;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Events;

public abstract partial class Journey
{
    /// <summary>So often a deal comes again before an easier one takes its place.</summary>
    const int REPLAYS_REQUIRED_FOR_EASING = 1;

    /// <summary>Of the deal on the table, or of the next one.</summary>
    public KTRDealObjectiveBase? currentDealObjective { get; private set; }

    public int numReplaysOfCurrentObjective { get; private set; }

    /// <summary>What has to be reached for it.</summary>
    public KTRObjectiveGoal? Goal => currentDealObjective?.backingGoal;

    public bool WillNextDealEase() => numReplaysOfCurrentObjective >= REPLAYS_REQUIRED_FOR_EASING;

    /// <summary>Forgets all tasks, for a new event.</summary>
    public virtual void Restart()
    {
        currentDealObjective = null;
        AssignNextDealObjective();
    }

    /// <summary>Chooses the task of the next deal. One that was not done yet begins anew.</summary>
    public void AssignNextDealObjective()
    {
        if (Goal is { currentGoalState: not GoalState.Awarded }) TakeTask(FindReplacement(currentDealObjective!) ?? currentDealObjective);
        else
        {
            TakeTask(ChooseNextDealObjective());
            numReplaysOfCurrentObjective = 0;
        }
        Goal?.currentGoalState = GoalState.InProgress;
        Goal?.ResetProgress();
    }

    /// <summary>Deals the present cards from the start. A level that is won can still be played for the cards' sake.</summary>
    public void DealAgain()
    {
        if (IsTaskOpen) Logic.DealLevel(this);
        else Logic.DealSameCardsWithoutEvent();
    }

    /// <summary>After a failure the same deal comes once more, then an easier one.</summary>
    public void ReplayOrEaseDealObjective()
    {
        if (IsTaskOpen) CountFailure();
        DealAgain();
    }

    public void SaveTask(KTRIStorageWriter writer, string prefix)
    {
        if (currentDealObjective is { } task) writer.SaveMyDataWithPrefix(task, prefix);
    }

    /// <summary>A task whose goal is not known any more is chosen anew.</summary>
    public void LoadTask(KTRIStorageReader reader, string prefix, int replays)
    {
        currentDealObjective = ReadTask(reader, prefix);
        numReplaysOfCurrentObjective = replays;
    }

    /// <inheritdoc cref="LoadTask"/>
    protected KTRDealObjectiveBase? ReadTask(KTRIStorageReader reader, string prefix)
    {
        var task = CreateDealObjective();
        reader.LoadMyDataWithPrefix(task, prefix);
        return task.backingGoal is null ? null : task;
    }

    protected virtual KTRDealObjectiveBase? ChooseNextDealObjective() => GetDealObjective(levelsWon);

    protected abstract KTRDealObjectiveBase CreateDealObjective();

    /// <summary>The task of a level, counted from 0.</summary>
    protected abstract KTRDealObjectiveBase? GetDealObjective(int level);

    /// <summary>One that nearly everybody can do, in place of the present one.</summary>
    protected abstract KTRDealObjectiveBase? GetEasyDealObjective();

    /// <summary>Under which servers give other tasks, each with the number of the deal that they replace.</summary>
    protected virtual string replacementKey => "replaceObjectiveDealJSON";

    /// <summary>What servers give in place of a task; null when they don't.</summary>
    protected KTRDealObjectiveBase? FindReplacement(KTRDealObjectiveBase task)
    {
        var parameters = Ads.KTRAdManager.instance;
        if (parameters.GetAdParamString($"{replacementKey}_{task.dealNumber}", "") is { Length: > 0 } json)
            return task.Parse(json) is { } parsed && !parsed.IsSameTask(task) ? parsed : null;

        var number = parameters.GetAdParamInt($"replaceObjectiveDealNumber_{task.dealNumber}", -1);
        if (number < 0 || number == task.dealNumber) return null;

        var other = task.Clone();
        other.dealNumber = number;
        return other;
    }

    bool IsTaskOpen => IsOpen && Goal is { currentGoalState: not GoalState.Awarded };

    void CountFailure()
    {
        if (!WillNextDealEase())
        {
            numReplaysOfCurrentObjective++;
            return;
        }
        TakeTask(GetEasyDealObjective());
        numReplaysOfCurrentObjective = 0;
    }

    void TakeTask(KTRDealObjectiveBase? task)
    {
        currentDealObjective = task;
        task?.RetrieveBackingGoal();
    }
}
