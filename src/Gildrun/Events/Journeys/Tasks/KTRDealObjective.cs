/*
 * Holds the targets of one level and makes a playable goal from them. They can come from a save
 * through LoadMyData or from a server's text through Parse, which answers with a new object and
 * leaves this one as it was. RetrieveBackingGoal makes a runtime instance of the template for
 * goalId and hands the targets to the statistics that count for progress.
 */
using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A level whose goal takes up to two numbers and a text from here.</summary>
public class KTRDealObjective : KTRDealObjectiveBase
{
    /// <summary>The goal keeps its own target.</summary>
    public const int NoValue = -1;

    public int statValue = NoValue;
    public int statSecondaryValue = NoValue;
    public string statStringValue = "";

    /// <summary>So servers name the cards with tokens, which also tell how many there are.</summary>
    public string? tokenCardsValue;

    /// <summary>
    /// The token cards need no comparison of their own, since Parse has already turned them into
    /// statValue and statStringValue.
    /// </summary>
    public override bool IsSameTask(KTRDealObjectiveBase other) => other is KTRDealObjective task
        && (goalId, dealNumber, statValue, statSecondaryValue, statStringValue)
        == (task.goalId, task.dealNumber, task.statValue, task.statSecondaryValue, task.statStringValue);

    public override KTRDealObjectiveBase? Parse(string json)
    {
        try
        {
            if (RecordText.Read<KTRDealObjective>(json) is { } read)
            {
                // A clone keeps the runtime type and whatever isn't overwritten below, and starts
                // without a goal.
                var task = (KTRDealObjective)Clone();
                (task.dealNumber, task.goalId) = (read.dealNumber, read.goalId);
                (task.statValue, task.statSecondaryValue, task.statStringValue) = (read.statValue, read.statSecondaryValue, read.statStringValue ?? "");
                // The list of cards wins over both fields: three names with commas between them
                // make statValue 3.
                if (read.tokenCardsValue is { } cards) (task.statValue, task.statStringValue) = (cards.Split(',').Length, cards);
                if (GildrunDealObjectives.Find(task.goalId) is not null) return task;
            }
        }
        catch (JsonException)
        {
            // The same as an unknown goal.
        }
        KTRLogger.LogError("Attempted to parse invalid deal objective from adparams");
        return null;
    }

    public override void RetrieveBackingGoal()
    {
        // Made only once, so a second call keeps the progress; for an unknown number the goal
        // stays null.
        if (backingGoal is not null || GildrunDealObjectives.Find(goalId) is not { } template) return;

        backingGoal = (KTRObjectiveGoal)template.CreateRuntimeInstance();
        if (statValue == NoValue) return;

        foreach (var stat in backingGoal.stats.Where(static stat => stat.ShouldUseForGoalProgress()))
            stat.ImportStatValueFromDealObjective(stat.usesSecondaryStatValue ? statSecondaryValue : statValue, statSecondaryValue, statStringValue);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        base.SaveMyData(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        base.LoadMyData(reader);
    }

    /// <summary>
    /// Saving and loading share these lines, so names and defaults can't drift apart.
    /// </summary>
    void Keep(KeptValues kept)
    {
        statValue = kept.Keep("StatValue", statValue, NoValue);
        statSecondaryValue = kept.Keep("StatSecondaryValue", statSecondaryValue, NoValue);
        statStringValue = kept.Keep("StatSolution", statStringValue);
    }

    public override string ToString() =>
        $"Goal ID: {goalId}, Deal #{dealNumber}{(statValue == NoValue ? "" : $", X: {statValue}")}{(statSecondaryValue == NoValue ? "" : $", Y: {statSecondaryValue}")}";
}
