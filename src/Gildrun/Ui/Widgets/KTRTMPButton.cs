namespace Gildrun.Ui;

/// <summary>A button with a label, which can tint further graphics along with its own.</summary>
public partial class KTRTMPButton : Button
{
    public readonly List<TransitionTarget> additionalTransitionTargets = [];
    public Label label = null!;

    /// <summary>It still takes clicks.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            Refresh();
        }
    }

    public void SetButtonColorToNormalButtonColor()
    {
        foreach (var target in additionalTransitionTargets) target.Show(ControlState.Normal, instant: true);
    }

    protected override void ShowState(ControlState state, bool instant)
    {
        if (LooksDisabled) state = ControlState.Disabled;
        base.ShowState(state, instant);
        foreach (var target in additionalTransitionTargets) target.Show(state, instant);
    }
}
