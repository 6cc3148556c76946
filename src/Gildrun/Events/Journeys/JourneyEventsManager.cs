using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>
/// An event with levels: a way from one to the next, each a deal with a task, with badges along it. The journey knows the levels; this
/// lets its occurrences begin and end, asks the player, and keeps what was earned. An event derives its manager from this, and says
/// which journey it is, when it comes, and what it tells.
/// </summary>
public abstract partial class JourneyEventsManager<TManager>
    : KTREventManagerBase<TManager, KTRHolidayEventInstance, KTRHolidayEventDefinition, KTRHolidayEventArchive>, IPlayedEvent, IJourneyOwner
    where TManager : JourneyEventsManager<TManager>
{
    public abstract string popupPrefix { get; }

    private protected abstract HubJourney journey { get; }

    protected KTRHolidayEventArchiveCollection Archives => (KTRHolidayEventArchiveCollection)eventArchiveCollection;
    protected static FirebaseRemoteConfig RemoteValues => KTRGameManagerBase.instance.firebaseRemoteConfig;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        CheckEventsStatus();
        TakeBackLevel();
        if (IsPlayingEventDeal()) journey.ResumeTask();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        journey.DoUpdate(timeVals);
    }

    public override bool IsEventDeal(KTRDealBase? deal) => Journey.Of(deal) == journey;

    /// <summary>Levels won in all occurrences.</summary>
    public int GetNumDealsCompleted() => (activeEvent?.GetEventProgress() ?? 0) + Archives.GetNumDealsCompleted();

    protected override KTRHolidayEventInstance CreateEventInstance(KTRHolidayEventDefinition definition) => new(definition);
    protected override KTRHolidayEventInstance CreateEventInstance(Func<int, KTRHolidayEventDefinition?> findDefinition) => new(findDefinition);
    protected override KTRHolidayEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void CompleteRestoredEvent(KTRHolidayEventInstance restored)
    {
        restored.SetEventProgress(restored.GetNumberOfLevelsInEvent());
        restored.rewardsStatus.badgeStep = restored.levels.badgeLevels.Count;
    }
}
