/*
 * Takes no card by the rules of play and gives up only its top one.
 */
using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The wildcards that are not in play.</summary>
public sealed class GildrunWildcardStack : KTRCardStack
{
    public GildrunWildcardStack() => type = StackType.WILDCARD;

    public override bool CanAdd(KTRCard card) => false;
    public override bool CanAdd(KTRTouchCardGroup group) => false;
    public override bool CanRemove(KTRCard card) => GetTopCard() == card;
    /// <summary>
    /// Asks only about the first card, so the group must not be empty.
    /// </summary>
    public override bool CanRemove(KTRTouchCardGroup group) => CanRemove(group.cards[0]);
}
