namespace Gildrun.Ui;

/// <summary>Reacts to what the system covers of the screen, for as long as it is enabled.</summary>
public abstract class SafeAreaFollower : Component
{
    public abstract void UpdateSafeArea(KTRLayout layout);

    /// <summary>Puts back what was authored.</summary>
    protected abstract void Restore();

    protected override void OnEnabled()
    {
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(UpdateSafeArea);
        UpdateSafeArea(KTRUIManager.currentLayout);
    }

    protected override void OnDisabled()
    {
        if (KTRUIManager.instance.Exists()) KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(UpdateSafeArea);
        Restore();
    }

    /// <summary>Only these edges, some of them the other way round.</summary>
    protected static Border Choose(Border insets, SafeAreaEdges edges, SafeAreaEdges inverted)
    {
        return new(
            Sign(SafeAreaEdges.Left) * insets.Left, Sign(SafeAreaEdges.Bottom) * insets.Bottom,
            Sign(SafeAreaEdges.Right) * insets.Right, Sign(SafeAreaEdges.Top) * insets.Top);

        int Sign(SafeAreaEdges edge) => !edges.HasFlag(edge) ? 0 : inverted.HasFlag(edge) ? -1 : 1;
    }
}
