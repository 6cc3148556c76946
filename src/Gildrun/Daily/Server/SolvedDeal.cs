using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Daily;

/// <summary>
/// A deal and one way to win it, from a short line: the seed of its shuffle; then, for each removal, how often the stock is drawn
/// from before, and the letters of the cards that leave, one for each place in the order of the deal.
/// </summary>
sealed class SolvedDeal
{
    public const string Places = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    // The stacks of the usual layout, as moves name them.
    const int CardsInLayout = 28;
    const int FirstWaste = CardsInLayout + 1;
    const int SecondWaste = CardsInLayout + 2;

    const int LastPlace = 51;

    readonly List<KTRDealBase.CardRankSuit> order =
        [.. from suit in GildrunPlayfield.supportedSuits from rank in KTRCard.allRanks select new KTRDealBase.CardRankSuit(rank, suit)];
    readonly bool[] hasLeft = new bool[Places.Length];

    // The stock is drawn from its last place down; what lies beyond this one has gone on to the second waste.
    int open = LastPlace;

    public SolvedDeal(string line)
    {
        var separator = line.IndexOf(' ');
        Deal.Shuffle(order, int.Parse(line.AsSpan(0, separator), CultureInfo.InvariantCulture), CardsInLayout);
        ReadMoves(line.AsSpan(separator + 1));
    }

    public string Deck => string.Concat(order.Select(static card => card.ToEncodedString()));
    public List<KTRMiniMoveData> Moves { get; } = [];

    void ReadMoves(ReadOnlySpan<char> text)
    {
        var draws = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (char.IsAsciiDigit(text[i]))
            {
                draws = draws * 10 + text[i] - '0';
                continue;
            }
            for (; draws > 0; draws--) Draw();
            var card = Places.IndexOf(text[i]);
            if (order[card].rank == Rank.King) Remove(card);
            else Remove(card, Places.IndexOf(text[++i]));
        }
    }

    void Draw()
    {
        Add(GameLogic.MoveType.Draw, 0, 0, 0);
        open = open < CardsInLayout ? LastPlace : open - 1;
        SkipGaps();
    }

    void Remove(int card)
    {
        Add(GameLogic.MoveType.Match, StackOf(card), GameLogic.NoStack, 1);
        hasLeft[card] = true;
        SkipGaps();
    }

    void Remove(int card, int partner)
    {
        Add(GameLogic.MoveType.Match, StackOf(card), StackOf(partner), 2);
        hasLeft[card] = hasLeft[partner] = true;
        SkipGaps();
    }

    void SkipGaps()
    {
        while (open >= CardsInLayout && hasLeft[open]) open--;
    }

    int StackOf(int card) => card < CardsInLayout ? card : card == open ? FirstWaste : SecondWaste;

    void Add(GameLogic.MoveType type, int from, int to, int cards) =>
        Moves.Add(new(new KTRMoveData(from, to, cards, gameplayTimestamp: 0, (int)type, isUndo: false)));
}
