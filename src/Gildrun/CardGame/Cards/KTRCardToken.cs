namespace Gildrun.CardGame;

/// <summary>Something small that rides on one side of a card.</summary>
public class KTRCardToken : Component
{
    // As little before the card as can be told.
    const float tokenOffset = 0.0001f;

    /// <summary>The card on which it rides; null once it has left.</summary>
    public KTRCard? attachedCard { get; private set; }

    public void Attach(KTRCard card, KTRCard.Side side = KTRCard.Side.Back)
    {
        Detach();
        attachedCard = card;
        Object.SetParent(card.Object, keepWorld: false);
        var isBehind = side == KTRCard.Side.Back;
        (Transform.LocalPosition, Transform.LocalScale) = (new(0, 0, isBehind ? tokenOffset : -tokenOffset), Vector3.One);
        Transform.LocalAngles = new(0, isBehind ? 180 : 0, 0);
        OnAttachedCardVisibilityChanged(card.GetVisibility());
        card.onVisibilityChanged += OnAttachedCardVisibilityChanged;
        card.onAnimationsCancelled += OnAnimationsCancelled;
    }

    public void Detach()
    {
        Cleanup();
        if (attachedCard.Exists()) Object.SetParent(attachedCard.Object.Parent, keepWorld: true);
        attachedCard = null;
    }

    protected override void OnDestroyed() => Cleanup();

    /// <summary>The card was taken, or moves on.</summary>
    protected virtual void OnAnimationsCancelled() { }

    void OnAttachedCardVisibilityChanged(bool isVisible) => Object.Active = isVisible;

    void Cleanup()
    {
        if (!attachedCard.Exists()) return;

        attachedCard.onVisibilityChanged -= OnAttachedCardVisibilityChanged;
        attachedCard.onAnimationsCancelled -= OnAnimationsCancelled;
    }
}
