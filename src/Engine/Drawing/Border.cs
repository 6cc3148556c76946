namespace Engine.Drawing;

/// <summary>Widths along the four edges of a picture.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all) : this(all, all, all, all) { }
}
