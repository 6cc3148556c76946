namespace Gildrun.Ui;

/// <summary>A piece of the interface that slides in and out of sight.</summary>
public abstract class KTRToggleableContainerBase : Component
{
    // Shorter durations count as none.
    protected const float ROUNDING_ERROR = 0.001f;

    /// <summary>What was asked for last, also while it still moves.</summary>
    public bool isShowing { get; protected set; } = true;

    /// <summary>The callback of an interrupted change never runs.</summary>
    public abstract void SetVisibility(bool shouldShow, bool animate = true, Action? callback = null);
}
