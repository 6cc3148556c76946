using System.Globalization;

namespace Gildrun.Events;

/// <summary>
/// All tasks of the weekly event. They are read from files that tests/Solver writes, with a line for each: the number of the deal,
/// that of the goal, and its one or two targets.
/// </summary>
sealed class KTRHolidayEventsObjectives
{
    /// <summary>So many belong to a week.</summary>
    public const int maxObjectivesPerWeek = 50;

    /// <summary>For the player's first event.</summary>
    public IReadOnlyList<KTRHolidayEventDealObjective> tutorialDealObjectives => field ??= Read("first");

    /// <summary>Week after week, harder from level to level in each.</summary>
    public IReadOnlyList<KTRHolidayEventDealObjective> allDealObjectives => field ??= Read("levels");
    public IReadOnlyList<KTRHolidayEventDealObjective> easyDealObjectives => field ??= Read("easy");
    public IReadOnlyList<KTRHolidayEventDealObjective> challengeDealObjectives => field ??= Read("challenges");

    /// <summary>In the list of all tasks, where each week of the year has a block of its own.</summary>
    /// <param name="start">The first day of the week: a later one may lie in the next year.</param>
    public int PlaceOf(DateTime start, int level)
    {
        var week = (start.Year - KTRHolidayEventsManager.FirstYear) * KTRHolidayEventsManager.NUM_WEEKS_IN_YEAR + KTRHolidayEventsManager.GetWeekIndexForDate(start) - 1;
        return (Math.Abs(week * maxObjectivesPerWeek) + level) % allDealObjectives.Count;
    }

    static KTRHolidayEventDealObjective[] Read(string list) =>
    [
        .. from line in (Resources.Load<string>($"Data/Tasks/{list}.txt") ?? throw new FileNotFoundException($"There are no tasks \"{list}\"")).Split('\n')
           where line.Length > 0
           let numbers = Array.ConvertAll(line.Split(' '), static number => int.Parse(number, CultureInfo.InvariantCulture))
           select new KTRHolidayEventDealObjective
           {
               dealNumber = numbers[0], goalId = numbers[1],
               statValue = numbers.Length > 2 ? numbers[2] : KTRDealObjective.NoValue,
               statSecondaryValue = numbers.Length > 3 ? numbers[3] : KTRDealObjective.NoValue,
           },
    ];
}
