using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>A place of the layout, for one card. The card is free when none lies on it.</summary>
public sealed partial class TableauCardStack : GildrunMatchCardStack
{
    public TableauCardStack() => type = StackType.TABLEAU;

    /// <summary>What the layout says about the place.</summary>
    public KTRLayoutsReader.TableauCard layoutCardData = null!;
    public int rowIndex { get; internal set; }

    public List<TableauCardStack> stacksCoveringMe { get; } = [];
    public List<TableauCardStack> stacksCoveredByMe { get; } = [];

    public bool IsCovered() => stacksCoveringMe.Exists(static stack => !stack.IsEmpty);
    public bool IsUncovered() => !IsCovered();

    public override bool CanRemove(KTRCard card) => CanRemoveWithoutHouseRules(card) || CanRemoveWithHouseRules(card);
    public override bool CanRemove(KTRTouchCardGroup group) => CanRemove(group.cards[^1]);

    /// <summary>Whether the card lies here and is free, so that any partner can take it along.</summary>
    public bool CanRemoveWithoutHouseRules(KTRCard card) => GetTopCard() is { } top && top.Equals(card.rank, card.suit) && IsUncovered();

    /// <summary>How many places lie above this one, following the first of each.</summary>
    public int GetCoveredDepth() => stacksCoveringMe is [var first, ..] ? 1 + first.GetCoveredDepth() : 0;
}
