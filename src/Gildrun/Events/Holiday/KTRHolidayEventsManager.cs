/*
 * Runs the weekly event by giving the shared journey manager its settings, prompt texts and
 * definitions, and one HolidayJourney as its journey. OnCreated sets the definitions before the
 * base set-up runs. DoFirstUpdate brings over data of the weekly events, then adjusts the levels
 * of the active event and connects the goal that asks for the current week.
 */
using Gildrun.Progression;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>The event of the week, with landmarks, challenges, and tasks that show a new player one kind after another.</summary>
public sealed partial class KTRHolidayEventsManager : JourneyEventsManager<KTRHolidayEventsManager>
{
    /// <summary>
    /// Weeks that a year takes up in KTRHolidayEventsObjectives.PlaceOf: week index 1 of 2023 gives
    /// 1 * 53 + 1 - 1 = 53, so its tasks start at 53 * 50 = 2650, before the wrap at the list's
    /// end. Another number would shift the tasks of years after FirstYear.
    /// </summary>
    public const int NUM_WEEKS_IN_YEAR = 53;
    public const int FirstYear = 2022;

    readonly HolidayJourney holidayJourney;

    public KTRHolidayEventsManager() => holidayJourney = new(this);

    public override string EVENTS_TYPE_PREFIX => "HolidayEvents";
    public override string popupPrefix => "HolidayEvent";
    protected override string reportName => "holiday";
    protected override string dealsReportName => "holiday_event";
    protected override string MULTI_RESTORE_KEY => "holiday";
    protected override DateTime dateFeatureIntroduced { get; } = new(FirstYear, 1, 1);

    protected override int blockerDurationHours => ReadHours("sagamap_blocker_duration_hours", 12);
    protected override int endingSoonPopupHoursLeft => ReadHours("ending_soon_popup_timer", 24);

    protected override JourneyPromptTexts promptTexts { get; } = new(
        HOLIDAY_EVENTS_BEGIN_PROMPT_HEADER, HOLIDAY_EVENTS_BEGIN_POMPT_BODY, HOLIDAY_EVENTS_ENDING_SOON_PROMPT_HEADER, HOLIDAY_EVENTS_ENDING_SOON_PROMPT_BODY,
        HOLIDAY_EVENTS_ENDED_PROMPT_HEADER, HOLIDAY_EVENTS_ENDED_PROMPT_BODY, HOLIDAY_EVENTS_NOT_NOW_BUTTON);

    private protected override HubJourney journey => holidayJourney;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        MigrateDataFromWeeklyEvents();
        activeEvent?.levels.DisableChallengeLevelsIfUnwanted(RemoteValues);
        // Worked out at each call, so it follows the active event: null while there is none, once
        // it is completed, or while event popups are suppressed.
        KTRGoalStatWinHolidayEventGame.CurrentWeek = () => HasGoal() ? GetWeekIndexForDate(clock.latestDateTimeEver) : null;
    }

    protected override void OnCreated()
    {
        eventDefinitionCollection = GildrunHolidayEvents.All;
        base.OnCreated();
    }

    // Of a whole week, only who has begun wants to hear.
    protected override bool CanShowEventEndingSoonPrompt() => activeEvent?.HasEventBeenAttempted() == true && base.CanShowEventEndingSoonPrompt();

    protected override EventLevels MakeLevelsOfNextEvent() => EventLevels.ForNextEvent(RemoteValues, KTRHolidayEventsObjectives.maxObjectivesPerWeek, static () => new());

    protected override void DescribeDeal(IDictionary<string, object> columns)
    {
        base.DescribeDeal(columns);
        // TryAdd keeps a value that the base has already put under this name.
        columns.TryAdd("parameter_is_objective_event_tutorial_deal", holidayJourney.tutorialsAreActive);
    }

    // Nobody is sent to an event that has not shown itself yet, or that the player has switched off.
    bool HasGoal() => activeEvent is { } active && !active.IsEventCompleted() && !KTREventsHubManager.instance.ShouldSuppressAllEventPopups();

    /// <summary>
    /// Never below one hour: a remote 0 or -5 gives 1, while 30 stays 30.
    /// </summary>
    static int ReadHours(string key, int usual) => Math.Max(1, RemoteValues.GetRemoteConfigValueInt(key, usual));
}
