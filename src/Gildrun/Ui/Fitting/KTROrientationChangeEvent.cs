namespace Gildrun.Ui;

/// <summary>Tells when the window turns from upright to wide or back. The first size always counts as a turn.</summary>
public sealed class KTROrientationChangeEvent : Component, IRectListener
{
    public WidgetEvent changedToLandscape { get; } = new();
    public WidgetEvent changedToPortrait { get; } = new();

    public ScreenOrientation? currentScreenOrientation { get; private set; }

    public void OnRectChanged()
    {
        if (!IsLive || Screen.Orientation == currentScreenOrientation) return;

        currentScreenOrientation = Screen.Orientation;
        (currentScreenOrientation == ScreenOrientation.Portrait ? changedToPortrait : changedToLandscape).Invoke();
    }
}
