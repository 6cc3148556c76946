using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Two players side by side. Who leads stands higher.</summary>
public sealed class KTRMultiplayerBarElements : KTRMultiLayoutElementBase
{
    const float leadChangeAnimationDuration = 0.25f;

    /// <summary>Moves with the toolbar below it.</summary>
    public KTRToggleableAnchorContainer barContainer = null!;

    /// <summary>The bar may begin below the top of the toolbar, beside the large button.</summary>
    public float offsetFromTopOfToolbar;
    public float winningPlayerMeterYOffset, losingPlayerMeterYOffset;
    public KTRMultiplayerPlayerBar leftPlayerBar = null!, rightPlayerBar = null!;
    public GlowBurst centerParticleAnim = null!;

    public void UpdateScores(KTRMultiplayerPlayerScore first, KTRMultiplayerPlayerScore second, bool animate, bool movesBars)
    {
        leftPlayerBar.UpdateScore(first, animate);
        rightPlayerBar.UpdateScore(second, animate);
        if (!movesBars) return;

        Raise(leftPlayerBar, first.Score.CompareTo(second.Score));
        Raise(rightPlayerBar, second.Score.CompareTo(first.Score));
    }

    void Raise(KTRMultiplayerPlayerBar bar, int lead)
    {
        var height = lead > 0 ? winningPlayerMeterYOffset : lead < 0 ? losingPlayerMeterYOffset : 0;
        if (bar.Rect.AnchoredPosition.Y != height) bar.Rect.MoveTo(bar.Rect.AnchoredPosition with { Y = height }, leadChangeAnimationDuration);
    }
}
