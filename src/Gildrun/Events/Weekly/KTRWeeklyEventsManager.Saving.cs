/*
 * Saves and restores the weekly event: the archives, the clock, the delay for new players, the
 * prompt flags and the present week with its levels, lock and journey. SaveWeek and LoadWeek
 * handle the present week and must agree on keys and meaning; the cloud merge calls LoadWeek too.
 * Simple values go through Keep, which serves both directions.
 */
using Gildrun.Core;

namespace Gildrun.Events;

// The keys are as old as the event.
public sealed partial class KTRWeeklyEventsManager
{
    const string DealsCompletedKey = "WeeklyEventDealsCompleted";
    const string StartedKey = "WeeklyEventStarted";
    /// <summary>
    /// Holds the end of the week in ticks. It also tells whether a saved week exists, and the cloud
    /// merge uses it to recognise the same week.
    /// </summary>
    const string RefreshKey = "WeeklyEventRefresh";
    const string TutorialEndKey = "TutorialEndDate";
    const string LevelsKey = "DealsInCurrentlyWeeklyEvent";
    const string BadgeLevelsKey = "EventBadgeLevels", DecorationLevelsKey = "EventDecorationLevels";
    const string EndingSoonPopupKey = "HasShownEndingSoonPopupForCurrentEvent";
    const string LatestTimeKey = "WeeklyEventsLatestDateTimeEver";
    const string DelayKey = "DelayStartDateForNewUsers", DelayPassedKey = "DelayStartHasPassed";
    const string BlockerDistanceKey = "saga_map_blocker_level_distance", BlockerStateKey = "BlockerTimerState", BlockerTimeKey = "BlockerUnblockTime";

    // The map has a place for each, and a server may name any number.
    const int MostLevels = 1000;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        // Without an active week nothing is written, not even the archives.
        if (!IsFeatureEnabled() || activeEvent is not { } active) return;

        SaveWeek(writer, active);
        archives.SaveMyData(writer);
        // Zero stands for no date; loading accepts only values above it.
        writer.SetLong(TutorialEndKey, tutorialEndDate?.Ticks ?? 0);
        Keep(new(writer));
        writer.SetDateTime(LatestTimeKey, clock.latestDateTimeEver);
        writer.SetDateTime(DelayKey, delayedStartDate);
        // Stores whether the delay holds at this moment, not the field, which may lag behind.
        writer.SetBool(DelayPassedKey, !ShouldWeeklyEventsBeDelayed());
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // The archives are loaded before the feature is checked, so the history is in memory even
        // while the event is off.
        archives.LoadMyData(reader);
        if (!IsFeatureEnabled()) return;

