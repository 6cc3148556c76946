/*
 * Places a toast under the button's rect and scales it from zero to full size and back. Show
 * builds the notice and picks the side it opens to; that choice is made again at each screen size
 * change until the object is destroyed. IsMoving tells the manager when growing or shrinking is
 * over.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A notice that grows out of a round button beside the table.</summary>
sealed class KTRPlayfieldButtonToastController : KTRToastController
{
    const float TOAST_DELAY = 0.2f, TOAST_DURATION = 0.2f;

    KTRTweenerBase? growth;
    ButtonFace face = null!;
    Border padding;

    public override bool IsMoving => growth is { tweenRunning: true };

    static float WindowMiddle => KTRUIManager.instance.uiRoot.Position.X;
    UIRect Origin => (UIRect)Rect.Parent!;

    public override void Show(KTRToastConfig config)
    {
        // It begins behind the middle of the button.
        Object.MoveFirst();
        Object.Add<LayoutElement>(static size => size.IsIgnored = true);
        Object.StandInRow(0);
        Object.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        face = AddNotice(config).Get<ButtonFace>()!;
        // Kept as built, because TurnToMiddle adds to it anew each time and the sum would
        // otherwise pile up.
        padding = face.Padding;
        TurnToMiddle(KTRUIManager.currentLayout);
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(TurnToMiddle);
        Rect.LocalScale = Vector3.Zero;
        growth = Rect.ScaleTo(1, TOAST_DURATION, Easing.QuadOut, TOAST_DELAY);
    }

    public override void Leave() => growth = Rect.ScaleTo(0, TOAST_DURATION, Easing.QuadIn);

    /// <summary>
    /// The base would place it from the upper edge; here it stays at its button.
    /// </summary>
    public override void OnRectChanged() { }

    protected override void OnDestroyed() => KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(TurnToMiddle);

    // In another window the button may stand on the other side.
    void TurnToMiddle(KTRLayout currentLayout)
    {
        var isLeft = Origin.Position.X < WindowMiddle;
        var covered = Origin.Size.X / 2;
        Rect.Pivot = new(isLeft ? 0 : 1, 0.5f);
        // A button 100 wide adds 50 on the side where it overlaps the notice.
        face.Padding = isLeft ? padding with { Left = padding.Left + covered } : padding with { Right = padding.Right + covered };
    }
}
