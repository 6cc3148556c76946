/*
 * Runs a travel journey on the hub's saga map, with its own texts, reward name, arrival sound and
 * music. For a level it draws a random task of matching difficulty from the shared task lists, or
 * an easy one that differs from the current task. Either choice goes through Take, which prefers a
 * replacement and otherwise hands out a clone.
 */
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Maps;
using Gildrun.Services;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>The levels on the way to a place. Nobody knows before which tasks wait there.</summary>
class TravelJourney(IJourneyOwner owner, KTRIEventAmbientMusic music, KTRDealBase.Type dealType) : HubJourney(owner, dealType)
{
    protected override string videoRewardName => "travel_event";
    protected override string mapName => "TravelSagaMap";

    protected override MapTexts texts { get; } = new(
        PlayLevel: TRAVEL_EVENTS_PLAY_LEVEL_X, OpenWay: TRAVEL_EVENTS_SAGA_MAP_UNLOCK_PATH_BUTTON, AllDone: TRAVEL_EVENTS_COMPLETED_SAGAMAP_BUTTON,
        Locked: TRAVEL_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV, OpenNow: TRAVEL_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON);

    /// <summary>Once the player knows how it goes, a glance at the header is enough.</summary>
    public override bool ShouldPlayObjectiveIntroAnimation => base.ShouldPlayObjectiveIntroAnimation && highestUnlockedLevel <= 1;

    public override KTRIWinningSequence? GetObjectiveWinningSequence() => null;

    protected override void OnSagaMapMade(KTREventsHubSagaMapScreenController screen, KTREventsHubSagaMapWorldSpaceController map) =>
        screen.Object.Add<MapMusic>(made => (made.screen, made.music) = (screen, music));

    protected override KTREventsHubSagaMapConfigData CreateSagaMapConfigData()
    {
        // The base builds the whole configuration, and just the sound for reaching the next node
        // is exchanged here.
        var config = base.CreateSagaMapConfigData();
        config.levelOpenSound = KTRCoreAudioHooks.instance.travelSagaMapArriveNextNode;
        return config;
    }

    protected override KTRDealObjectiveBase CreateDealObjective() => new KTRHolidayEventDealObjective();

    /// <summary>Any of those that are as hard as this level.</summary>
    protected override KTRDealObjectiveBase GetDealObjective(int level)
    {
        // The list is read as blocks of perWeek tasks: the dice choose a block, the level chooses
        // the place in it. Multiplying before the integer division keeps the fraction: with blocks
        // of 50 and 30 levels, level 15 gives 15 * 50 / 30 = 25, while 15 / 30 alone would be 0.
        const int perWeek = KTRHolidayEventsObjectives.maxObjectivesPerWeek;
        var all = tasks.allDealObjectives;
        return Take(all[Dice.Next(0, all.Count / perWeek) * perWeek + level * perWeek / levels]);
    }

    /// <summary>
    /// Without a current objective the comparison is against null, so no easy task is left out.
    /// </summary>
    protected override KTRDealObjectiveBase GetEasyDealObjective() =>
        Take(tasks.easyDealObjectives.Where(easy => easy.dealNumber != currentDealObjective?.dealNumber).ToList().SelectRandom()!);

    /// <summary>
    /// The clone keeps the entry in the shared list apart from the one that is played.
    /// </summary>
    KTRDealObjectiveBase Take(KTRDealObjectiveBase task) => FindReplacement(task) ?? task.Clone();
}
