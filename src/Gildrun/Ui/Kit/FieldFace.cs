namespace Gildrun.Ui.Kit;

/// <summary>The frame of a text field: green while it takes the keys, red while something is wrong with its text.</summary>
public sealed class FieldFace(Picture frame) : IControlFace
{
    bool isSelected;

    public bool IsWrong
    {
        get;
        set
        {
            field = value;
            ShowFrame();
        }
    }

    public void Show(ControlState state, bool instant)
    {
        isSelected = state is ControlState.Selected or ControlState.Pressed;
        ShowFrame();
    }

    void ShowFrame() => frame.Sprite = IsWrong ? Frames.WrongField : isSelected ? Frames.SelectedField : Frames.Field;
}
