using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Lets a small text take more room where the window is so small that nobody could read it otherwise.</summary>
sealed class ReadableText : Component
{
    const float SmallestSize = 11;
    const float LargestGrowth = 1.5f;

    // An explanation that may take another line does so before it gets much smaller. Titles are often a single word, which would be divided.
    const float MostShrinking = 0.85f;
    const float RoomForThat = 1.25f;

    Label label = null!;
    TextStyle usual = null!;

    protected override void OnCreated()
    {
        label = Get<Label>()!;
        usual = label.Style;
    }

    protected override void OnEnabled()
    {
        if (!KTRUIManager.instance.Exists()) return;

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
        var size = Math.Clamp(wanted, usual.Size, usual.Size * LargestGrowth);
        var takesTwoLines = size > usual.Size && usual.Wraps && usual.Size < Style.RowText.Size;
        var smallest = takesTwoLines ? size * MostShrinking : usual.SmallestSize;
        if (Get<TextHeight>() is { } height) height.Growth = takesTwoLines ? RoomForThat : 1;
        label.Style = label.Style with { Size = size, SmallestSize = smallest };
    }
}
