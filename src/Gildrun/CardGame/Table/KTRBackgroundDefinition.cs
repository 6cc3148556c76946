namespace Gildrun.CardGame;

/// <summary>What lies under the cards: a square picture of which the window shows the middle.</summary>
public class KTRBackgroundDefinition : KTRResourceDefinition
{
    public Color backgroundTint { get; init; } = Color.White;

    /// <summary>The size in which it is drawn for an area.</summary>
    public virtual Vector2 GetPictureSize(float width, float height) => new(MathF.Max(width, height));

    /// <summary>The part of the picture that an area of this size shows, in fractions.</summary>
    public Rect GetUVRectForBackground(float width, float height)
    {
        var size = new Vector2(width, height) / GetPictureSize(width, height);
        return new((Vector2.One - size) / 2, size);
    }
}
