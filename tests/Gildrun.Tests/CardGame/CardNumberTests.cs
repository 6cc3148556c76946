/*
 * Checks the numbering of cards in both directions: 13 numbers for each suit, counted from 1, and
 * 100 more for the second deck.
 */
using Gildrun.Core;
using static Gildrun.CardGame.KTRCard;

namespace Gildrun.Tests.CardGame;

public sealed class CardNumberTests
{
    [Theory]
    [InlineData(1, Rank.Ace, Suit.Spades, 0)]
    [InlineData(13, Rank.King, Suit.Spades, 0)]
    [InlineData(14, Rank.Ace, Suit.Diamonds, 0)]
    [InlineData(52, Rank.King, Suit.Hearts, 0)]
    [InlineData(101, Rank.Ace, Suit.Spades, 1)]
    [InlineData(152, Rank.King, Suit.Hearts, 1)]
    public void A_card_has_a_number_and_the_number_a_card(int number, Rank rank, Suit suit, int deck)
    {
        // The King of Hearts in deck 1 is 100 + 3 × 13 + 13 = 152, as Hearts are the fourth suit.
        Assert.Equal(number, KTRUtil.MapRankSuitDeckToNumber(rank, suit, deck));
        Assert.Equal(new(rank, suit), KTRUtil.GetRankSuitDeckFromMappedNumber(number, out var found));
        Assert.Equal(deck, found);
    }
}
