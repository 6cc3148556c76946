namespace Gildrun.CardGame;

/// <summary>What lies under the cards: a square picture of which the window shows the middle.</summary>
public class KTRBackgroundDefinition : KTRResourceDefinition
{
    public Color backgroundTint { get; init; } = Color.White;

    /// <summary>The part that an area of this size shows, in fractions: all along its longer side.</summary>
    public static Rect GetUVRectForBackground(float width, float height)
    {
        var size = new Vector2(width, height) / MathF.Max(width, height);
        return new((Vector2.One - size) / 2, size);
    }
}
