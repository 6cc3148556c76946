/*
 * Builds one table twice, as scene objects for the engine and as images and text for Skia, and
 * times a frame of each. Both take their places from Center, Turn, ButtonArea and LabelArea, and
 * their art from the same SVG bytes, so a change there reaches both sides. These places count from
 * the top, as Skia does, while the scene counts from the bottom, so Build turns them over. Flying
 * changes only where the cards lie and how far they are turned.
 */
using System.Text;
using BenchmarkDotNet.Attributes;
using SkiaSharp;

namespace Bench;

/// <summary>
/// A frame of the card table's weight, drawn by the engine and by bare Skia calls: a background, 52 cards with shadows,
/// 20 buttons and 40 labels. The engine may take 1.3 times as long.
/// </summary>
[MemoryDiagnoser]
public class TableFrame
{
    const int Width = 1280, Height = 800, Cards = 52, Buttons = 20, Labels = 40;
    /// <summary>
    /// A cell is two pixels wider than a card, which keeps neighbours in the atlas apart when they
    /// are filtered.
    /// </summary>
    const int Columns = 12, Cell = 90, CardWidth = 88, CardHeight = 132, Rim = 6;
    const float TextSize = 14;

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));
    readonly SKPaint smoothEdges = new() { IsAntialias = true };
    readonly SKPaint ink = new() { IsAntialias = true, Color = SKColors.White };
    readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    SKImage atlas = null!, felt = null!, button = null!;
    SKTextBlob[] words = null!;
    Camera camera = null!;

    /// <summary>Cards on their way are turned and lie between pixels.</summary>
    [Params(false, true)]
    public bool Flying { get; set; }

    [GlobalSetup]
    public void Build()
    {
        (atlas, felt, button) = (Draw(AtlasArt()), Draw(FeltArt), Draw(ButtonArt));
        // Half a height of 400 around the point (640, 400) makes one unit one pixel, with the
        // origin at the bottom left.
        camera = new SceneObject("Camera").Add<Camera>(c => (c.Target, c.HalfHeight, c.Near) = (new(Width, Height), Height / 2f, 0));
        camera.Transform.Position = new(Width / 2f, Height / 2f, -10);
        new SceneObject("Felt").Add<MeshRenderer>(r =>
        {
            r.Transform.LocalPosition = new(0, 0, 300);
            r.Mesh = new() { Vertices = Corners(new(0, 0, Width, Height)), Coordinates = Flat(Corners(new(0, 0, 1, 1))), Triangles = [0, 1, 2, 0, 2, 3] };
            r.Material = new(ShaderProgram.Background) { Texture = Texture.FromSvg(FeltArt) };
        });
        var art = new Material(ShaderProgram.CutOut) { Texture = Texture.FromSvg(AtlasArt()) };
        var shadow = Shadow(art.Texture);
        for (var i = 0; i < Cards; i++)
        {
            var card = new SceneObject($"Card {i}").Add<MeshRenderer>(r => (r.Mesh, r.Material) = (Card(i, art.Texture), art));
            // Card 0 is 100 from the top, so it lies at 700 here. Each card is 0.01 nearer to the
            // camera than the one before, and all are in front of the felt at 300.
            card.Transform.LocalPosition = new(Center(i).X, Height - Center(i).Y, 100 - i * 0.01f);
            // Negated because a positive angle turns clockwise in Skia, where y points down, and
            // the other way here.
            card.Transform.LocalAngles = new(0, 0, -Turn(i));
            // As a child of its card the shadow moves and turns with it, just as the bare version
            // draws both on one turned canvas.
            new SceneObject("Shadow", card.Object).Add<MeshRenderer>(r => (r.Mesh, r.Material, r.DepthBias) = (shadow, art, 0.005f));
        }
        var canvas = SceneObject.ForInterface("Canvas");
        canvas.Add<Canvas>(c => (c.Camera, c.Distance) = (camera, 5));
        var face = new Sprite(Texture.FromSvg(ButtonArt), border: new(12));
        for (var i = 0; i < Buttons; i++) Put(canvas, ButtonArea(i)).Add<Picture>(p => p.Sprite = face);
        for (var i = 0; i < Labels; i++) Put(canvas, LabelArea(i)).Add<Label>(l => (l.Text, l.Style) = ($"Label {i}", new() { Size = TextSize, Wraps = false }));
        var font = new SKFont(SKTypeface.FromData(SKData.CreateCopy(Resources.LoadBytes("Fonts/Lato-Black.ttf"))), TextSize)
        {
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
        };
        // The text is shaped once here, so that the bare version pays only for drawing it.
        words = [.. Enumerable.Range(0, Labels).Select(i => SKTextBlob.Create($"Label {i}", font)!)];
    }

    [Benchmark(Baseline = true)]
    public void BareSkia()
    {
        var canvas = surface.Canvas;
        canvas.DrawImage(felt, 0, 0, smooth);
        for (var i = 0; i < Cards; i++)
        {
            var center = Center(i);
            canvas.Save();
            canvas.Translate(center.X, center.Y);
            canvas.RotateDegrees(Turn(i));
            canvas.DrawImage(atlas, Source(Cards), SKRect.Create(-CardWidth / 2f + 3, -CardHeight / 2f + 3, CardWidth, CardHeight), smooth, smoothEdges);
            canvas.DrawImage(atlas, Source(i), SKRect.Create(-CardWidth / 2f, -CardHeight / 2f, CardWidth, CardHeight), smooth, smoothEdges);
            canvas.Restore();
        }
        // The middle from 12 to 20 leaves 12 pixels on each side of the 32, the same border as the
        // engine's sprite has.
        for (var i = 0; i < Buttons; i++) canvas.DrawImageNinePatch(button, new(12, 12, 20, 20), ButtonArea(i), SKFilterMode.Linear);
        for (var i = 0; i < Labels; i++)
        {
            var (area, size) = (LabelArea(i), words[i].Bounds);
            // The bounds of a text needn't start at zero, so their middle is taken away and not
            // half their width.
            canvas.DrawText(words[i], area.MidX - size.MidX, area.MidY + 6, ink);
        }
    }

    [Benchmark]
    public void Engine() => camera.RenderNow();

    /// <summary>
    /// Four rows of 13: card 0 at (70, 100), card 13 at (70, 250), card 51 at (1210, 550). The
    /// extra 0.3 puts flying cards between pixels, so that they need filtering.
    /// </summary>
    SKPoint Center(int i) => new(70 + i % 13 * 95 + (Flying ? 0.3f : 0), 100 + i / 13 * 150);
    float Turn(int i) => Flying ? i * 7 + 5 : 0;
    /// <summary>
    /// Where picture i lies in the atlas, in pixels from the top left. Picture 13 is the second of
    /// the second row, at (90, 134).
    /// </summary>
    static SKRect Source(int i) => SKRect.Create(i % Columns * Cell, i / Columns * (CardHeight + 2), CardWidth, CardHeight);
    static SKRect ButtonArea(int i) => SKRect.Create(20 + i % 10 * 125, 700 + i / 10 * 50, 100, 40);
    /// <summary>
    /// The first 20 labels lie on the buttons; the other 20 stand in a row along the top, each 64
    /// wide, which fills the 1280.
    /// </summary>
    static SKRect LabelArea(int i) => i < Buttons ? ButtonArea(i) : SKRect.Create(i % 20 * 64, 0, 64, 30);

    static SceneObject Put(SceneObject canvas, SKRect area)
    {
        var made = new SceneObject("Element", canvas);
        made.Rect.SetInset(Edge.Left, area.Left, area.Width);
        made.Rect.SetInset(Edge.Top, area.Top, area.Height);
        return made;
    }

    /// <summary>
    /// Two faces in one mesh: vertices 0 to 3 show picture i, and 4 to 7 are the same corners in
    /// reverse order, so they wind the other way and show picture 53, the back.
    /// </summary>
    static Mesh Card(int i, Texture texture)
    {
        var (place, shown) = (new Rect(-CardWidth / 2f, -CardHeight / 2f, CardWidth, CardHeight), Shown(i, texture));
        return new()
        {
            Vertices = [.. Corners(place), .. Corners(place).Reverse()],
            Coordinates = [.. Flat(Corners(shown)), .. Flat(Corners(Shown(Cards + 1, texture)))],
            Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7],
        };
    }

    /// <summary>A frame that leaves out what its card covers, in both windings.</summary>
    static Mesh Shadow(Texture texture)
    {
        // Three to the right and three down, as in BareSkia. The hole reaches from -35 to 41
        // across, inside the card's -44 to 44. With a Rim below 3 it would stick out, and a strip
        // without shadow would show beside the card.
        var outer = new Rect(-CardWidth / 2f + 3, -CardHeight / 2f - 3, CardWidth, CardHeight);
        var inner = new Rect(outer.X + Rim, outer.Y + Rim, outer.Width - 2 * Rim, outer.Height - 2 * Rim);
        // Each vertex takes the point of the shadow's picture that lies at its own place in the
        // outer area, so the hole cuts the picture and doesn't squeeze it.
        var shown = Shown(Cards, texture);
        Vector3[] vertices = [.. Corners(outer), .. Corners(inner)];
        // Outer corners are 0 to 3 and inner ones 4 to 7, in the same order, so each side of the
        // ring is two triangles between a pair of outer corners and the matching inner pair.
        ushort[] ring = [0, 1, 5, 0, 5, 4, 1, 2, 6, 1, 6, 5, 2, 3, 7, 2, 7, 6, 3, 0, 4, 3, 4, 7];
        return new()
        {
            Vertices = vertices,
            Coordinates = [.. Flat(vertices).Select(v => shown.Min + (v - outer.Min) / outer.Size * shown.Size)],
            Triangles = [.. ring, .. ring.Reverse()],
        };
    }

    /// <summary>
    /// Turns atlas pixels, counted from the top, into shares of the texture, counted from the
    /// bottom. In an atlas 670 high the first row starts at 1 - 132 / 670, about 0.8.
    /// </summary>
    static Rect Shown(int i, Texture texture)
    {
        var source = Source(i);
        return new(source.Left / texture.Width, 1 - source.Bottom / texture.Height, source.Width / texture.Width, source.Height / texture.Height);
    }

    /// <summary>
    /// Bottom left, top left, top right, bottom right. The triangle lists in this class count on
    /// that order.
    /// </summary>
    static Vector3[] Corners(Rect area) => [new(area.Min, 0), new(area.Left, area.Top, 0), new(area.Max, 0), new(area.Right, area.Bottom, 0)];
    static Vector2[] Flat(Vector3[] points) => [.. points.Select(p => new Vector2(p.X, p.Y))];

    /// <summary>
    /// Pictures 0 to 51 are the faces, 52 the shadow and 53 the back. Five rows of 12 have room for
    /// these 54; more than 60 would need a taller picture.
    /// </summary>
    static byte[] AtlasArt()
    {
        var art = new StringBuilder($"""<svg xmlns="http://www.w3.org/2000/svg" width="{Columns * Cell}" height="{5 * (CardHeight + 2)}">""");
        for (var i = 0; i < Cards + 2; i++)
        {
            var (x, y) = (Source(i).Left, Source(i).Top);
            art.Append(i == Cards
                ? $"""<rect x="{x}" y="{y}" width="{CardWidth}" height="{CardHeight}" rx="8" fill="#000" opacity="0.3"/>"""
                : $"""<rect x="{x + 0.5}" y="{y + 0.5}" width="{CardWidth - 1}" height="{CardHeight - 1}" rx="8" fill="#fbf6ea" stroke="#8e7d58"/><circle cx="{x + 44}" cy="{y + 66}" r="{10 + i % 13 * 2}" fill="#c4342b"/>""");
        }
        return Encoding.UTF8.GetBytes(art.Append("</svg>").ToString());
    }

    static readonly byte[] FeltArt = Encoding.UTF8.GetBytes(
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="{Width}" height="{Height}"><rect width="{Width}" height="{Height}" fill="#0f3b33"/><circle cx="640" cy="400" r="300" fill="#1b4a40"/></svg>""");

    static readonly byte[] ButtonArt =
        """<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32"><rect x="1" y="1" width="30" height="30" rx="9" fill="#2f6b4f" stroke="#d9a441"/></svg>"""u8.ToArray();

    /// <summary>
    /// The engine's own SVG drawing makes these images too, so both sides show the same pixels.
    /// </summary>
    static SKImage Draw(byte[] art) => SKImage.FromEncodedData(Texture.FromSvg(art, 0, 0).EncodePng());
}
