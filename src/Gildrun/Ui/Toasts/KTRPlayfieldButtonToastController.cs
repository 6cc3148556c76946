using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A notice that grows out of a round button beside the table.</summary>
sealed class KTRPlayfieldButtonToastController : KTRToastController
{
    const float TOAST_DELAY = 0.2f, TOAST_DURATION = 0.2f;

    KTRTweenerBase? growth;

    public override bool IsMoving => growth is { tweenRunning: true };

    static float WindowMiddle => KTRUIManager.instance.uiRoot.Position.X;
    UIRect Origin => (UIRect)Rect.Parent!;

    public override void Show(KTRToastConfig config)
    {
        // It begins behind the middle of the button.
        Object.MoveFirst();
        Object.StandInRow(0);
        Object.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        var isLeft = Origin.Position.X < WindowMiddle;
        Rect.Pivot = new(isLeft ? 0 : 1, 0.5f);
        var face = AddNotice(config).Get<ButtonFace>()!;
        var covered = Origin.Size.X / 2;
        face.Padding = isLeft ? face.Padding with { Left = face.Padding.Left + covered } : face.Padding with { Right = face.Padding.Right + covered };
        Rect.LocalScale = new(0, 1, 1);
        growth = Rect.ScaleTo(Vector3.One, TOAST_DURATION, delay: TOAST_DELAY);
    }

    public override void Leave() => growth = Rect.ScaleTo(new Vector3(0, 1, 1), TOAST_DURATION);

    public override void OnRectChanged() { }
}
