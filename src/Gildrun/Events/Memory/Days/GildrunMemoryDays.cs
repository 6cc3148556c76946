/*
 * Holds the built-in definition of the event: its texts, its pictures and the points that each
 * badge takes, which also count for a running event that has no complete list of its own.
 */
using Gildrun.Services;
using static Gildrun.Events.KTRBrainTrainingEventBadgeTier;

namespace Gildrun.Events;

/// <summary>The memory days, which are the same in each week.</summary>
static class GildrunMemoryDays
{
    public static readonly KTREventDefinitionCollectionSO<KTRBrainTrainingEventDefinition> Definitions = new()
    {
        eventDefinitions =
        [
            new("moon")
            {
                // ReadTiers in the events manager looks a definition up by this id and relies on
                // finding one, so an entry with it must stay.
                definitionId = KTRBrainTrainingEventsManager.MEMORY_DEFAULT_DEFINITION_ID,
                eventName = LocKey.KTR.BRAIN_TRAINING_EVENT_NAME,
                cardGameTypeData = new(LocKey.KTR.BRAIN_TRAINING_CARD_GAME_NAME, LocKey.KTR.BRAIN_TRAINING_CARD_GAME_DESCRIPTION, "cards"),
                miniGameTypeData = new(LocKey.KTR.BRAIN_TRAINING_MINI_GAME_NAME, LocKey.KTR.BRAIN_TRAINING_MINI_GAME_DESCRIPTION, "memory"),
                eventPageNewMiniGameButtonText = LocKey.KTR.BRAIN_TRAINING_MINI_GAME_BUTTON,
                // A deal has seven rows, a memory game twelve pairs.
                brainTrainingTiers = [new(First, 5, 12), new(Second, 10, 24), new(Third, 15, 36), new(Fourth, 20, 48)],
            },
        ],
    };
}
