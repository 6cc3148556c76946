namespace Gildrun.Ui.Kit;

/// <summary>Shows the state of a button by its face, by the colour of what is written on it, and by how deep it lies.</summary>
public sealed class ButtonFace : Component, IControlFace
{
    readonly record struct Writing(Graphic Graphic, Color? Color);

    readonly List<Writing> writings = [];
    ControlState state;

    /// <summary>Around what is written, while the button is not pressed.</summary>
    public Border Padding
    {
        get;
        set
        {
            field = value;
            if (Skin is not null) Show(instant: true);
        }
    }

    /// <summary>Can be exchanged at any time.</summary>
    public Skin Skin
    {
        get;
        set
        {
            field = value;
            Show(instant: true);
        }
    } = null!;

    /// <summary>Whether the button looks disabled while it takes taps all the same.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            field = value;
            Show(instant: true);
        }
    }

    /// <summary>Lets a text or an icon follow the state; without a colour of its own it takes that of the skin.</summary>
    public void Write(Graphic graphic, Color? color = null)
    {
        writings.Add(new(graphic, color));
        Show(instant: true);
    }

    void IControlFace.Show(ControlState newState, bool instant)
    {
        state = newState;
        Show(instant);
    }

    void Show(bool instant)
    {
        var shown = LooksDisabled ? ControlState.Disabled : state;
        Get<FadingFace>()!.Show(Skin[shown], shown, instant);
        foreach (var (graphic, color) in writings) graphic.Color = shown == ControlState.Disabled ? Skin.DisabledInk : color ?? Skin.Ink;

        var depth = shown == ControlState.Pressed ? Skin.Sinks : 0;
        Get<LineGroup>()!.Padding = Padding with { Top = Padding.Top + depth, Bottom = Padding.Bottom - depth };
    }
}
