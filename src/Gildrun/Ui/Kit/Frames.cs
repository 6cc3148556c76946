namespace Gildrun.Ui.Kit;

/// <summary>Faces of panels and controls, whose corners keep their size when they are stretched.</summary>
public static class Frames
{
    /// <summary>How far the ground of a bar goes on beyond the edges of the window, below what a system bar covers.</summary>
    public const float Beyond = 400;

    static readonly Dictionary<string, Sprite> loaded = [];

    public static Sprite Panel => Load("panel", 100);
    public static Sprite NightPanel => Load("panel-night", 100);
    public static Sprite PanelShadow => Load("panel-shadow", 70);
    public static Sprite Row => Load("row", 32);
    public static Sprite RowHover => Load("row-hover", 32);
    public static Sprite MarkedRow => Load("row-marked", 32);

    /// <summary>A piece of the table, for cards that are shown on a panel.</summary>
    public static Sprite Felt => Load("felt", 32);
    public static Sprite Field => Load("field", 32);
    public static Sprite SelectedField => Load("field-focus", 32);
    public static Sprite WrongField => Load("field-error", 32);
    public static Sprite SelectorTrack => Load("selector-track", 32);
    public static Sprite SelectorThumb => Load("selector-thumb", 26);
    public static Sprite SelectorThumbDisabled => Load("selector-thumb-disabled", 26);
    public static Sprite ToggleOn => Load("toggle-on");
    public static Sprite ToggleOff => Load("toggle-off");
    public static Sprite ToggleKnob => Load("toggle-knob");
    public static Sprite SliderTrack => Load("slider-track", 8);
    public static Sprite SliderFill => Load("slider-fill", 8);
    public static Sprite SliderFillDisabled => Load("slider-fill-disabled", 8);
    public static Sprite SliderKnob => Load("slider-knob");
    public static Sprite SliderKnobDisabled => Load("slider-knob-disabled");
    public static Sprite ProgressTrack => Load("progress-track", 18);
    public static Sprite NightProgressTrack => Load("progress-track-night", 18);
    public static Sprite ProgressFill => Load("progress-fill", 14);
    public static Sprite Badge => Load("badge", 30);
    public static Sprite VideoMark => Load("badge-video");

    // The bars over the table, each with a line where the table begins.
    public static Sprite TopBar => Load("bar-top", 6);
    public static Sprite BottomBar => Load("bar-bottom", 6);
    public static Sprite BottomBarSwell => Load("bar-swell", 80);
    public static Sprite LeftTab => Load("tab-left", 62);
    public static Sprite RightTab => Load("tab-right", 62);

    public static Sprite Toast => Load("toast", 56);

    /// <summary>The same for a single word: its ends are half as wide.</summary>
    public static Sprite Pill => new(Toast.Texture, border: Toast.Border, pixelsPerUnit: 2);

    /// <summary>The same for a harder task.</summary>
    public static Sprite ChallengePlate => Load("plate-challenge", 56);

    /// <summary>Chosen cards and pictures; lies 12 outside of their edge.</summary>
    public static Sprite Chosen => Load("card-selected", 32);

    /// <summary>Around a picture that hangs alone; lies 14 outside of its edge.</summary>
    public static Sprite PictureFrame => Load("picture-frame", 24);

    /// <summary>The same for one that hangs askew, with smooth edges; lies 18 outside of the picture.</summary>
    public static Sprite TiltedPictureFrame => Load("picture-frame-tilted", 28);

    /// <summary>Lies over a picture on a panel and rounds its corners.</summary>
    public static Sprite PictureCorners => Load("picture-corners", 32);

    /// <summary>White, for small words over a picture; to be tinted.</summary>
    public static Sprite Plate => Load("dot", 12);

    /// <summary>A gold line with a knot, below titles.</summary>
    public static Sprite Rule => Load("rule");

    /// <summary>White from nothing at the top to full at the bottom.</summary>
    public static Sprite Fade => Load("fade");
    public static Sprite ScrollThumb => Load("scroll-thumb", 6);

    internal static Sprite Load(string name, float border = 0)
    {
        if (loaded.TryGetValue(name, out var known) && known.Exists()) return known;

        var texture = Resources.Load<Texture>($"Images/Interface/nine/{name}") ?? throw new FileNotFoundException($"There is no frame \"{name}\"");
        return loaded[name] = new(texture, border: new(border));
    }
}
