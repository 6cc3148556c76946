/*
 * Adds the active event to the results screen while it is playable and the player has joined;
 * otherwise the screen stays untouched.
 */
using Gildrun.Screens;
using static Gildrun.Screens.KTRResultsElements;

namespace Gildrun.Events;

public sealed partial class KTRCommunityEventManager
{
    /// <summary>Tells in the results how far all players are, and how long it still goes.</summary>
    public override void ConfigureResultsScreen(KTRResultsController results)
    {
        if (activeEvent is not { currentEventStatus: KTRTimedEventStatus.Playable, hasParticipatedInEvent: true } data) return;

        results.SetPuzzlePieceTimerEnabled(false);
        // The header gives way to the event's own, while the stats stay and get the details before
        // them.
        results.AttachCustomContent(ModularContentSection.Header, ModularContentPlacement.Replacement,
            [CommunityResultsView.Header], header => header.rewardView.Init(data));
        results.AttachCustomContent(ModularContentSection.Stats, ModularContentPlacement.Before, [CommunityResultsView.Details], details => details.Show(data));
        Sounds.hubWindowIn.Play();
    }
}
