namespace Gildrun.Ui.Kit;

/// <summary>How a button looks in each of its states, and the colour of what is written on it.</summary>
public sealed record Skin(Sprite? Normal, Sprite? Hover, Sprite? Pressed, Sprite? Disabled, Color Ink)
{
    const float ButtonBorder = 50;

    /// <summary>How far the writing goes down with the face when it is pressed.</summary>
    public float Sinks { get; init; } = 6;

    /// <summary>What is written on a button that can't be pressed.</summary>
    public Color DisabledInk { get; init; } = Style.DisabledInk;

    public static readonly Skin Row = new(Frames.Row, Frames.RowHover, Frames.RowHover, Frames.Row, Style.Ink) { Sinks = 0 };

    public static readonly Skin Toast = new(Frames.Toast, Frames.Toast, Frames.Toast, Frames.Toast, Style.Ivory) { Sinks = 0 };

    public static readonly Skin Link = new(null, Frames.Row, Frames.RowHover, null, Style.Moss) { Sinks = 0 };

    public static readonly Skin NightLink = Link with { Hover = null, Pressed = null, Ink = Style.LightGold };

    /// <summary>The main button on a dark bar.</summary>
    public static readonly Skin DarkBar = For(ButtonStyle.Green) with { Disabled = Frames.Load("button-dark-disabled", ButtonBorder), DisabledInk = Style.DisabledPaleInk };

    /// <summary>The large button in the middle of the toolbar.</summary>
    public static readonly Skin Play = Rimmed("play", 0, Style.Ivory);

    /// <summary>The button below the piles.</summary>
    public static readonly Skin Draw = Rimmed("draw", 74, Style.LightGold);

    public static Skin For(ButtonStyle style) => Load("button", style, ButtonBorder);

    public static Skin Round(ButtonStyle style) => Load("round", style, border: 0);

    internal Sprite? this[ControlState state] => state switch
    {
        ControlState.Highlighted => Hover,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };

    static Skin Rimmed(string name, float border, Color ink) =>
        new(Frames.Load(name, border), Frames.Load($"{name}-hover", border), Frames.Load($"{name}-pressed", border), Frames.Load($"{name}-disabled", border), ink)
        {
            Sinks = 5,
            DisabledInk = Style.DisabledPaleInk,
        };

    static Skin Load(string shape, ButtonStyle style, float border)
    {
        var name = $"{shape}-{style.ToString().ToLowerInvariant()}";
        return new(
            Frames.Load(name, border), Frames.Load($"{name}-hover", border), Frames.Load($"{name}-pressed", border), Frames.Load($"{shape}-disabled", border), InkOn(style));
    }

    static Color InkOn(ButtonStyle style) => style switch
    {
        ButtonStyle.Green => Style.Ivory,
        ButtonStyle.Gold => Style.DarkInk,
        ButtonStyle.Ivory => Style.Spruce,
        _ => Color.White,
    };
}
