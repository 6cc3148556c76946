/*
 * Lays a background under the cards in the size of the camera's rectangle, either at once or with
 * the old one fading out. Both ways first end a running fade, whose completion destroys the old
 * object, so one fade at most is under way.
 */
using Gildrun.Services;

namespace Gildrun.CardGame;

public abstract partial class KTRPlayfield
{
    const float TransitionDuration = 2;

    public KTRBackground background = null!;

    KTRTweenerBase? fadeBackgroundTweener;

    public void ChangeBackground(KTRBackgroundDefinition newBackground)
    {
        if (positioner.cameraRect.Width == 0) positioner.CalcCameraRect();
        CancelBackgroundTransition();
        background.ChangeBackground(newBackground, positioner.cameraRect.Width, positioner.cameraRect.Height);
    }

    /// <summary>The old background fades away in front of the new one.</summary>
    public void TransitionBackground(KTRBackgroundDefinition oldBackground, KTRBackgroundDefinition newBackground, float duration = TransitionDuration)
    {
        CancelBackgroundTransition();
        var old = background;
        // From here the field means the copy; the former object lives only until its fade
        // completes.
        background = old.Object.Copy(old.Object.Parent).Get<KTRBackground>()!;
        old.Name += " (Old)";
        old.Transform.LocalPosition -= Vector3.UnitZ;
        ChangeBackground(newBackground);

        var tint = oldBackground.backgroundTint;
        // Set only after ChangeBackground, which cancels the fade it finds here and would end this
        // one at once.
        fadeBackgroundTweener = new KTRGenericTweener(progress => old.SetBackgroundColor(tint.WithAlpha(1 - progress)), new(duration, OnComplete: () =>
        {
            old.Object.Destroy();
            fadeBackgroundTweener = null;
        }));
        fadeBackgroundTweener.Start();
    }

    /// <summary>Ends a running fade at once.</summary>
    public void CancelBackgroundTransition() => fadeBackgroundTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
}
