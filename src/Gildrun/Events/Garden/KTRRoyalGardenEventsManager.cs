/*
 * Fits the weekly garden event into the general board event machinery. The overrides give the base
 * class the event's keys, its weekday and the objects it needs for instances and archives, while
 * OnCreated supplies the definitions of the weeks.
 */
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>
/// Each week brings three gardens. Won deals fill watering cans, with which the player finds the flowers that hide in the ground.
/// </summary>
public sealed partial class KTRRoyalGardenEventsManager
    : BoardEventManager<KTRRoyalGardenEventsManager, KTRRoyalGardenEventInstance, KTRRoyalGardenEventDefinition, KTRRoyalGardenEventArchive>, IPlayedEvent
{
    public override string EVENTS_TYPE_PREFIX => "RoyalGardensEvents";
    protected override string MULTI_RESTORE_KEY => "royalGarden";
    protected override DateTime dateFeatureIntroduced { get; } = new(2025, 5, 22);

    // Other events begin on Sundays.
    protected override DayOfWeek eventRefreshDayOfWeek => DayOfWeek.Wednesday;

    /// <summary>
    /// The cast relies on CreateEventArchives making this type; change both together.
    /// </summary>
    KTRRoyalGardenEventArchiveCollection Archives => (KTRRoyalGardenEventArchiveCollection)eventArchiveCollection;

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <summary>
    /// The index counts from 0 and so equals the gardens finished this week: 5 in the archives and
    /// the third garden open give 5 + 2 = 7. Without an event the archives alone count.
    /// </summary>
    public int GetNumGardensCompleted() => Archives.GetNumGardensCompleted() + (activeEvent?.currentTierIndex ?? 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        eventDefinitionCollection = GildrunGardenWeeks.Definitions;
    }

    protected override KTRRoyalGardenEventInstance CreateEventInstance(KTRRoyalGardenEventDefinition definition) => new(definition);
    protected override KTRRoyalGardenEventInstance CreateEventInstance(Func<int, KTRRoyalGardenEventDefinition?> findDefinition) => new(findDefinition);

    protected override KTRRoyalGardenEventArchiveCollection CreateEventArchives(string prefix) => new(prefix);

    protected override void PrepareEvent(KTRRoyalGardenEventInstance instance) =>
        instance.UpdateWateringCansAwarded(firebaseNormalWateringCans, firebaseDCWateringCans);

    protected override void CompleteRestoredEvent(KTRRoyalGardenEventInstance restored)
    {
        // Progress is set first, because badgeStep is taken from the currentTierIndex that
        // results.
        restored.SetEventProgress(restored.GetNumberOfLevelsInEvent());
        restored.rewardsStatus.badgeStep = restored.currentTierIndex;
    }
}
