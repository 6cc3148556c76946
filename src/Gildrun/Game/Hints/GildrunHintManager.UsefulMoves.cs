using Gildrun.CardGame;
using Gildrun.Events;

namespace Gildrun.Game;

public sealed partial class GildrunHintManager
{
    readonly List<UsefulMove> usefulMovesList = [];
    bool hasUsefulMoveListBeenProcessed;

    public override int numUsefulMoves => GetUsefulMovesList().Count;

    /// <summary>The best one comes first. Kept until <see cref="ClearUsefulMovesList"/>.</summary>
    public IReadOnlyList<UsefulMove> GetUsefulMovesList()
    {
        if (hasUsefulMoveListBeenProcessed) return usefulMovesList;

        usefulMovesList.Clear();
        if (!Logic.IsGameInProgress()) return usefulMovesList;

        foreach (var stack in Playfield.allStacks)
            if (stack is GildrunMatchCardStack && stack.GetTopCard() is { } card && stack.CanRemove(card)) AddMatches(card);
        if (Journey.Current?.Goal is { } task)
        {
            UsefulMove[] forTask = [.. task.GetUsefulObjectiveMoves(Logic, usefulMovesList)];
            usefulMovesList.Clear();
            usefulMovesList.AddRange(forTask);
        }
        if (!usefulMovesList.Exists(static move => move.Partner.Exists())) AddDraw();
        hasUsefulMoveListBeenProcessed = true;
        return usefulMovesList;
    }

    /// <summary>The table has changed.</summary>
    public void ClearUsefulMovesList() => hasUsefulMoveListBeenProcessed = false;

    static GameLogic Logic => GameManager.instance.gameLogic;
    static GildrunPlayfield Playfield => Logic.playfield;

    void AddMatches(KTRCard card)
    {
        if (card.rank == Rank.King)
        {
            Add(new(UsefulMove.Kind.Match, card));
            return;
        }
        foreach (var partner in Logic.FindAllMatchesForCard(card))
        {
            // The two waste cards must be asked for. Only where the wastes must be cleared, too, their pair is worth a hint.
            if (card.myStack is WasteCardStack && partner.myStack is WasteCardStack && !Logic.GetIsCurrGameHardMode()) continue;

            var (one, other) = (new UsefulMove(UsefulMove.Kind.Match, card, partner), new UsefulMove(UsefulMove.Kind.Match, partner, card));
            if (!usefulMovesList.Contains(one) && !usefulMovesList.Contains(other)) Add(GoesToPartner(card, partner) ? one : other);
        }
    }

    // Hints go up the table, and from the wastes into it.
    static bool GoesToPartner(KTRCard card, KTRCard partner) =>
        card.myStack is WasteCardStack
        || partner.myStack is TableauCardStack && card.myStack!.Transform.LocalPosition.Y <= partner.myStack.Transform.LocalPosition.Y;

    void AddDraw()
    {
        var countsPilePairs = Logic.GetIsCurrGameHardMode() || Journey.Current?.Goal is { CountsPilePairs: true };
        var wantsDraws = Journey.Current?.Goal is { WantsDraws: true };
        if (!wantsDraws && ShouldCheckIfMatchesAreStillAvailable() && !AreMatchesStillAvailable(countsPilePairs)) AddPurchases();
        else if (Logic.CanDrawCard()) Add(new(UsefulMove.Kind.Draw, Playfield.stock.GetTopCard()));
        else if (Logic.CanRefreshStock()) Add(new(UsefulMove.Kind.Recycle, null));
        else AddPurchases();
    }

    // In a level of the expedition new cards can be bought.
    void AddPurchases()
    {
        if (Logic.CanAffordExtraCards()) Add(new(UsefulMove.Kind.ExtraCards, null));
        if (Logic.CanAffordWildcard()) Add(new(UsefulMove.Kind.Wildcard, null));
    }

    // Moves that can't be compared equal all others, so each one goes behind those that are not worse.
    void Add(UsefulMove move)
    {
        var place = usefulMovesList.Count;
        while (place > 0 && GameLogic.CompareUsefulMoves(move, usefulMovesList[place - 1]) < 0) place--;
        usefulMovesList.Insert(place, move);
    }

    /// <summary>Whether all cards of the stock went by since the last match.</summary>
    bool ShouldCheckIfMatchesAreStillAvailable()
    {
        var passes = Logic.GetStockPileRunsMade() - Logic.GetStockPileRunsMadeLastMatch();
        return passes > 1 || passes == 1 && Playfield.wasteStacks[1].cards.Count >= Logic.GetNumberOfWasteCardsOnLastMatch();
    }

    /// <summary>Whether a card that can be played now has a partner among those that are still to come.</summary>
    bool AreMatchesStillAvailable(bool countsPilePairs)
    {
        var cardsToCome = GetSanitizedWasteAndStockCards();
        for (var i = Playfield.wasteStacks[0].stackIndex; i >= 0; i--)
        {
            var stack = Playfield.allStacks[i];
            if (stack.GetTopCard() is { } card && stack.CanRemove(card)
                && cardsToCome.Exists(other => GildrunMatchCardStack.CardsMakeGildrunMatch(card, other))) return true;
        }
        if (!countsPilePairs) return false;

        // Two neighbours will meet on the wastes.
        for (var i = 1; i < cardsToCome.Count; i++)
            if (GildrunMatchCardStack.CardsMakeGildrunMatch(cardsToCome[i - 1], cardsToCome[i])) return true;
        return cardsToCome.Count == 0;
    }

    /// <summary>In the order in which they lie when all are drawn. Kings need no partner.</summary>
    List<KTRCard> GetSanitizedWasteAndStockCards()
    {
        var (wasteA, wasteB) = (Playfield.wasteStacks[0], Playfield.wasteStacks[1]);
        var passed = Logic.AreStockPileRunsAvailable() ? wasteB.cards : wasteB.cards.TakeLast(1);
        return [.. passed.Concat(wasteA.cards).Concat(Playfield.stock.cards.Reverse()).Where(static card => card.rank != Rank.King)];
    }
}
