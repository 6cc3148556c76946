namespace Gildrun.Services;

/// <summary>Where the parts of an atlas lie, in the order in which they were given. Without any when they did not fit.</summary>
public readonly record struct KTRTexturePackerResults(int width, int height, Rect[]? packedRects)
{
    public bool isEmpty => packedRects is null;

    /// <summary>The same places as fractions of the atlas.</summary>
    public KTRTexturePackerResults Normalized()
    {
        var size = new Vector2(width, height);
        return this with { packedRects = packedRects is null ? null : [.. packedRects.Select(rect => new Rect(rect.Min / size, rect.Size / size))] };
    }
}
