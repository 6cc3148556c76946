using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>
/// The event of the week: a way of levels, each a deal with a task, with badges and landmarks along it. Its journey knows the levels;
/// this lets the weeks begin and end, asks the player, and keeps what was earned.
/// </summary>
public sealed partial class KTRHolidayEventsManager
    : KTREventManagerBase<KTRHolidayEventsManager, KTRHolidayEventInstance, KTRHolidayEventDefinition, KTRHolidayEventArchive>, IPlayedEvent
{
    public const string PopupPrefix = "HolidayEvent";
    public const int NUM_WEEKS_IN_YEAR = 53;
    public const int FirstYear = 2022;

    readonly HolidayJourney journey;

    public KTRHolidayEventsManager() => journey = new(this);

    public override string EVENTS_TYPE_PREFIX => "HolidayEvents";
    protected override string MULTI_RESTORE_KEY => "holiday";
    protected override DateTime dateFeatureIntroduced { get; } = new(FirstYear, 1, 1);

    KTRHolidayEventArchiveCollection Archives => (KTRHolidayEventArchiveCollection)eventArchiveCollection;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        CheckEventsStatus();
        activeEvent?.levels.DisableChallengeLevelsIfUnwanted(KTRGameManagerBase.instance.firebaseRemoteConfig);
        KTRGoalStatWinHolidayEventGame.CurrentWeek = () => activeEvent is { } active && !active.IsEventCompleted() ? GetWeekIndexForDate(clock.latestDateTimeEver) : null;
        if (IsPlayingEventDeal()) journey.ResumeTask();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        journey.DoUpdate(timeVals);
    }

    public override bool IsEventDeal(KTRDealBase? deal) => deal is { type: KTRDealBase.Type.HolidayEvent };

    /// <summary>Levels won in all weeks.</summary>
    public int GetNumDealsCompleted() => (activeEvent?.GetEventProgress() ?? 0) + Archives.GetNumDealsCompleted();

    /// <summary>Weeks with a badge.</summary>
    public int GetNumRewardsEarned() => (activeEvent?.rewardsStatus.IsRewardEarned() == true ? 1 : 0) + Archives.GetNumRewardsEarned();

    protected override void OnCreated()
    {
        eventDefinitionCollection = GildrunHolidayEvents.All;
        base.OnCreated();
    }

    protected override KTRHolidayEventInstance CreateEventInstance(KTRHolidayEventDefinition definition) => new(definition);
    protected override KTRHolidayEventInstance CreateEventInstance(Func<int, KTRHolidayEventDefinition?> findDefinition) => new(findDefinition);
    protected override KTRHolidayEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void CompleteRestoredEvent(KTRHolidayEventInstance restored)
    {
        restored.SetEventProgress(restored.GetNumberOfLevelsInEvent());
        restored.rewardsStatus.badgeStep = restored.levels.badgeLevels.Count;
    }
}
