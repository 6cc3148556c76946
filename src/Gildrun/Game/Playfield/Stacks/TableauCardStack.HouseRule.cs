using Gildrun.CardGame;

namespace Gildrun.Game;

// The house rule: a card may leave together with the one card that lies on it, if nothing else lies on either of them.
public sealed partial class TableauCardStack
{
    /// <summary>Whether the two cards may leave together although one lies on the other.</summary>
    public static bool IsHouseRuleMatch(KTRCard a, KTRCard b) =>
        GameManager.instance.gameLogic.IsHouseRulesCoveredCardsEnabled()
        && a.myStack is TableauCardStack stackOfA && b.myStack is TableauCardStack stackOfB
        && (stackOfA.IsCoveredOnlyBy(b) || stackOfB.IsCoveredOnlyBy(a));

    /// <summary>Whether more than one card lies on this one, counting two layers.</summary>
    public bool HouseRulesIsCovered() =>
        stacksCoveringMe.Sum(static stack => stack.cards.Count + stack.stacksCoveringMe.Sum(static above => above.cards.Count)) > 1;

    /// <summary>Whether the card may leave together with the one that lies on it, and with no other.</summary>
    public bool CanRemoveWithHouseRules(KTRCard card) =>
        stacksCoveringMe.Exists(stack => stack.GetTopCard() is { } covering && IsHouseRuleMatch(covering, card));

    bool IsCoveredOnlyBy(KTRCard other) => !HouseRulesIsCovered() && stacksCoveringMe.Exists(stack => stack.cards.Contains(other)) && CanAdd(other);
}
