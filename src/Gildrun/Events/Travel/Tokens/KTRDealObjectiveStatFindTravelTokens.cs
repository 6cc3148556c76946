using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>Tokens on the backs of some cards. One is found as soon as its card shows its face, and hidden again when it is turned back.</summary>
public sealed class KTRDealObjectiveStatFindTravelTokens : KTRGoalStatBase
{
    const string TOKEN_CARDS_KEY = "TokenCards", TOKEN_CARDS_FOUND_KEY = "TokenCardsFound";

    int number;
    // By their numbers, from the Ace of Spades on.
    List<int> tokenCards = [], tokenCardsFound = [];

    /// <summary>Told the card.</summary>
    public Action<KTRCard>? onTokenCardRevealed, onTokenCardHidden;

    /// <summary>Found, but not seen in the task yet.</summary>
    public int tokensOnTheirWay;

    public bool IsLastFound => tokenCardsFound.Count == progressMaxVal;
    public override int progressCurVal => tokenCardsFound.Count - tokensOnTheirWay;
    public override int progressMaxVal => tokenCards.Count > 0 ? tokenCards.Count : number;
    public override bool canEvaluateAtAnyPoint => false;

    public override bool IsAchieved() => tokenCards.Count > 0 && tokenCardsFound.Count >= tokenCards.Count;
    public override bool CanBeAchievedThisDeal(GameLogic game) => tokenCards.Count > 0;
    public override string GetObjectiveProgressText() => $"{progressCurVal}/{progressMaxVal}";

    /// <param name="value">How many there are.</param>
    /// <param name="text">The cards, or nothing: then the deal itself says which.</param>
    public override void ImportStatValueFromDealObjective(int value, int secondaryValue, string text)
    {
        saveGoalStatData = true;
        (number, tokenCards) = (value, Parse(text));
        ResetGoalStatProgress();
    }

    /// <summary>Cards with a token lie all through the stock: those of the layout can be seen from the beginning.</summary>
    /// <param name="seed">The same for all players of a deal.</param>
    public void HideTokens(IReadOnlyList<KTRCard> stock, int seed)
    {
        if (tokenCards.Count > 0) return;

        // A damaged save may have a task without its cards, and little stock left for them.
        var (random, most) = (new Random(seed), Math.Min(number, stock.Count));
        for (var i = 0; i < most; i++)
            tokenCards.Add(KTRUtil.MapCardToNumber(stock[random.Next(i * stock.Count / most, (i + 1) * stock.Count / most)]));
    }

    public IEnumerable<KTRCard> GetTokenCards(KTRDeck deck) => tokenCards.Select(number => Find(deck, number)).OfType<KTRCard>();

    public override bool Evaluate(GameLogic game)
    {
        foreach (var number in tokenCards)
        {
            if (Find(game.playfield.deck, number) is not { } card) continue;

            var isFound = card.sideShown == KTRCard.Side.Front;
            if (isFound == tokenCardsFound.Contains(number)) continue;

            if (isFound) tokenCardsFound.Add(number);
            else tokenCardsFound.Remove(number);
            (isFound ? onTokenCardRevealed : onTokenCardHidden)?.Invoke(card);
        }
        return IsAchieved();
    }

    public override void ResetGoalStatProgress() => (tokenCardsFound, tokensOnTheirWay) = ([], 0);

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(TOKEN_CARDS_KEY, KTRUtil.JoinWithCommas(tokenCards));
        writer.SetString(TOKEN_CARDS_FOUND_KEY, KTRUtil.JoinWithCommas(tokenCardsFound));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        tokenCards = Parse(reader.GetString(TOKEN_CARDS_KEY, null));
        tokenCardsFound = Parse(reader.GetString(TOKEN_CARDS_FOUND_KEY, null));
    }

    static KTRCard? Find(KTRDeck deck, int number) => KTRUtil.GetRankSuitFromMappedNumber(number) is var card ? deck.GetCard(card.item1, card.item2) : null;

    static List<int> Parse(string? text) =>
        [.. KTRUtil.SplitAtCommas(text, "Travel Event Error: Failed to parse card ").Where(static card => card is >= 1 and <= 52).Distinct()];
}
