/*
 * Sends the cards around a path read from a drawing. PlaceCards must come first, as it sets the
 * times and loads bezierCurvePath, from which DoPerformanceUpdate moves each place in every frame.
 * There is no beginning or end of its own: FadeOut finishes the sequence once the last card is
 * gone.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards run along a drawn line, one behind the other, and fade away.</summary>
/// <param name="stepSpeedFactor">How often they go around in the whole time.</param>
/// <param name="cardsAlignWithPath">They turn their heads where they go.</param>
public sealed class KTRWinningAnimationSVGPath(string drawing, float stepSpeedFactor, bool cardsAlignWithPath) : KTRWinningAnimationCascade
{
    const float PERFORMANCE_TIME = 11;
    const float FADE_OUT_DELAY = 5.25f;
    const float FADE_OUT_TIME = 0.75f;
    const float FADE_OUT_STAGGER = 0.05f;

    KTRBezierPath bezierCurvePath = new();

    protected override void PlaceCards()
    {
        (beginDuration, performanceDuration, endDuration) = (0, PERFORMANCE_TIME, 0);
        bezierCurvePath = KTRBezierPathSVGParser.CreateBezierPathFromTextAsset(drawing, 1) ?? new();
        // The first image in the same drawing gives the size for all cards.
        var cardScale = KTRWinningAnimationSVGParser.ParseCardSize(drawing, deck, cardRect);
        for (var i = 0; i < cards.Count; i++)
        {
            var place = AddPlace(cards[i]);
            (place.position, place.scale) = (bezierCurvePath.GetPointOnPath(i / (float)cards.Count), cardScale);
        }
    }

    protected override void PositionCardsForBeginning()
    {
        // Half the window and half a card's diagonal: outside the upper left corner.
        var corner = (screenRect.Size + new Vector2(cardRect.Size.Length())) / 2;
        var from = screenRect.Center + corner * new Vector2(-1, 1);
        foreach (var card in cards) card.Transform.LocalPosition = new(from, card.Transform.LocalPosition.Z);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var passed = stepSpeedFactor * elapsedPerformanceTime / performanceDuration;
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            // Cards keep even gaps, and the remainder closes the round: with half a round passed,
            // card 26 of 52 is at 0.5 + 0.5, so at 0 again.
            bezierCurvePath.GetPointAndTanAlongPath((passed + i / (float)cardDestinations.Count) % 1, out var point, out var tangent);
            place.Move(new(point.X, point.Y));
            // Not its place, which would swing a card around that is still on its way there.
            if (cardsAlignWithPath) place.card.Transform.LocalRotation = Angles.Between(Vector3.UnitY, tangent);
        }
        FadeOut(elapsedPerformanceTime * HasteFor(PERFORMANCE_TIME));
    }

    void FadeOut(float elapsed)
    {
        var left = 1f;
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            // With 52 cards the last begins at 5.25 + 51 * 0.05 = 7.8 and is gone at 8.55.
            left = 1 - Math.Clamp((elapsed - FADE_OUT_DELAY - FADE_OUT_STAGGER * i) / FADE_OUT_TIME, 0, 1);
            if (left < 1) cardDestinations[i].card.SetVertexColor(Color.White.WithAlpha(KTRTweenerBase.EaseValue(Easing.IOSEaseInOut, left)));
        }
        // Holds the last card's value, which reaches exactly 0 through the clamp. Without places
        // it stays 1, and nothing is cancelled here.
        if (left == 0) CancelSequence(performCallback: true, immediate: true);
    }
}
