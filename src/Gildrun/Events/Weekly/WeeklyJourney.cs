/*
 * Leads the player through the levels of the manager's active week, on top of the general flow in
 * WeekJourney. ChooseNextDealObjective hands out the task prepared earlier and prepares the one
 * for the following level, so both are saved and loaded. A win goes through CountWin, to the week
 * first and then to the manager. The rest puts this event's own texts, screen names and report
 * names in place of the general ones.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Maps;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>The levels of the present week. The task of the one after next is chosen in advance.</summary>
sealed class WeeklyJourney(KTRWeeklyEventsManager manager) : WeekJourney(KTRDealBase.Type.WeeklyEvent)
{
    const string CurrentTaskKey = "KTRWeeklyEventsManager.CurrentDealObjective.";
    const string NextTaskKey = "KTRWeeklyEventsManager.NextDealObjective.";
    const string ReplaysKey = "NumReplaysCurrentObjective";

    KTRDealObjectiveBase? nextDealObjective;

    protected override KTRWeeklyEventInstance? Event => manager.activeEvent;
    protected override string popupPrefix => "ObjectiveEvent";
    protected override string videoRewardName => "object_event";
    protected override string mapName => "objective_saga_map";

    protected override MapTexts texts { get; } = new(
        PlayLevel: WEEKLY_EVENTS_PLAY_LEVEL_X, OpenWay: WEEKLY_EVENTS_PLAY_BUTTON_WATCH_AD_TO_UNLOCK, AllDone: WEEKLY_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        Locked: WEEKLY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, OpenNow: WEEKLY_EVENTS_POPUP_BLOCKER_WATCH_RV_BUTTON);

    protected override bool HasNewRewards => manager.HasNewBadge;

    public override void Restart()
    {
        // Must be empty for a new week, or ChooseNextDealObjective would hand out the task
        // prepared for the old one.
        nextDealObjective = null;
        base.Restart();
    }

    public override void OnEventGameDealt() => manager.OnWeeklyEventGameDealt();

    public void SaveMyData(KTRIStorageWriter writer)
    {
        SaveTask(writer, CurrentTaskKey);
        if (nextDealObjective is { } next) writer.SaveMyDataWithPrefix(next, NextTaskKey);
        writer.SetInt(ReplaysKey, numReplaysOfCurrentObjective);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        LoadTask(reader, CurrentTaskKey, reader.GetInt(ReplaysKey, 0));
        nextDealObjective = ReadTask(reader, NextTaskKey);
    }

    protected override void CountWin()
    {
        // The progress must rise first: OnLevelWon reads it to find the badge that was reached and
        // to write the week's record, which would otherwise lag one level behind.
        Event!.IncrementEventProgress();
        manager.OnLevelWon();
        StartBlockerTimerIfReached();
    }

    protected override DateTime GetNextUnblockTime() => manager.GetNextUnblockTime();
    protected override KTRDealObjectiveBase CreateDealObjective() => new KTRHolidayEventDealObjective();

    protected override KTRDealObjectiveBase? ChooseNextDealObjective()
    {
        // The prepared task is checked for a replacement again when its turn comes. Without one,
        // as in a new week, the base chooses.
        var chosen = nextDealObjective is { } next ? FindReplacement(next) ?? next : base.ChooseNextDealObjective();
        // Levels count from 0. With 10 levels and 8 won, level 8 is played now and level 9 is
        // prepared; with 9 won, 10 < 10 fails and nothing is left to prepare.
        nextDealObjective = levelsWon + 1 < levels ? GetDealObjective(levelsWon + 1) : null;
        return chosen;
    }

    protected override KTRDealObjectiveBase? GetDealObjective(int level)
    {
        if (Event is not { } active) return null;

        // Both must hold: where the list of first tasks ends, later levels take theirs from the
        // general list, even in the first week.
        var isNew = manager.IsTutorialActive && level < tasks.tutorialDealObjectives.Count;
        var task = isNew ? tasks.tutorialDealObjectives[level] : tasks.allDealObjectives[tasks.PlaceOf(active.GetEventStartTime(), level)];
        // The lists serve other levels and weeks too, so a level gets a clone and not the entry
        // itself.
        return FindReplacement(task) ?? task.Clone();
    }

    protected override KTRDealObjectiveBase GetEasyDealObjective()
    {
        var task = DrawEasyTask();
        return FindReplacement(task) ?? task.Clone();
    }

    protected override void OnSagaMapMade(KTREventsHubSagaMapScreenController screen, KTREventsHubSagaMapWorldSpaceController map) =>
        screen.shownEventName = "ObjectiveEventMapShown";

    protected override void OnSagaMapBackButtonClicked()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "ObjectiveEventMapClickMenu");
        base.OnSagaMapBackButtonClicked();
    }

    // A game on the table goes on; without one the player chooses another.
    protected override void GoBack()
    {
        DismissSagaMap();
        Hud.ShowPlayMenuOnEmptyTable();
    }

    protected override void ShowRewards()
    {
        manager.ShowBadgeScreen();
        UpdateRewardsBadge();
    }

    // The map stays below, with the way back to the menu.
    protected override void OnAllLevelsWon() => ShowRewards();

    // These names are older than those of all other events.
    protected override string NameOf(string window) => window switch
    {
        "ObjectiveFailed" => "EventObjectiveFailed",
        "NoMoreObjectives" => "NoAvailableObjectiveLevel",
        _ when window.StartsWith("TryAgain", StringComparison.Ordinal) => "EventObjective" + window,
        _ => base.NameOf(window),
    };

    protected override void Report(string click)
    {
        // While the next level is locked the play button opens the lock, so its click gets another
        // name and bypasses the base. Clicks other than play are reported as one on the level's
        // node.
        if (click == "ClickedEventMapPlay" && IsNextLevelBlocked) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "ClickedUnlockEventsButton");
        else base.Report(click == "ClickedEventMapPlay" ? "ObjectiveEventMapClickPlay" : "ClickedObjectiveEventCurrentLevelNode");
    }
}
