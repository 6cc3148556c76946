using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>Cards of a second deck that can join the game.</summary>
public sealed class GildrunExtraCardsStack : KTRCardStack
{
    public GildrunExtraCardsStack() => type = StackType.EXTRA_CARDS;

    public override bool CanAdd(KTRTouchCardGroup group) => false;
    public override bool CanRemove(KTRCard card) => true;
    public override bool CanRemove(KTRTouchCardGroup group) => true;
}
