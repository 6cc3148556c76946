/*
 * Shows one player's score, colour and fill, and lets the fill glide to a new value. The target is
 * remembered apart from the visible fill, so a repeated score does not restart a running tween.
 */
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>One of the two players of a match: who it is, and how far they have come.</summary>
public sealed class KTRMultiplayerPlayerBar : Component
{
    const float FILL_TWEEN_DURATION = 0.3f;

    public Label nameLabel = null!, scoreLabel = null!;
    public KTRHorizontalFill fill = null!;
    public Picture fillImage = null!, playerAvatar = null!;
    public Particles barParticles = null!;

    KTRGenericTweener? fillTweener;
    /// <summary>
    /// Outside the range of 0 to 1, so the first score sets the fill even when it is 0.
    /// </summary>
    float targetFillAmount = -1;

    public void UpdateScore(KTRMultiplayerPlayerScore score, bool animate)
    {
        scoreLabel.Text = score.Score.ToDelimitedString();
        fillImage.Color = score.Color;
        if (score.Fill == targetFillAmount) return;

        fillTweener?.Remove();
        targetFillAmount = score.Fill;
        // The glide starts where the bar stands now, even if the former tween had not arrived.
        var start = fill.FillAmount;
        if (animate)
        {
            fillTweener = new(progress => fill.FillAmount = float.Lerp(start, score.Fill, progress), new(FILL_TWEEN_DURATION, Easing: Easing.QuadOut));
            fillTweener.Start();
        }
        else fill.FillAmount = score.Fill;
    }

    // The other layout is shown now.
    protected override void OnDisabled()
    {
        // The fill has to reach its target here, since UpdateScore skips a value equal to
        // targetFillAmount.
        fillTweener?.Remove(tweenValueToEnd: true);
        fillTweener = null;
    }
}
