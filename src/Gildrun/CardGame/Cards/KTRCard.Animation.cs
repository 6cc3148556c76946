/*
 * Shows, hides and shakes a card, brings it to rest, and tells where it lies or will lie. Its
 * movements are tweeners that KTRTweenManager finds by the card's Transform, so both cancelling
 * and the questions about position look them up there. CancelAllAnimations is where the separate
 * strands meet: tweeners, scale, rotation, colour wipe and drawing order are all put back in one
 * call. It rests on the normal scale and angle kept with the flipping code.
 */
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public partial class KTRCard
{
    const int NUMBER_OF_TIMES_TO_SHAKE = 2;
    const float SHAKE_DURATION = 0.175f;
    const float SHAKE_DISTANCE_PHONE = 0.075f;
    const float SHAKE_DISTANCE_TABLET = 0.065f;
    const int DEFAULT_CARD_ORDER_IN_LAYER = 0;

    // In front of everything on the table.
    const float FrontDepth = 5;
    const float DepthStep = 0.1f;

    /// <summary>
    /// Vertex 0 of the mesh, kept from the first GetHitRect that finds a mesh. SetCardGeometry sets
    /// it back to null, so that the next call measures the new mesh.
    /// </summary>
    Vector3? cornerOfMesh;
    bool didOverrideSortingLayer;

    /// <summary>Hears the new visibility.</summary>
    public event Action<bool>? onVisibilityChanged;
    public event Action? onAnimationsCancelled;

    public bool GetVisibility() => cardComponents!.Enabled;
    public virtual bool IsTouchable() => GetVisibility();

    public void SetVisibility(bool visible, bool alsoSetShadowVisibility = true)
    {
        cardComponents!.Enabled = visible;
        if (alsoSetShadowVisibility) SetShadowVisibility(visible);
        // Raised on each call, even if the value is the same as before, so listeners must bear
        // repeats.
        onVisibilityChanged?.Invoke(visible);
    }

    public void SetShadowVisibility(bool visible)
    {
        if (shadowComponents.Exists()) shadowComponents.Enabled = visible;
    }

    public void OverrideOrderInLayer(int order)
    {
        cardComponents!.Order = order;
        didOverrideSortingLayer = true;
    }

    /// <summary>Brings the card to rest as it is, or as it was going to be.</summary>
    public void CancelAllAnimations(bool tweenValueToEnd = false, bool callOnComplete = false)
    {
        // Comes before the resets because a tweener sent to its end can still write to the
        // Transform; the resets must have the last word.
        KTRTweenManager.instance.RemoveTweenersForTarget(Transform, tweenValueToEnd, callOnComplete);
        ResetScaleToNormal();
        animatingFlip = false;
        ResetRotation();
        // The wipe is no tweener but is advanced by DoUpdate, so it has to be stopped apart.
        // Without tweenValueToEnd the card keeps the colours it has reached.
        StopHorizColorWipeAnimation(tweenValueToEnd);
        if (didOverrideSortingLayer)
        {
            cardComponents!.Order = DEFAULT_CARD_ORDER_IN_LAYER;
            didOverrideSortingLayer = false;
        }
        onAnimationsCancelled?.Invoke();
    }

    /// <summary>Says no.</summary>
    public void DoInvalidMoveShake(bool bringToFront = true)
    {
        // The lowest card has index 0 and so none below it; -1 is clamped to 0 and the card is
        // measured against itself. The card must be in a stack.
        var below = Math.Clamp(myStack!.GetCardIndex(this) - 1, 0, myStack.cards.Count - 1);
        var depthBelow = myStack.cards[below].Transform.LocalPosition.Z;
        KTRTweenManager.instance.RemoveTweenersForTarget(Transform, tweenValueToEnd: true, callOnComplete: true);
        // A smaller Z lies further in front. With the card below at 7 the depth becomes 5 - 0.1 =
        // 4.9, with it at 3 it becomes 2.9.
        if (bringToFront) SetDepth(MathF.Min(depthBelow, FrontDepth) - DepthStep);

        var reach = (KTRUIManager.isTablet ? SHAKE_DISTANCE_TABLET : SHAKE_DISTANCE_PHONE) * Transform.LocalScale.X;
        Transform.Shake(new Vector3(reach, 0, 0), NUMBER_OF_TIMES_TO_SHAKE, SHAKE_DURATION, () =>
        {
            // The stack is asked again when the shake ends, since the card may have changed stacks
            // or left them meanwhile.
            if (bringToFront && myStack.Exists()) SetDepth(myStack.GetPositionForCard(this).Z);
        });
    }

    public bool IsMoving() =>
        KTRTweenManager.instance.Find(Transform, static tweener => tweener is KTRPositionTweener { tweenCompleted: false }) is not null;

    /// <summary>Where the card will lie when it has arrived.</summary>
    public Vector3 GetLocalPositionAfterAnimationCompletes()
    {
        // The first unfinished mover of either style decides: Once stays at its goal, PingPongOnce
        // returns to its start. Movers of another style are passed over, and without a match the
        // present position is the answer.
        foreach (var tweener in KTRTweenManager.instance.GetTweenersForTarget(Transform))
        {
            if (tweener is not KTRPositionTweener { tweenCompleted: false } mover) continue;
            if (mover.style == PlayStyle.Once) return mover.to;
            if (mover.style == PlayStyle.PingPongOnce) return mover.from;
        }
        return Transform.LocalPosition;
    }

    /// <summary>What the card covers on the table.</summary>
    public Rect GetHitRect()
    {
        cornerOfMesh ??= cardComponents.OrNull()?.Mesh.OrNull()?.Vertices[0];
        var corner = cornerOfMesh ?? Vector3.Zero;
        // Takes the mesh as centred, so twice the corner is the full size: (-0.5, 0.7) at
        // normalScale 2 gives 2 by 2.8. The live scale is not used, so a card narrowed by a flip
        // keeps its whole area. Without a mesh the size is zero.
        var size = Vector2.Abs(new(2 * corner.X, 2 * corner.Y)) * normalScale;
        var position = Transform.Position;
        return new(new Vector2(position.X, position.Y) - size / 2, size);
    }

    void SetDepth(float depth) => Transform.LocalPosition = Transform.LocalPosition with { Z = depth };
}