        // The clock comes before the week, which measures its remaining time against it. Without a
        // saved time it starts from now.
        clock.Load(reader.GetDateTime(LatestTimeKey, KTRDateTime.Now));
        if (reader.GetLong(TutorialEndKey, 0) is > 0 and var end) tutorialEndDate = new(end);
        if (reader.HasKey(RefreshKey)) LoadWeek(reader);
        Keep(new(reader));
        delayedStartDate = reader.GetDateTime(DelayKey, KTRGameManagerBase.instance.freshInstallDateTime);
        delayedStartHasPassed = reader.GetBool(DelayPassedKey, false);
    }

    /// <summary>
    /// One list of keys for reading and writing: a value added here is both saved and loaded. The
    /// two paces fall back to -1 if there is none.
    /// </summary>
    void Keep(KeptValues kept)
    {
        paceOfPrevEvent = kept.Keep("PaceOfPrevWeeklyEvent", paceOfPrevEvent, -1);
        paceOfTwicePrevEvent = kept.Keep("PaceOfTwicePrevWeeklyEvent", paceOfTwicePrevEvent, -1);
        // These two keys say shown, but hold whether it is still to come.
        shouldShowNewEventPopupForCurrEvent = kept.Keep("HasShownNewEventPopupForCurrWeeklyEvent", shouldShowNewEventPopupForCurrEvent);
        shouldShowEndEventPopupForCurrEvent = kept.Keep("HasShownEndEventPopupForCurrWeeklyEvent", shouldShowEndEventPopupForCurrEvent);
        endingSoonPopupHighPriority = kept.Keep("EndingSoonPopupHighPriority", endingSoonPopupHighPriority);
    }

    void SaveWeek(KTRIStorageWriter writer, KTRWeeklyEventInstance active)
    {
        var blocker = active.levels.blockerDefinition;
        writer.SetInt(DealsCompletedKey, active.GetEventProgress());
        writer.SetBool(StartedKey, active.HasEventBeenAttempted());
        writer.SetLong(RefreshKey, active.GetEventEndTime().Ticks);
        writer.SetInt(LevelsKey, active.GetNumberOfLevelsInEvent());
        // The layout of the levels is saved with the week, so a week under way keeps it when the
        // usual levels change.
        writer.SetString(BadgeLevelsKey, KTRUtil.JoinWithCommas(active.levels.badgeLevels));
        writer.SetString(DecorationLevelsKey, KTRUtil.JoinWithCommas(active.levels.decorationLevels));
        writer.SetBool(EndingSoonPopupKey, active.hasSeenEventEndingSoonPopup);
        writer.SetInt(BlockerDistanceKey, blocker.blockerLevelsDistance);
        writer.SetInt(BlockerStateKey, (int)blocker.blockerTimerState);
        writer.SetDateTime(BlockerTimeKey, blocker.blockerUnblockTime);
        journey.SaveMyData(writer);
    }

    void LoadWeek(KTRIStorageReader reader)
    {
        // Long ago weeks began on other days.
        var refresh = new DateTime(Math.Clamp(reader.GetLong(RefreshKey, 0), week.Ticks, DateTime.MaxValue.Ticks));
        // DayOfWeek counts from Sunday as 0, so this goes back to Sunday and takes off the hours:
        // Wednesday at 5:00 loses 3 days and 5 hours and becomes Sunday at 0:00. The lower bound
        // of the clamp leaves room for that, as a date near zero would throw. MakeWeek takes the
        // end of a week, which is what the key holds.
        activeEvent = MakeWeek(refresh.AddDays(-(int)refresh.DayOfWeek).AddHours(-refresh.Hour));
        // The usual levels serve as defaults, and each saved value that exists replaces its part
        // of them.
        var levels = MakeUsualLevels();
        // A saved 0 becomes 1 and 5000 becomes 1000, so the map has at least one level and never
        // more than it has places for.
        levels.numberOfNodes = Math.Clamp(reader.GetInt(LevelsKey, levels.numberOfNodes), 1, MostLevels);
        levels.badgeLevels = EventLevels.Parse(reader.GetString(BadgeLevelsKey, KTRUtil.JoinWithCommas(levels.badgeLevels))!);
        levels.decorationLevels = EventLevels.Parse(reader.GetString(DecorationLevelsKey, KTRUtil.JoinWithCommas(levels.decorationLevels))!);
        var blocker = levels.blockerDefinition;
        blocker.blockerLevelsDistance = reader.GetInt(BlockerDistanceKey, blocker.blockerLevelsDistance);
        blocker.blockerTimerState = (Maps.KTRSagaMapBlockerDefinition.BlockerState)reader.GetInt(BlockerStateKey, 0);
        blocker.blockerUnblockTime = reader.GetDateTime(BlockerTimeKey, default);
        // The levels are complete before the week receives them, and progress is set after that.
        activeEvent.HandleEventStarted(levels);
        activeEvent.SetEventProgress(reader.GetInt(DealsCompletedKey, 0));
        // The badge isn't saved with the week but worked out from progress and badge levels, so
        // these must be in place by now.
        activeEvent.rewardsStatus.badgeStep = levels.GetBadgeStatusForLevel(activeEvent.GetEventProgress());
        if (reader.GetBool(StartedKey, false)) activeEvent.MarkEventAttempted();
        if (reader.GetBool(EndingSoonPopupKey, false)) activeEvent.MarkEventEndingSoonPopupSeen();
        // The journey reads its part last, when activeEvent is already the loaded week.
        journey.LoadMyData(reader);
    }
}
