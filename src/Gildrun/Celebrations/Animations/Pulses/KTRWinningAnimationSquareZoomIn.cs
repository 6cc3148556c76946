/*
 * Sends one card to the middle with each pulse, then all of them to the frame with the last. The
 * pulse before the last is longer, so that the last card arrives before the pile opens. A time
 * limit shortens only the gathering and the opening, through Share, and leaves the short beat
 * between the cards as it is.
 */
namespace Gildrun.Celebrations;

/// <summary>The cards gather in one pile, which opens into a frame around the window.</summary>
public sealed class KTRWinningAnimationSquareZoomIn : KTRWinningAnimationPulse
{
    const float CARD_INTRO_TWEEN_DURATION = 1, BASE_PULSE_DURATION = 0.025f, FINAL_PULSE_DURATION = 4;
    const int Sides = 4;

    protected override int pulseCount => cards.Count + 1;

    protected override float pulseDuration =>
        IsLastPulse ? FINAL_PULSE_DURATION * Share
        : currentPulse == pulseCount - 1 ? CARD_INTRO_TWEEN_DURATION * Share + BASE_PULSE_DURATION
        : BASE_PULSE_DURATION;

    /// <summary>Of their usual time: a limit shortens both ways alike.</summary>
    float Share => timeLimit > 0 && timeLimit < GetDuration() ? 1 - (GetDuration() - timeLimit) / (CARD_INTRO_TWEEN_DURATION + FINAL_PULSE_DURATION) : 1;

    /// <summary>
    /// With 52 cards this is 53 * 0.025 + 1 + 4 = 6.325 seconds. A limit of 5 then makes Share 1 -
    /// 1.325 / 5 = 0.735.
    /// </summary>
    public override float GetDuration() => pulseCount * BASE_PULSE_DURATION + CARD_INTRO_TWEEN_DURATION + FINAL_PULSE_DURATION;

    protected override void DoPulse()
    {
        if (!IsLastPulse)
        {
            // The first pulse is 1, so it moves card 0.
            MoveCard(cards[currentPulse - 1], Vector2.Zero, CARD_INTRO_TWEEN_DURATION * Share);
            return;
        }
        for (var i = 0; i < cards.Count; i++) MoveCard(cards[i], PlaceInFrame(i), pulseDuration);
    }

    /// <summary>Just outside of the window, from the upper left corner with the clock.</summary>
    Vector2 PlaceInFrame(int card)
    {
        // Needs at least four cards. Of 52 each side gets 13, and card 13 begins the right side in
        // the upper right corner, because each side leaves its end to the next.
        var cardsPerSide = cards.Count / Sides;
        var along = card % cardsPerSide / (float)cardsPerSide;
        var (left, right) = (screenRect.Left - cardRect.Width / 2, screenRect.Right + cardRect.Width / 2);
        var (bottom, top) = (screenRect.Bottom - cardRect.Height / 2, screenRect.Top + cardRect.Height / 2);
        return (card / cardsPerSide) switch
        {
            0 => new(float.Lerp(left, right, along), top),
            1 => new(right, float.Lerp(top, bottom, along)),
            2 => new(float.Lerp(right, left, along), bottom),
            _ => new(left, float.Lerp(bottom, top, along)),
        };
    }
}
