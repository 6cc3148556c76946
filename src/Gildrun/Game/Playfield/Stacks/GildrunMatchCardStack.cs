using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>A pile whose top card can leave the table together with another one.</summary>
public abstract class GildrunMatchCardStack : KTRCardStack
{
    /// <summary>What the ranks of two cards must add up to.</summary>
    const int MATCH_TOTAL = 13;

    /// <summary>A King goes alone. A wildcard takes any card with it but a King or another wildcard.</summary>
    public static bool CardsMakeGildrunMatch(KTRCard a, KTRCard b) =>
        a.IsWildcard() ? !b.IsWildcardOrKing()
        : b.IsWildcard() ? !a.IsWildcardOrKing()
        : (int)a.rank + (int)b.rank == MATCH_TOTAL;

    public override bool CanAdd(KTRCard card) => GetTopCard() is { } top && CardsMakeGildrunMatch(top, card);
    public override bool CanAdd(KTRTouchCardGroup group) => group.cards is [var card] && CanAdd(card);
}
