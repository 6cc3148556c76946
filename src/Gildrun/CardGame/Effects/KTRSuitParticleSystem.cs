using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A burst of suit signs for a card that leaves the table.</summary>
public sealed class KTRSuitParticleSystem : Component
{
    public static readonly Color RED_FADE_COLOR = new(1, 0, 0, 0.5f);
    public static readonly Color BLACK_FADE_COLOR = new(0.3f, 0.3f, 0.3f, 0.5f);

    // A smaller change of the card's size can't be seen.
    const float LeastScaleChange = 0.1f;

    public Particles suitParticles = null!;
    public int particleEmitCountMin, particleEmitCountMax;

    float lastScale;

    public void SetScale(float newScale)
    {
        if (MathF.Abs(newScale - lastScale) <= LeastScaleChange) return;

        lastScale = newScale;
        Transform.LocalScale = new(newScale);
    }

    public void SetParticleColor(Suit cardSuit) =>
        suitParticles.StartColor = KTRCard.GetStandardColorForSuit(cardSuit) == KTRCard.SuitColor.Red ? RED_FADE_COLOR : BLACK_FADE_COLOR;

    public void Emit() => Emit(Dice.Next(particleEmitCountMin, particleEmitCountMax + 1));

    /// <summary>Frames come at full rate as long as particles fly.</summary>
    public void Emit(int numParticles)
    {
        suitParticles.Emit(numParticles);
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(BlockFrameRateLimiter);
    }

    public void Clear()
    {
        suitParticles.Clear();
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(BlockFrameRateLimiter);
    }

    bool BlockFrameRateLimiter() => suitParticles.IsAlive;
}
