using Engine.Drawing;
using Engine.Maths;

namespace Engine.Writing;

/// <summary>What the tags around a piece of text ask for.</summary>
readonly record struct RunStyle
{
    /// <summary>Null for the text's own colour.</summary>
    public Color? Color { get; init; }

    /// <summary>A size of its own, or 0.</summary>
    public float Size { get; init; }

    /// <summary>A part of the text's size.</summary>
    public float Scale { get; init; }
    public bool IsBold { get; init; }
    public bool IsUnderlined { get; init; }

    /// <summary>The number of the link, counted from 1; 0 for none.</summary>
    public int Link { get; init; }

    /// <summary>A picture in place of letters.</summary>
    public Sprite? Sprite { get; init; }
    public SpriteSet? SpriteSet { get; init; }
}
