using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Lays rectangles out in one as small as possible. It keeps all largest free areas, which may overlap, and puts each
/// rectangle into the one that it fills best.
/// </summary>
public sealed class KTRTexturePacker
{
    public const int DEFAULT_STARTING_SIZE = 4;
    public const int DEFAULT_PADDING = 1;

    static readonly Material copyTexels = new(ShaderProgram.AtlasCopy);

    readonly List<Rect> freeRectangles = [];
    readonly List<Rect> split = [];

    public KTRTexturePacker(int width, int height) => freeRectangles.Add(new(0, 0, width, height));

    /// <summary>Places one rectangle; null when there is no room.</summary>
    public Rect? Insert(float width, float height)
    {
        if (FindArea(width, height) is not { } area) return null;

        var placed = new Rect(area.X, area.Y, width, height);
        SplitAround(placed);
        DropContained();
        return placed;
    }

    /// <summary>
    /// Lays out sizes in their order. The area doubles, one side after the other, until all fit or it is too large.
    /// </summary>
    public static KTRTexturePackerResults PackRectangles(
        IReadOnlyList<Vector2> rectangles, int width = DEFAULT_STARTING_SIZE, int height = DEFAULT_STARTING_SIZE,
        int padding = DEFAULT_PADDING, int maxSize = Texture.MaxSize)
    {
        while (width <= maxSize && height <= maxSize)
        {
            if (TryPack(rectangles, width, height, padding) is { } placed) return new(width, height, placed);

            if (width <= height) width *= 2;
            else height *= 2;
        }
        return default;
    }

    /// <summary>Copies textures into an atlas, pixel by pixel. The places are fractions of the atlas, whose pixels can be read if it is not read-only.</summary>
    public static KTRTexturePackerResults PackTextures(
        Texture atlasTexture, IReadOnlyList<Texture> textures, bool isReadonly, int padding = DEFAULT_PADDING)
    {
        var packed = PackRectangles([.. textures.Select(static texture => texture.Size)], padding: padding);
        if (packed.packedRects is not { } places) return packed;

        using var target = new Drawn(packed.width, packed.height);
        target.Atlas.Clear(Color.Clear);
        for (var i = 0; i < places.Length; i++) target.Atlas.Draw(textures[i], places[i], copyTexels);
        if (isReadonly) atlasTexture.TakeOver(target.Atlas);
        else atlasTexture.CopyFrom(target.Atlas);
        return packed.Normalized();
    }

    /// <summary>
    /// Tries whether drawing into a texture and reading it back works, now and in the next frames until it does. Tells
    /// whether it works, after how many tries, and after how many seconds.
    /// </summary>
    public static void PerformTexturePackerFunctionalityCheck(Component owner, int numFramesRetry, Action<bool, int, float> onCheckCompleted) =>
        owner.Run(Check(numFramesRetry, onCheckCompleted));

    static IEnumerator<Wait> Check(int mostTries, Action<bool, int, float> onCheckCompleted)
    {
        var start = Clock.RealTime;
        var works = false;
        var tries = 0;
        while (!works && tries < mostTries)
        {
            if (tries++ > 0) yield return Wait.Frame;
            works = TryReadBack();
        }
        onCheckCompleted(works, tries, (float)(Clock.RealTime - start));
    }

    // The start of the game waits for the answer, so a failure must be one too.
    static bool TryReadBack()
    {
        try
        {
            return CanReadBack();
        }
        catch (Exception exception)
        {
            KTRLogger.LogException(exception);
            return false;
        }
    }

    static bool CanReadBack()
    {
        var red = new Color(1, 0, 0);
        var sentinel = new Texture(1, 1);
        sentinel.SetPixel(0, 0, red);
        sentinel.Upload();
        var read = new Texture(1, 1);
        using var target = new Drawn(1, 1);
        target.Atlas.Clear(Color.Clear);
        target.Atlas.Draw(sentinel, new(0, 0, 1, 1), copyTexels);
        read.CopyFrom(target.Atlas);
        var works = read.GetPixel(0, 0).IsNear(red);
        sentinel.DestroyNow();
        read.DestroyNow();
        return works;
    }

    static Rect[]? TryPack(IReadOnlyList<Vector2> sizes, int width, int height, int padding)
    {
        var packer = new KTRTexturePacker(width, height);
        var placed = new Rect[sizes.Count];
        for (var i = 0; i < placed.Length; i++)
        {
            var size = sizes[i];
            // The padding is only left out where the edge of the atlas makes it needless.
            var place = packer.Insert(size.X + padding, size.Y + padding) ?? packer.Insert(size.X + padding, size.Y)
                ?? packer.Insert(size.X, size.Y + padding) ?? packer.Insert(size.X, size.Y);
            if (place is not { } found) return null;
            placed[i] = new(found.Min, size);
        }
        return placed;
    }

    Rect? FindArea(float width, float height)
    {
        Rect? best = null;
        var (bestWaste, bestSide) = (float.PositiveInfinity, float.PositiveInfinity);
        foreach (var free in freeRectangles)
        {
            if (width > free.Width || height > free.Height) continue;

            var waste = free.Width * free.Height - width * height;
            var side = MathF.Min(free.Width - width, free.Height - height);
            if (waste > bestWaste || waste == bestWaste && side >= bestSide) continue;
            (best, bestWaste, bestSide) = (free, waste, side);
        }
        return best;
    }

    void SplitAround(Rect taken)
    {
        split.Clear();
        foreach (var free in freeRectangles)
        {
            if (!free.Overlaps(taken))
            {
                split.Add(free);
                continue;
            }
            if (taken.Bottom > free.Bottom) split.Add(Rect.FromEdges(free.Left, free.Bottom, free.Right, taken.Bottom));
            if (taken.Top < free.Top) split.Add(Rect.FromEdges(free.Left, taken.Top, free.Right, free.Top));
            if (taken.Left > free.Left) split.Add(Rect.FromEdges(free.Left, free.Bottom, taken.Left, free.Top));
            if (taken.Right < free.Right) split.Add(Rect.FromEdges(taken.Right, free.Bottom, free.Right, free.Top));
        }
        freeRectangles.Clear();
        freeRectangles.AddRange(split);
    }

    void DropContained()
    {
        for (var i = freeRectangles.Count - 1; i >= 0; i--)
            for (var j = 0; j < freeRectangles.Count; j++)
            {
                if (i == j || !Holds(freeRectangles[j], freeRectangles[i])) continue;
                freeRectangles.RemoveAt(i);
                break;
            }
    }

    static bool Holds(Rect outer, Rect inner) =>
        inner.Left >= outer.Left && inner.Bottom >= outer.Bottom && inner.Right <= outer.Right && inner.Top <= outer.Top;

    /// <summary>A texture that is drawn into and gone at the end of a block.</summary>
    readonly struct Drawn(int width, int height) : IDisposable
    {
        public RenderTexture Atlas { get; } = new(width, height);
        public void Dispose() => Atlas.DestroyNow();
    }
}
