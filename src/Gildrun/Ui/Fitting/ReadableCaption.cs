namespace Gildrun.Ui;

/// <summary>Lets a caption take more of its bar where the window is so small that nobody could read it otherwise.</summary>
sealed class ReadableCaption : Component
{
    const float SmallestSize = 11;
    const float LargestGrowth = 1.5f;

    Label label = null!;
    float usualSize;

    protected override void OnCreated()
    {
        label = Get<Label>()!;
        usualSize = label.Style.Size;
    }

    protected override void OnEnabled()
    {
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(Fit);
        Fit(KTRUIManager.currentLayout);
    }

    protected override void OnDisabled()
    {
        if (KTRUIManager.instance.Exists()) KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(Fit);
    }

    void Fit(KTRLayout _)
    {
        var wanted = SmallestSize / KTRUIManager.instance.GetCanvasScaleFactor().Y;
        label.Style = label.Style with { Size = Math.Clamp(wanted, usualSize, usualSize * LargestGrowth) };
    }
}
