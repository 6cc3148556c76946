namespace Gildrun.Ui;

/// <summary>Takes the place of what the system says of the free part of the screen. All insets are fractions of the screen.</summary>
public sealed class KTRDebugSafeAreaInsets
{
    public enum SafeAreaType
    {
        Fullscreen = 0, iPhoneX = 1, iPhone14ProMax = 2, iPadPro11 = 3, iPadPro13 = 4, SingleEdge = 5, DoubleEdgeAsymmetrical = 6, Custom = 7,
    }

    public bool enabled;
    public SafeAreaType safeAreaType;
    public bool inverted;
    public float portraitLeft, portraitTop, portraitRight, portraitBottom;
    public float landscapeLeft, landscapeTop, landscapeRight, landscapeBottom;

    /// <summary>In pixels, from the lower left.</summary>
    public Rect GetCurrSafeAreaRect()
    {
        if (!enabled) return new(0, 0, Screen.Width, Screen.Height);

        var (left, bottom, right, top) = KTRUIManager.isPortrait
            ? (portraitLeft, portraitBottom, portraitRight, portraitTop)
            : (landscapeLeft, landscapeBottom, landscapeRight, landscapeTop);
        return Rect.FromEdges(left * Screen.Width, bottom * Screen.Height, (1 - right) * Screen.Width, (1 - top) * Screen.Height);
    }
}
