/*
 * Puts a cover on the UI root while input is blocked, and can darken it. SetEnabled creates and
 * destroys the picture that SetDimmed colours, so blocking has to come first. A call that asks for
 * the present state returns early, and SetDimmed then leaves its callback unrun.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Lies over the whole screen and takes every click, unseen or dark.</summary>
public sealed class KTRInputBlocker
{
    static readonly Color DIM_COLOR = Color.Black.WithAlpha(0.75f);

    const float DIM_ANIM_IN_TIME = 0.13f;

    Picture? inputBlockerImage;
    KTRTweenerBase? dimTweener;

    public bool enabled { get; private set; }
    public bool dimmed { get; private set; }

    public void SetEnabled(bool shouldBlock)
    {
        if (shouldBlock == enabled) return;

        enabled = shouldBlock;
        if (shouldBlock)
        {
            inputBlockerImage = KTRUIManager.instance.uiRoot.Object.AddCover("Input blocker", sprite: null);
            (inputBlockerImage.Color, inputBlockerImage.TakesHits) = (Color.Clear, true);
            return;
        }
        // Comes before the picture goes, because SetDimmed returns early without one and dimmed
        // would stay true.
        SetDimmed(false);
        inputBlockerImage.OrNull()?.Object.Destroy();
        inputBlockerImage = null;
    }

    /// <summary>Only while it is enabled. It darkens slowly, and clears at once.</summary>
    public void SetDimmed(bool shouldDim, Action? onAnimationComplete = null)
    {
        if (shouldDim == dimmed || !inputBlockerImage.Exists()) return;

        dimmed = shouldDim;
        // Brings a running fade to its end and runs its callback, so whoever began it still hears
        // of it.
        dimTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
        dimTweener = null;
        if (shouldDim)
        {
            dimTweener = inputBlockerImage.ColorTo(DIM_COLOR, DIM_ANIM_IN_TIME, then: onAnimationComplete);
            return;
        }
        inputBlockerImage.Color = Color.Clear;
        onAnimationComplete?.Invoke();
    }
}
