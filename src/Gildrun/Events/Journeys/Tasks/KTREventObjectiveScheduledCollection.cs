/*
 * Finds the task for a year, week and level in lists nested three deep. Each position wraps around
 * with a modulo: a year does so silently, while a week or level past the end is logged as an error
 * and still answered. An empty list on the way is logged and gives null. The random lookup only
 * picks year and week, then takes the same path.
 */
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>Tasks by year, week and level, so that all players get the same ones. It begins anew after its last year.</summary>
public sealed class KTREventObjectiveScheduledCollection<TObjective>(IReadOnlyList<IReadOnlyList<IReadOnlyList<TObjective>>> scheduledObjectives)
    where TObjective : KTRDealObjectiveBase
{
    public int GetYearsScheduledCount() => scheduledObjectives.Count;

    /// <summary>All positions count from 0. Null for a negative one, or where nothing is scheduled.</summary>
    public TObjective? GetObjectiveAtScheduledIndex(int year, int week, int objective)
    {
        if (year < 0 || week < 0 || objective < 0 || Years is not { Count: > 0 } years) return null;

        // With 3 years scheduled, year 4 becomes 4 % 3 = 1, the second one.
        year %= years.Count;
        if (years[year] is not { Count: > 0 } weeks)
        {
            KTRLogger.LogErrorFormat("No weeks scheduled in year: {0}", year);
            return null;
        }
        if (week >= weeks.Count) KTRLogger.LogError("Attempting to access week out of range. Wrapping around to start of the year");
        week %= weeks.Count;
        if (weeks[week] is not { Count: > 0 } objectives)
        {
            KTRLogger.LogErrorFormat("No objectives scheduled in week: {0}", week);
            return null;
        }
        if (objective >= objectives.Count) KTRLogger.LogError("Attempting to access objective out of range. Wrapping around to start of the week");
        return objectives[objective % objectives.Count];
    }

    /// <summary>That of any week.</summary>
    public TObjective? GetObjectiveAtRandomIndex(int objective)
    {
        if (Years is not { Count: > 0 } years) return null;

        var year = Dice.Next(0, years.Count);
        // An empty year still gets a range of one; week 0 then ends in the check for missing
        // weeks, which logs it and returns null.
        return GetObjectiveAtScheduledIndex(year, Dice.Next(0, Math.Max(1, years[year].Count)), objective);
    }

    public IEnumerable<TObjective> GetObjectives() => scheduledObjectives.SelectMany(static year => year).SelectMany(static week => week);
    /// <summary>
    /// Compares by content through IsSameTask, so a task read from a save is found although it is
    /// another object.
    /// </summary>
    public bool Contains(KTRDealObjectiveBase objective) => GetObjectives().Any(objective.IsSameTask);

    IReadOnlyList<IReadOnlyList<IReadOnlyList<TObjective>>> Years
    {
        get
        {
            if (scheduledObjectives.Count == 0) KTRLogger.LogError("No years scheduled");
            return scheduledObjectives;
        }
    }
}
