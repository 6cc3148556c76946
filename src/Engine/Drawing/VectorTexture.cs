using System.Numerics;
using Engine.Program;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Vector art. Wherever it is shown upright it is drawn in just that size, so it is always sharp; everyone else gets it
/// in its stated size.
/// </summary>
sealed class VectorTexture : Texture
{
    readonly record struct PixelSize(int Width, int Height);

    sealed class Drawn(Texture texture)
    {
        public Texture Texture => texture;

        /// <summary>As <see cref="Clock.Time"/>, which stands still within a frame.</summary>
        public double LastUse { get; set; }
    }

    const int MostSizes = 8;

    // Seconds. Who looks into a screen again and again need not wait for its pictures.
    const double KeptUnseen = 30;

    /// <summary>The sizes of all that have some. Without the textures, so that those that nobody holds can go.</summary>
    static readonly List<Dictionary<PixelSize, Drawn>> allDrawn = [];

    readonly VectorArt art;
    readonly Dictionary<PixelSize, Drawn> drawn = [];
    readonly Dictionary<PixelSize, long> asked = [];

    public VectorTexture(VectorArt art) : base(new Vector2(art.Width, art.Height)) => this.art = art;

    public override Texture InSize(Vector2 pixels)
    {
        var size = new PixelSize(Whole(pixels.X), Whole(pixels.Y));
        if (size == new PixelSize(Width, Height)) return this;

        if (!drawn.TryGetValue(size, out var found)) found = !IsStill(size) && Closest(size) is { } close ? close : Draw(size);
        found.LastUse = Clock.Time;
        return found.Texture;
    }

    /// <summary>Lets go of sizes that the window no longer shows, nor has for a while: those of screens that were left, and of a larger window.</summary>
    /// <param name="lastPicture">When the window was drawn.</param>
    public static void DropUnseen(double lastPicture)
    {
        for (var i = allDrawn.Count - 1; i >= 0; i--)
        {
            var drawn = allDrawn[i];
            foreach (var (size, one) in drawn)
                if (one.LastUse < lastPicture && Clock.Time - one.LastUse > KeptUnseen && drawn.Remove(size)) one.Texture.DestroyNow();
            if (drawn.Count == 0) allDrawn.RemoveAt(i);
        }
    }

    private protected override SKImage MakeImage() => art.Draw(Width, Height);

    protected override void OnFreed()
    {
        base.OnFreed();
        foreach (var one in drawn.Values) one.Texture.DestroyNow();
        drawn.Clear();
        allDrawn.Remove(drawn);
        art.Dispose();
    }

    /// <summary>While a picture grows, each frame asks for another size; only one that is asked for again is worth drawing.</summary>
    bool IsStill(PixelSize size)
    {
        if (drawn.Count == 0) return true;
        if (asked.Remove(size, out var frame) && frame < Clock.Frame) return true;

        if (asked.Count > MostSizes) asked.Clear();
        asked[size] = Clock.Frame;
        Redraw.Request();
        return false;
    }

    Drawn Draw(PixelSize size)
    {
        if (drawn.Count >= MostSizes)
        {
            var (oldest, least) = drawn.MinBy(static one => one.Value.LastUse);
            // One that this frame shows must stay until it is drawn.
            if (least.LastUse < Clock.Time)
            {
                drawn.Remove(oldest);
                least.Texture.DestroyNow();
            }
        }
        if (drawn.Count == 0) allDrawn.Add(drawn);
        return drawn[size] = new(new Texture(art.Draw(size.Width, size.Height)) { Name = Name, Wrap = Wrap, Filter = Filter });
    }

    /// <summary>Null when all are so small that one would see their pixels, as when a picture has grown out of nothing.</summary>
    Drawn? Closest(PixelSize size)
    {
        var (closest, found) = drawn.MinBy(one => Math.Abs(one.Key.Width - size.Width) + Math.Abs(one.Key.Height - size.Height));
        return closest.Width * 2 < size.Width || closest.Height * 2 < size.Height ? null : found;
    }

    static int Whole(float length) => Math.Clamp((int)MathF.Round(length), 1, MaxSize);
}
