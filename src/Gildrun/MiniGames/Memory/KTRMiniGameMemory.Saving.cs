/*
 * Holds the cards of the current game in table order and stores them as two parallel strings, one
 * with the card codes and one with a '1' or '0' for each side. Loading takes both strings or
 * neither, and an empty list means that no game is in progress.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.MiniGames;

public abstract partial class KTRMiniGameMemory
{
    const string CARD_LIST_DATA_STRING_KEY = "CardListDataStringKey";
    const string IS_FACING_FRONT_DATA_STRING_KEY = "IsFacingFrontDataStringKey";

    /// <param name="IsFacingFront">Its pair is found.</param>
    readonly record struct CardData(KTRDealBase.CardRankSuit Card, bool IsFacingFront);

    // In the order in which they lie; empty when no game is in progress.
    readonly List<CardData> cardDataList = [];

    public override bool HasGameInProgress() => cardDataList.Count > 0;

    public int GetNumberOfCardsMatched() => cardDataList.Count(static card => card.IsFacingFront) / 2;

    /// <summary>
    /// Also true for an empty list, so Activate chooses new cards when nothing was loaded just as
    /// it does after a win.
    /// </summary>
    bool AreAllMatchesMade() => cardDataList.TrueForAll(static card => card.IsFacingFront);

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        if (!HasGameInProgress()) return;

        writer.SetString(CARD_LIST_DATA_STRING_KEY, string.Concat(cardDataList.Select(static card => card.Card.ToEncodedString())));
        writer.SetString(IS_FACING_FRONT_DATA_STRING_KEY, string.Concat(cardDataList.Select(static card => card.IsFacingFront ? '1' : '0')));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Cleared before the lengths are checked, so a rejected save leaves no game in progress.
        // Twelve pairs need 24 sides and 48 characters of card codes.
        cardDataList.Clear();
        var cards = reader.GetString(CARD_LIST_DATA_STRING_KEY, "") ?? "";
        var sides = reader.GetString(IS_FACING_FRONT_DATA_STRING_KEY, "") ?? "";
        // A game of which a part is missing could never be won.
        if (sides.Length != 2 * MAX_POINTS_PER_MINI_GAME || cards.Length != 2 * sides.Length) return;

        // The n-th side belongs to the n-th pair of characters, so both strings must be written in
        // the same order.
        cardDataList.AddRange(cards.Chunk(2).Zip(sides, static (code, side) => new CardData(new(code[0], code[1]), side == '1')));
    }
}
