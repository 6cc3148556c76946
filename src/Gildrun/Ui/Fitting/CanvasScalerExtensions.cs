namespace Gildrun.Ui;

public static class CanvasScalerExtensions
{
    /// <summary>Measures the canvas for the shape that the window has now: its short side always has the same number of units.</summary>
    public static void FitToWindow(this CanvasScaler scaler)
    {
        scaler.ReferenceSize = new(KTRUIManager.TARGET_HEIGHT);
        scaler.Match = KTRUIManager.isPortrait ? 0 : 1;
        scaler.ForceUpdate();
    }
}
