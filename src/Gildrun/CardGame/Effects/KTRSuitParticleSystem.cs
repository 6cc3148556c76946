using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A burst of suit signs over a card, and a glow behind it that comes and goes.</summary>
public sealed class KTRSuitParticleSystem : Component, IEachFrame
{
    public static readonly Color RED_FADE_COLOR = new(1, 0, 0, 0.5f);
    public static readonly Color BLACK_FADE_COLOR = new(0.3f, 0.3f, 0.3f, 0.5f);

    // On dark cards the others could hardly be seen.
    public static readonly Color GOLD_FADE_COLOR = new(0.9f, 0.6f, 0.2f, 0.5f);
    public static readonly Color BLUE_FADE_COLOR = new(0.65f, 0.8f, 1, 0.5f);

    // A smaller change of the card's size can't be seen.
    const float LeastScaleChange = 0.1f;

    public Particles suitParticles = null!;
    public int particleEmitCountMin, particleEmitCountMax;

    public MeshRenderer bgGlowMesh = null!;
    public Color bgFinalGlowColor;

    /// <summary>How much of the glow comes, and goes, in a second.</summary>
    public float bgGrowVal, bgDecayVal;

    float lastScale;
    float bgPercent;
    bool isBgGrowing;

    public void SetScale(float newScale, float glowDepth)
    {
        if (MathF.Abs(newScale - lastScale) <= LeastScaleChange) return;

        lastScale = newScale;
        Transform.LocalScale = new(newScale);
        bgGlowMesh.Transform.Position = bgGlowMesh.Transform.Position with { Z = glowDepth };
    }

    public void SetParticleColor(Suit cardSuit, bool isOnDarkCards) =>
        suitParticles.StartColor = KTRCard.GetStandardColorForSuit(cardSuit) == KTRCard.SuitColor.Red
            ? isOnDarkCards ? GOLD_FADE_COLOR : RED_FADE_COLOR
            : isOnDarkCards ? BLUE_FADE_COLOR : BLACK_FADE_COLOR;

    public void Emit() => Emit(Dice.Next(particleEmitCountMin, particleEmitCountMax + 1));

    /// <summary>Frames come at full rate as long as something of it is seen.</summary>
    public void Emit(int numParticles)
    {
        isBgGrowing = true;
        suitParticles.Emit(numParticles);
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(BlockFrameRateLimiter);
    }

    public void Clear()
    {
        (bgPercent, isBgGrowing) = (0, false);
        ShowGlow();
        suitParticles.Clear();
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(BlockFrameRateLimiter);
    }

    public void EachFrame()
    {
        if (!isBgGrowing && bgPercent <= 0) return;

        bgPercent = Math.Clamp(bgPercent + Clock.Delta * (isBgGrowing ? bgGrowVal : -bgDecayVal), 0, 1);
        isBgGrowing &= bgPercent < 1;
        ShowGlow();
    }

    protected override void OnDestroyed() => KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(BlockFrameRateLimiter);

    bool BlockFrameRateLimiter() => suitParticles.IsAlive || bgPercent > 0;

    void ShowGlow()
    {
        var color = bgFinalGlowColor.WithAlpha(bgFinalGlowColor.A * bgPercent);
        bgGlowMesh.Mesh!.Colors = [color, color, color, color];
    }
}
