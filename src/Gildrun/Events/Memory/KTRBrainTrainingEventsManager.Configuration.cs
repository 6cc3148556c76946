/*
 * Reads the weekday, the length and the point requirements of the event from Firebase Remote
 * Config, and checks their ranges. UpdateDataWithFirebaseRemoteConfigValues sets the two fields
 * behind eventRefreshDayOfWeek and eventDuration, while ReadTiers fills tiersFromAfar on its own.
 * A number out of range is logged and takes its whole group with it: the schedule returns to its
 * defaults, and the list of tiers becomes empty.
 */
using Gildrun.Core;

namespace Gildrun.Events;

// When the event comes, and what its badges take, may be changed from afar.
public abstract partial class KTRBrainTrainingEventsManager
{
    public const int MEMORY_DEFAULT_DEFINITION_ID = 1;

    const string CONFIG_BRAIN_TRAINING_START_DAY_KEY = "brain_training_event_start_day_of_week";
    const string CONFIG_BRAIN_TRAINING_DURATION_KEY = "brain_training_event_duration";
    /// <summary>
    /// The tier's number replaces {0}, so the first badge asks for
    /// "brain_training_card_point_tier_1_requirement_memory".
    /// </summary>
    const string CONFIG_BRAIN_TRAINING_CARD_GAME_POINT_REQUIREMENT_FORMAT = "brain_training_card_point_tier_{0}_requirement_memory";
    const string CONFIG_BRAIN_TRAINING_MINI_GAME_POINT_REQUIREMENT_FORMAT = "brain_training_mini_game_point_tier_{0}_requirement_memory";
    const int MAX_POINT_THRESHOLD = 999;

    const DayOfWeek defaultStartDay = DayOfWeek.Tuesday;
    const int defaultDays = 3;

    DayOfWeek firebaseEventStartDayOfWeek = defaultStartDay;
    int firebaseEventDurationInDays = defaultDays;
    /// <summary>
    /// Empty when no numbers from afar count. An event that is given an empty list uses those of
    /// its definition.
    /// </summary>
    KTRBrainTrainingEventTierPointsConfig[] tiersFromAfar = [];

    protected override DayOfWeek eventRefreshDayOfWeek => firebaseEventStartDayOfWeek;
    protected override TimeSpan eventDuration => TimeSpan.FromDays(firebaseEventDurationInDays);

    /// <summary>If one of both is wrong, neither counts.</summary>
    protected override void UpdateDataWithFirebaseRemoteConfigValues()
    {
        var configuration = Game.firebaseRemoteConfig;
        var day = configuration.GetRemoteConfigValueInt(CONFIG_BRAIN_TRAINING_START_DAY_KEY, (int)defaultStartDay);
        var days = configuration.GetRemoteConfigValueInt(CONFIG_BRAIN_TRAINING_DURATION_KEY, defaultDays);
        (firebaseEventStartDayOfWeek, firebaseEventDurationInDays) = (defaultStartDay, defaultDays);
        // DayOfWeek runs from Sunday as 0 to Saturday as 6. Day 5 with 9 days passes here but
        // fails below, which leaves Tuesday and 3 days.
        if (day is < 0 or > 6)
            KTRLogger.LogErrorFormatAsException("Day of week number fetched from Firebase is invalid. Expected: 0-6 Actual:{0}! Returning to default value", day);
        else if (days is < 1 or > 7)
            KTRLogger.LogErrorFormatAsException("Event Duration number fetched from firebase is invalid. Expected: 1-7 Actual: {0}! Returning to default value", days);
        else (firebaseEventStartDayOfWeek, firebaseEventDurationInDays) = ((DayOfWeek)day, days);
    }

    /// <summary>For the occurrences that begin from now on. If one number is wrong, none counts.</summary>
    void ReadTiers()
    {
        // The definition sets the order and the badge of each entry; only the points are asked
        // for, with the usual number as the default.
        tiersFromAfar = [.. GetEventDefinitionByIdTyped(MEMORY_DEFAULT_DEFINITION_ID)!.brainTrainingTiers.Select(static usual => new KTRBrainTrainingEventTierPointsConfig(
            usual.badgeTierLevel,
            Read(CONFIG_BRAIN_TRAINING_CARD_GAME_POINT_REQUIREMENT_FORMAT, usual.badgeTierLevel, usual.cardGamePointsRequired),
            Read(CONFIG_BRAIN_TRAINING_MINI_GAME_POINT_REQUIREMENT_FORMAT, usual.badgeTierLevel, usual.miniGamePointsRequired)))];
        // Zero must not pass: FindFault refuses it when a saved event is loaded, and the event
        // would then lose its own list.
        var wrong = Array.Find(tiersFromAfar, static tier => tier.cardGamePointsRequired is < 1 or > MAX_POINT_THRESHOLD || tier.miniGamePointsRequired is < 1 or > MAX_POINT_THRESHOLD);
        if (wrong is null) return;

        KTRLogger.LogErrorFormatAsException("The points that the badge {0} takes are out of range", wrong.badgeTierLevel);
        // Drops the good tiers too, so that numbers from afar are never mixed with a wrong one.
        tiersFromAfar = [];

        static int Read(string key, KTRBrainTrainingEventBadgeTier tier, int usual) =>
            Game.firebaseRemoteConfig.GetRemoteConfigValueInt(string.Format(key, (int)tier), usual);
    }
}
