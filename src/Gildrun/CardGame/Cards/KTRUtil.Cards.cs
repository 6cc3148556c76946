/*
 * Turns cards into whole numbers and back, and picks suits, ranks and colours at random.
 * MapRankSuitToNumber and GetRankSuitFromMappedNumber undo each other, and the deck variants wrap
 * them with a hundred per deck. A change to one direction needs the same change in the other, or
 * numbers already kept will name other cards.
 */
using Gildrun.CardGame;
using static Gildrun.CardGame.KTRCard;

namespace Gildrun.Core;

// Cards as numbers, for what is saved or sent: Spades from 1 on, then Diamonds, Clubs and Hearts, 13 each; another deck begins at 101.
public static partial class KTRUtil
{
    const int MAP_MULTI_DECK_INCREMENT = 100;
    const int CardsOfSuit = 13;

    /// <summary>-1 for no card.</summary>
    public static int MapCardToNumber(KTRCard? argCard) => argCard.Exists() ? MapRankSuitToNumber(argCard.rank, argCard.suit) : -1;

    /// <summary>
    /// The Queen of Diamonds is 12 + 13 * (2 - 1) = 25. Nothing is checked: an Ace without a suit
    /// gives 1 - 13 = -12.
    /// </summary>
    public static int MapRankSuitToNumber(Rank rank, Suit suit) => (int)rank + CardsOfSuit * ((int)suit - 1);
    /// <summary>
    /// Decks count from 0, so the Queen of Diamonds in deck 1 is 125.
    /// </summary>
    public static int MapRankSuitDeckToNumber(Rank rank, Suit suit, int deck) => MapRankSuitToNumber(rank, suit) + MAP_MULTI_DECK_INCREMENT * deck;

    public static KTRTuple<Rank, Suit> GetRankSuitFromMappedNumber(int argNum)
    {
        // Adding 12 rounds the division up, which keeps a King in his own suit: 13 gives 25 / 13 =
        // 1, while 14 gives 26 / 13 = 2, the Ace of Diamonds.
        var suit = (argNum + CardsOfSuit - 1) / CardsOfSuit;
        return new((Rank)(argNum - CardsOfSuit * (suit - 1)), (Suit)suit);
    }

    public static KTRTuple<Rank, Suit> GetRankSuitDeckFromMappedNumber(int argFullNumber, out int argDeck)
    {
        (argDeck, var card) = Math.DivRem(argFullNumber - 1, MAP_MULTI_DECK_INCREMENT);
        // Puts back the one taken off before the division: 125 becomes 124, which is deck 1 and
        // rest 24, so card 25.
        return GetRankSuitFromMappedNumber(card + 1);
    }

    public static Suit GetRandomCardSuit() => GetValidCardSuits().SelectRandom();
    /// <summary>
    /// Next leaves out its upper bound; the added 1 lets argMax itself be drawn.
    /// </summary>
    public static Rank GetRandomCardRank(Rank argMin = Rank.Ace, Rank argMax = Rank.King) => (Rank)Random.Shared.Next((int)argMin, (int)argMax + 1);
    public static SuitColor GetRandomCardSuitColor() => Random.Shared.Next(2) == 0 ? SuitColor.Black : SuitColor.Red;

    /// <summary>Any suit for a colour that is none.</summary>
    public static Suit GetRandomCardSuitByColor(SuitColor argSuitColor) => argSuitColor switch
    {
        SuitColor.Red => Random.Shared.Next(2) == 0 ? Suit.Diamonds : Suit.Hearts,
        SuitColor.Black => Random.Shared.Next(2) == 0 ? Suit.Spades : Suit.Clubs,
        _ => GetRandomCardSuit(),
    };

    /// <summary>
    /// A new list on each call, so GetRandomizedCardSuit can shuffle its own without disturbing
    /// others.
    /// </summary>
    public static List<Suit> GetValidCardSuits() => [Suit.Clubs, Suit.Diamonds, Suit.Hearts, Suit.Spades];

    public static List<Suit> GetRandomizedCardSuit()
    {
        var suits = GetValidCardSuits();
        suits.Shuffle();
        return suits;
    }
}
