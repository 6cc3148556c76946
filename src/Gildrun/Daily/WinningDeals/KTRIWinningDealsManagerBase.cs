using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Daily;

/// <summary>Hears how the deals of a server were won.</summary>
public interface KTRIWinningDealsManagerBase
{
    /// <summary>Enters a won game on the boards of its deal, and reports it if it has reached a place there.</summary>
    void UpdateWinningDealLeaderboards(Deal deal, KTRGameWonResult result);

    /// <summary>To be called when the player has got a name, and at each start: one after the other, they may need several.</summary>
    void ReportNamelessWins();
}
