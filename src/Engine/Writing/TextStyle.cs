using Engine.Drawing;
using Engine.Maths;

namespace Engine.Writing;

/// <summary>How a text is set. Sizes are in the units of the object that shows it.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    /// <summary>Null for the default font.</summary>
    public Font? Font { get; init; }
    public float Size { get; init; } = 46;
    public bool IsBold { get; init; }
    public bool IsUnderlined { get; init; }

    /// <summary>Links are underlined, and in this colour if there is one, whatever the text asks for.</summary>
    public Color? LinkColor { get; init; }
    public TextAlign Align { get; init; } = TextAlign.Center;
    public TextPlace Place { get; init; } = TextPlace.Middle;
    public bool Wraps { get; init; } = true;

    /// <summary>Whether tags are shown as they were written.</summary>
    public bool IsPlain { get; init; }

    /// <summary>The text takes the largest size down to this one that fits into its area; 0 keeps <see cref="Size"/>.</summary>
    public float SmallestSize { get; init; }

    /// <summary>Whether what has no room even in the smallest size is cut off, with "…" in its place.</summary>
    public bool Shortens { get; init; }

    /// <summary>From one baseline to the next, as a part of the size; 0 leaves it to the font.</summary>
    public float LineHeight { get; init; }

    /// <summary>What stays free at the edges of the area.</summary>
    public Border Margins { get; init; }

    /// <summary>Takes the place of the default set of inline pictures.</summary>
    public SpriteSet? Sprites { get; init; }
}
