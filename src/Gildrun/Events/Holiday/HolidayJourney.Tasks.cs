using Gildrun.Core;
using static Gildrun.Events.KTRHolidayEventDealObjective;

namespace Gildrun.Events;

// Which level has which task. It is the same for all players, but for their first event, which shows each kind of task once.
sealed partial class HolidayJourney
{
    const string TutorialsActiveKey = "TutorialsAreActive";
    const string TutorialEventKey = "TutorialStartedDefinitionID";

    /// <summary>So far from each other no two tasks are alike, when one of them is a challenge.</summary>
    const int objectivesBetweenDuplicates = 3;

    const int NoEvent = -1;

    int tutorialStartedDefinitionID = NoEvent;

    /// <summary>The player is in the first event, and still meets new kinds of tasks.</summary>
    public bool tutorialsAreActive { get; private set; } = true;

    protected override bool IsPlayingChallengeLevel => currentDealObjective is KTRHolidayEventDealObjective task && task.objectiveInfo.HasFlag(HolidayEventObjectiveInfo.Challenge);

    /// <summary>The tasks of the first event are for that one alone.</summary>
    public override void Restart()
    {
        if (tutorialStartedDefinitionID != NoEvent && tutorialStartedDefinitionID != Event?.eventDefinitionId) tutorialsAreActive = false;
        base.Restart();
    }

    /// <summary>The player knows the tasks from elsewhere.</summary>
    public void EndTutorials() => tutorialsAreActive = false;

    public override void SaveMyData(KTRIStorageWriter writer, string prefix)
    {
        base.SaveMyData(writer, prefix);
        writer.SetBool(prefix + TutorialsActiveKey, tutorialsAreActive);
        writer.SetInt(prefix + TutorialEventKey, tutorialStartedDefinitionID);
    }

    public override void LoadMyData(KTRIStorageReader reader, string prefix)
    {
        base.LoadMyData(reader, prefix);
        tutorialsAreActive = reader.GetBool(prefix + TutorialsActiveKey, true);
        tutorialStartedDefinitionID = reader.GetInt(prefix + TutorialEventKey, NoEvent);
    }

    protected override KTRDealObjectiveBase CreateDealObjective() => new KTRHolidayEventDealObjective();

    protected override KTRDealObjectiveBase? GetDealObjective(int level)
    {
        if (Event is not { } active) return null;
        if (active.levels.IsChallengeLevel(level + 1)) return GetChallengeObjective(level);

        var task = tutorialsAreActive && level < tasks.tutorialDealObjectives.Count ? tasks.tutorialDealObjectives[level] : tasks.allDealObjectives[PlaceOf(level)];
        return Take(task, HolidayEventObjectiveInfo.Normal);
    }

    protected override KTRDealObjectiveBase GetEasyDealObjective()
    {
        var info = (currentDealObjective as KTRHolidayEventDealObjective)?.objectiveInfo ?? HolidayEventObjectiveInfo.Unknown;
        return Take(DrawEasyTask(), info | HolidayEventObjectiveInfo.Eased);
    }

    /// <summary>All devices choose the same one.</summary>
    KTRHolidayEventDealObjective GetChallengeObjective(int level)
    {
        var place = PlaceOf(level);
        var around = Enumerable.Range(place - objectivesBetweenDuplicates, 2 * objectivesBetweenDuplicates + 1)
            .Where(other => other != place && other >= 0 && other < tasks.allDealObjectives.Count).Select(other => tasks.allDealObjectives[other].goalId).ToArray();
        var random = new Random(place);
        var all = tasks.challengeDealObjectives;
        for (var tries = 0; tries < all.Count; tries++)
            if (all[random.Next(all.Count)] is var task && !around.Any(goal => GildrunDealObjectives.AreAlike(goal, task.goalId))) return Take(task, HolidayEventObjectiveInfo.Challenge);
        return Take(all[random.Next(all.Count)], HolidayEventObjectiveInfo.Challenge);
    }

    int PlaceOf(int level) => tasks.PlaceOf(Event!.GetEventStartTime(), level);

    KTRHolidayEventDealObjective Take(KTRHolidayEventDealObjective task, HolidayEventObjectiveInfo info)
    {
        var own = (KTRHolidayEventDealObjective)(FindReplacement(task) ?? task.Clone());
        own.objectiveInfo = info;
        return own;
    }
}
