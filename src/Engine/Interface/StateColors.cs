using Engine.Maths;

namespace Engine.Interface;

/// <summary>The tint of a graphic in each state of a control, and the seconds that a change takes.</summary>
public readonly record struct StateColors(
    Color Normal, Color Highlighted, Color Pressed, Color Selected, Color Disabled, float Multiplier = 1, float FadeTime = 0.1f)
{
    static readonly Color Light = new(0.96f, 0.96f, 0.96f), Dark = new(0.78f, 0.78f, 0.78f);

    public static readonly StateColors Default = new(Color.White, Light, Dark, Light, Dark.WithAlpha(0.5f));

    /// <summary>For controls that show their state in another way.</summary>
    public static readonly StateColors None = new(Color.White, Color.White, Color.White, Color.White, Color.White);

    /// <summary>The tint of a state, multiplied.</summary>
    public Color this[ControlState state] => state switch
    {
        ControlState.Normal => Normal,
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        _ => Disabled,
    } * Multiplier;
}
