using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>One level of an event: which deal is played, and which goal is the task there. Its fields are also what servers send.</summary>
public abstract class KTRDealObjectiveBase : KTRISaveable
{
    const string DEAL_NUMBER = "DealNumber";
    const string GOAL_ID = "GoalId";

    public int dealNumber;
    public int goalId;

    /// <summary>The player's own copy of the goal, which follows the deal. Null until it is asked for, or when there is no such goal.</summary>
    public KTRObjectiveGoal? backingGoal { get; protected set; }

    /// <summary>The same task, with a goal of its own to come.</summary>
    public KTRDealObjectiveBase Clone()
    {
        var copy = (KTRDealObjectiveBase)MemberwiseClone();
        copy.backingGoal = null;
        return copy;
    }

    public abstract bool IsSameTask(KTRDealObjectiveBase other);

    /// <summary>A task that a server gives in place of this one; null when the text is none.</summary>
    public abstract KTRDealObjectiveBase? Parse(string json);

    /// <summary>Finds the goal, and hands it the targets of this level.</summary>
    public abstract void RetrieveBackingGoal();

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(DEAL_NUMBER, dealNumber);
        writer.SetInt(GOAL_ID, goalId);
        backingGoal?.SaveMyData(writer);
    }

    /// <summary>A class with values of its own reads them first: they make the goal.</summary>
    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        dealNumber = reader.GetInt(DEAL_NUMBER, 0);
        goalId = reader.GetInt(GOAL_ID, 0);
        RetrieveBackingGoal();
        backingGoal?.LoadMyData(reader);
    }
}
