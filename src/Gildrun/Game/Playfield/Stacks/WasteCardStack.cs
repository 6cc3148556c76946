using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>Cards that were drawn from the stock; the top one can be played.</summary>
public sealed class WasteCardStack : GildrunMatchCardStack
{
    const float DepthStep = 0.1f;

    public WasteCardStack() => type = StackType.WASTE;

    public KTRPlayfieldPositioner positioner = null!;

    protected override int MaxCardShadowStackCount => 5;

    public override bool CanRemove(KTRCard card) => GetTopCard() == card;

    public override Vector3 GetPositionForCardIndex(int indexInStack) =>
        Transform.LocalPosition - new Vector3(0, 0, DepthStep * Math.Max(0, indexInStack));

    /// <summary>The place of a card, whatever lies there.</summary>
    public override Rect GetHitRect() => positioner.cardRect.Moved(new(Transform.LocalPosition.X, Transform.LocalPosition.Y));
}
