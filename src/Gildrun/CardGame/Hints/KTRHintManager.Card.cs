/*
 * Keeps a single hint card and plays its show: the glow fades in, the card flies from source to
 * destination, and both fade out. ShowHintCard starts all tweeners at once and staggers them by
 * delays; CleanupHintsObjects stops them and hides the card, which is kept for the next hint.
 * DoSingleHint cleans up before each new hint, so old tweeners don't meet new ones on the same
 * card.
 */
using Gildrun.Services;

namespace Gildrun.CardGame;

// The likeness of a card that flies to where the card can go. There is one at a time.
public abstract partial class KTRHintManager
{
    const float HINT_CARD_Z = 5;
    const float FadeInTime = 0.25f;
    const float MoveTime = 0.5f;
    const float FadeOutTime = 0.25f;

    static readonly Color Unseen = Color.White.WithAlpha(0);

    KTRHintCard? hintCard;
    KTRCard? hintSource;
    Transform? hintDestination;

    /// <summary>Fits the flying card to a new size of the table.</summary>
    public void UpdateHintCardDimensions()
    {
        if (hintCard is not { Object.Active: true } card) return;

        card.UpdateNormalScale(hintSource!.GetNormalScale().X);
        // A flight under way gets new ends and keeps its progress; without one, the card belongs
        // at its destination.
        if (FindFlight() is { } flight) (flight.from, flight.to) = (Start, End);
        else card.Transform.LocalPosition = End;
    }

    /// <summary>Shows it with the present pictures.</summary>
    public void UpdateHintCardVisuals(KTRCardLoader loader, CardArt art)
    {
        if (!hintCard.Exists()) return;

        loader.SetCardImage(hintCard, KTRCard.Side.Front, art.Face);
        loader.SetCardImage(hintCard, KTRCard.Side.Back, art.Back);
    }

    /// <summary>All glows of hints are drawn with it.</summary>
    protected Material hintGlowMaterial { get; private set; } = null!;

    /// <summary>
    /// The glow comes until 0.25 s, the flight lasts until 0.75 s and the fading until 1 s. The
    /// card then stays active, though unseen, until it is cleaned up.
    /// </summary>
    protected void ShowHintCard(KTRCard source, Transform destination)
    {
        (hintSource, hintDestination) = (source, destination);
        if (hintCard.Exists()) KTRCard.CopyCard(source, hintCard);
        else hintCard = KTRHintCard.CreateHintCardFromSource(source, hintGlowMaterial);
        hintCard.Object.Active = true;
        // The last fade may have left a reused card transparent.
        hintCard.SetVertexColor(Color.White);
        hintCard.Transform.LocalPosition = Start;
        new KTRPositionTweener(Start, End, hintCard.Transform, new(MoveTime, FadeInTime, Easing.IOSEaseInOut)).Start();

        var (face, glow) = (hintCard.cardComponents!.Mesh, hintCard.hintGlow.glowRenderer.Mesh);
        new KTRVertexColorTweener(Unseen, Color.White, glow, new(FadeInTime, Easing: Easing.IOSEaseInOut)).Start();
        foreach (var mesh in new[] { face, glow })
            new KTRVertexColorTweener(Color.White, Unseen, mesh, new(FadeOutTime, FadeInTime + MoveTime, Easing.IOSEaseInOut)).Start();
    }

    protected virtual void CleanupHintsObjects()
    {
        if (!hintCard.Exists()) return;

        var tweens = KTRTweenManager.instance;
        // Tweeners are found by their target, and the show has three: the transform and the two
        // meshes.
        tweens.RemoveTweenersForTarget(hintCard.Transform);
        tweens.RemoveTweenersForTarget(hintCard.cardComponents!.Mesh!);
        tweens.RemoveTweenersForTarget(hintCard.hintGlow.glowRenderer.Mesh!);
        hintCard.Object.Active = false;
    }

    /// <summary>
    /// Start and End are local positions, so they fit only while source, destination and hint card
    /// share one space.
    /// </summary>
    Vector3 Start => hintSource!.GetLocalPositionAfterAnimationCompletes() with { Z = HINT_CARD_Z };
    Vector3 End => hintDestination!.LocalPosition with { Z = HINT_CARD_Z };

    KTRPositionTweener? FindFlight() => KTRTweenManager.instance.Find(hintCard!.Transform, static tweener => tweener is KTRPositionTweener) as KTRPositionTweener;
}
