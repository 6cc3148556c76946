namespace Gildrun.Ui;

/// <summary>A screen that has other elements for other layouts.</summary>
public interface KTRIMultiLayoutUI : KTRIUIView
{
    void Init(KTRLayout currentLayout, KTRLayout supportedLayouts);
    void HandleScreenSizeChanged(KTRLayout currentLayout);

    /// <summary>Whether what the screen leaves free at the edges has to be black.</summary>
    bool ShouldDoSpecialFullscreenDim();
}
