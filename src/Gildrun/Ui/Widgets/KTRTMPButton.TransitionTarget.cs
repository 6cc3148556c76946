namespace Gildrun.Ui;

public partial class KTRTMPButton
{
    /// <summary>A graphic that follows the state of a button in colours of its own.</summary>
    public sealed record TransitionTarget(Graphic graphic, StateColors colors)
    {
        internal void Show(ControlState state, bool instant)
        {
            if (graphic.Object.ActiveInTree) graphic.FadeTint(colors[state], instant ? 0 : colors.FadeTime);
        }
    }
}
