/*
 * Tests a card by its type and rank; null is allowed and gives false.
 */
using Gildrun.CardGame;

namespace Gildrun.Game;

public static class GildrunWildcardExtensions
{
    public static bool IsWildcard(this KTRCard? card) => card is GildrunWildcard;
    public static bool IsWildcardOrKing(this KTRCard? card) => card.IsWildcard() || card is { rank: Rank.King };
}
