using Gildrun.CardGame;
using Gildrun.Daily;

namespace Gildrun.Game;

// Deals that are known to be winnable have numbers, by which a server gives them out. Without one there are random deals.
public sealed partial class GameLogic
{
    static KTRPlayableWinningDealsManager SolvableDeals => KTRPlayableWinningDealsManager.instance;

    public void DealWinningGame(int gameId) => LoadWinningGame(gameId, DealNewGame);

    /// <summary>For those who try the game. Whoever watches sees how the deal is won.</summary>
    public void BeginWithWinningGame(int gameId, bool isWatched) => LoadWinningGame(gameId, isWatched ? ReplaySolutionForDeal : DealNewGame);

    /// <summary>The one that has been fetched meanwhile, unless the player has got the same by its number.</summary>
    public void DealNewWinningGame()
    {
        if (SolvableDeals.OrNull()?.DequeueWinningDeal() is { } deal && deal.gameId != currDeal?.gameId)
        {
            DealNewGame(deal);
            return;
        }
        SolvableDeals.OrNull()?.FillCache();
        DealNewRandomGame();
    }

    /// <summary>A number, or nothing for any.</summary>
    void DealWinningGameForDescription(string info)
    {
        if (int.TryParse(info, out var gameId)) DealWinningGame(gameId);
        else DealNewWinningGame();
    }

    void LoadWinningGame(int gameId, Action<Deal> onLoaded)
    {
        var answer = Hud.WaitFor<Deal?>(deal =>
        {
            if (deal is not null) onLoaded(deal);
            else Hud.ShowNetworkNotAvailableMessageBox();
        });
        if (SolvableDeals.OrNull() is { } deals) deals.GetWinningDealForGameID(gameId, answer);
        else answer(null);
    }

    void DealNewGame(Deal deal) => DealGame(deal, isReplay: false);

    /// <summary>Who keeps the boards of a deal; null when it has none.</summary>
    static KTRIWinningDealsManagerBase? WinningDealsFor(Deal deal) => deal.type switch
    {
        KTRDealBase.Type.Daily => Days,
        KTRDealBase.Type.Winning => SolvableDeals.OrNull(),
        _ => null,
    };
}
