namespace Gildrun.Ui.Kit;

/// <summary>Lets a row with a tick answer the pointer.</summary>
sealed class ChoiceFace(FadingFace row) : IControlFace
{
    public void Show(ControlState state, bool instant) =>
        row.Show(state is ControlState.Highlighted or ControlState.Pressed ? Frames.RowHover : Frames.Row, state, instant);
}
