/*
 * Sets the frame that travel events share: a refresh on Tuesday, a length of three days, the
 * prompt texts and a way to the events hub once a journey is over. Both overloads of
 * CreateEventInstance pass their result through WithUsualLevels, so an instance has its levels
 * before a caller gets it. A subclass that wants other levels overrides MakeUsualLevels and leaves
 * the creation alone.
 */
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>A journey of three days in each week, with music of its own.</summary>
public abstract partial class TravelEventsManager<TManager> : JourneyEventsManager<TManager> where TManager : TravelEventsManager<TManager>
{
    protected const int eventDurationInDays = 3;

    public override string popupPrefix => "TravelEvent";

    protected override DayOfWeek eventRefreshDayOfWeek => DayOfWeek.Tuesday;
    protected override TimeSpan eventDuration => TimeSpan.FromDays(eventDurationInDays);

    protected override JourneyPromptTexts promptTexts { get; } = new(
        TRAVEL_EVENTS_BEGIN_PROMPT_HEADER, TRAVEL_EVENTS_BEGIN_PROMPT_BODY, TRAVEL_EVENTS_ENDING_SOON_PROMPT_HEADER, TRAVEL_EVENTS_ENDING_SOON_PROMPT_BODY,
        TRAVEL_EVENTS_ENDED_PROMPT_HEADER, TRAVEL_EVENTS_ENDED_PROMPT_BODY, TRAVEL_EVENTS_NOT_NOW_BUTTON);

    /// <summary>The next journey is days away, but there are other events.</summary>
    protected override PromptButton GoOnAfterEnd(string prompt) => new(GENERAL_TRY_NOW, "TryNow", static () => KTREventsHubManager.instance.ShowEventsHub());

    /// <summary>
    /// The base fills the columns first and the two about the objective are then overwritten; in
    /// the other order its values could replace the "Null" text.
    /// </summary>
    protected override void DescribeDeal(IDictionary<string, object> columns)
    {
        base.DescribeDeal(columns);
        columns["parameter_deal_objective_type"] = columns["parameter_deal_objective_details"] = "Null";
    }

    protected override KTRHolidayEventInstance CreateEventInstance(KTRHolidayEventDefinition definition) => WithUsualLevels(base.CreateEventInstance(definition));

    protected override KTRHolidayEventInstance CreateEventInstance(Func<int, KTRHolidayEventDefinition?> findDefinition) =>
        WithUsualLevels(base.CreateEventInstance(findDefinition));

    /// <summary>
    /// Starts the instance it is given and returns that same object, so it can wrap either base
    /// call.
    /// </summary>
    KTRHolidayEventInstance WithUsualLevels(KTRHolidayEventInstance instance)
    {
        instance.HandleEventStarted(MakeUsualLevels());
        return instance;
    }

    /// <summary>Each journey has its own, which remember how far the lock is.</summary>
    protected virtual EventLevels MakeUsualLevels() => new TravelLevels();
}
