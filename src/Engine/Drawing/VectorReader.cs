/*
 * Turns the bytes of an SVG file into a recorded Skia picture. Read parses the XML, fits the
 * canvas to width, height and viewBox, and lets one instance walk the tree: Draw calls itself for
 * groups and for what a use element points to, and leaves the rest to DrawShape or DrawPhoto. That
 * walk shares the canvas, whose saved states carry transforms, clips and layers, and the stack of
 * open elements, where Style looks for inherited values. Names are checked and ids gathered before
 * it begins, so a reference may point further down the file.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Reads what the project's own pictures are made of: shapes in groups, repeated, clipped, filled with colours and gradients, and photos.
/// Anything else in an SVG file is refused, so that nothing is missing from a picture unnoticed. A reader of all of SVG takes
/// a quarter of a second to get going, in every start.
/// </summary>
sealed class VectorReader
{
    /// <summary>
    /// Compared without the namespace prefix, so "xlink:href" passes as "href", and the declaration
    /// "xmlns:xlink" as "xlink". A name added here is no longer refused, whether or not anything
    /// reads it.
    /// </summary>
    static readonly HashSet<string> known =
    [
        "xmlns", "xlink", "id", "href", "width", "height", "viewBox", "transform", "clip-path", "opacity", "preserveAspectRatio",
        "d", "x", "y", "rx", "ry", "cx", "cy", "r", "x1", "y1", "x2", "y2", "gradientUnits", "offset", "stop-color", "stop-opacity",
        "fill", "fill-opacity", "fill-rule",
        "stroke", "stroke-opacity", "stroke-width", "stroke-linecap", "stroke-linejoin", "stroke-dasharray", "stroke-dashoffset",
    ];

    readonly SKCanvas canvas;
    readonly Dictionary<string, XElement> named;
    /// <summary>
    /// The elements being drawn, outermost first. A repeated element lies above its use element, so
    /// it inherits from the place where it is used, not from where it is defined.
    /// </summary>
    readonly List<XElement> open = [];

    VectorReader(XElement picture, SKCanvas canvas)
    {
        // Covers the whole tree, also definitions that nothing refers to. Names of elements are
        // only checked when they are drawn or clipped with.
        if (picture.DescendantsAndSelf().Attributes().FirstOrDefault(static a => !known.Contains(a.Name.LocalName)) is { } strange)
            throw new FormatException($"Pictures can't have this: {strange}");

        this.canvas = canvas;
        // A picture put together of others may hold one of them twice.
        named = picture.Descendants().Where(static e => e.Attribute("id") is not null)
            .DistinctBy(static e => e.Attribute("id")!.Value).ToDictionary(static e => e.Attribute("id")!.Value);
    }

    public static SKPicture Read(ReadOnlySpan<byte> file)
    {
        using var stream = new MemoryStream(file.ToArray());
        var picture = XElement.Load(stream);
        var size = SKRect.Create(Number(picture, "width"), Number(picture, "height"));
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(size);
        if (picture.Attribute("viewBox") is { } shown)
        {
            var area = Numbers(shown.Value);
            // The later call acts on points first: with a width of 200 and the viewBox "10 0 100
            // 50", x = 60 moves to 50 and is then doubled to 100.
            canvas.Scale(size.Width / area[2], size.Height / area[3]);
            canvas.Translate(-area[0], -area[1]);
        }
        new VectorReader(picture, canvas).Draw(picture);
        return recorder.EndRecording();
    }

    void Draw(XElement element)
    {
        open.Add(element);
        // Saved before the transform, so that going back to this count undoes transform, clip and
        // layer together, however many were added.
        var outside = canvas.Save();
        canvas.Concat(Placing(element));
        // Comes after the transform, since the clip is measured in the coordinates of the element
        // itself.
        if (element.Attribute("clip-path") is { } clip) Clip(Named(clip));
        if (Number(element, "opacity", 1) is < 1 and var opacity)
        {
            using var paint = new SKPaint { Color = SKColors.Black.WithAlpha(ToByte(opacity)) };
            // A layer fades the element as a whole. Fading each child instead would let
            // overlapping ones show through each other.
            canvas.SaveLayer(paint);
        }
        switch (element.Name.LocalName)
        {
            case "svg" or "g":
                foreach (var child in element.Elements()) Draw(child);
                break;
            case "use":
                canvas.Translate(Number(element, "x"), Number(element, "y"));
                Draw(Repeated(element));
                break;
            // Definitions appear only through references. Gradients and clip paths belong in here:
            // met anywhere else in the walk, they would reach Outline, which throws.
            case "defs":
                break;
            case "image":
                DrawPhoto(element);
                break;
            default:
                DrawShape(element);
                break;
        }
        canvas.RestoreToCount(outside);
        open.RemoveAt(open.Count - 1);
    }

    void DrawShape(XElement element)
    {
        using var outline = Outline(element);
        if (Style("fill-rule", "") == "evenodd") outline.FillType = SKPathFillType.EvenOdd;
        using var paint = new SKPaint { IsAntialias = true };
        // The fill goes first, so the stroke covers its edge. The paint is used for both; the
        // second TryFill replaces shader and colour.
        if (TryFill(paint, "fill", "#000", outline)) canvas.DrawPath(outline, paint);
        if (!TryFill(paint, "stroke", "none", outline)) return;

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Parse(Style("stroke-width", "1"));
        // The SVG words match Skia's names except for their case; an unknown word throws.
        paint.StrokeCap = Enum.Parse<SKStrokeCap>(Style("stroke-linecap", "butt"), ignoreCase: true);
        paint.StrokeJoin = Enum.Parse<SKStrokeJoin>(Style("stroke-linejoin", "miter"), ignoreCase: true);
        using var dashes = Style("stroke-dasharray", "") is { Length: > 0 } lengths
            ? SKPathEffect.CreateDash(Numbers(lengths), Parse(Style("stroke-dashoffset", "0")))
            : null;
        paint.PathEffect = dashes;
        canvas.DrawPath(outline, paint);
    }

    /// <summary>The photo is written into the file, or still to come. It covers its area, with more than that where its shape is another one.</summary>
    void DrawPhoto(XElement element)
    {
        var file = Link(element)["data:image/png;base64,".Length..];
        using var photo = file == "" ? null : SKImage.FromEncodedData(Convert.FromBase64String(file));
        if (photo is null) return;

        var area = Area(element);
        // The larger scale covers both sides: a photo of 200 x 50 in an area of 100 x 100 is
        // doubled to 400 x 100 and, being centred, reaches 150 beyond the left and the right. Only
        // a clip cuts that off.
        var scale = MathF.Max(area.Width / photo.Width, area.Height / photo.Height);
        var (width, height) = (photo.Width * scale, photo.Height * scale);
        canvas.DrawImage(photo, SKRect.Create(area.MidX - width / 2, area.MidY - height / 2, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }

    /// <summary>False where there is nothing to paint.</summary>
    bool TryFill(SKPaint paint, string part, string usual, SKPath outline)
    {
        var look = Style(part, usual);
        if (look == "none") return false;

        var isGradient = look.StartsWith("url", StringComparison.Ordinal);
        // The paint keeps its own reference to the shader, so this one can be let go before
        // anything is drawn.
        using var gradient = isGradient ? Gradient(Named(look), outline.TightBounds) : null;
        paint.Shader = gradient;
        // With a shader only the opacity of the paint's colour counts, so black merely carries it.
        paint.Color = (isGradient ? SKColors.Black : SKColor.Parse(look)).WithAlpha(ToByte(Parse(Style(part + "-opacity", "1"))));
        return true;
    }

    static SKShader Gradient(XElement gradient, SKRect filled)
    {
        var stops = gradient.Elements().ToArray();
        var colors = Array.ConvertAll(stops, static stop => SKColor.Parse(stop.Attribute("stop-color")!.Value).WithAlpha(ToByte(Number(stop, "stop-opacity", 1))));
        var places = Array.ConvertAll(stops, static stop => Number(stop, "offset"));
        // Usually a gradient is measured in what it fills.
        var units = gradient.Attribute("gradientUnits")?.Value == "userSpaceOnUse"
            ? SKMatrix.Identity
            : SKMatrix.CreateScaleTranslation(filled.Width, filled.Height, filled.Left, filled.Top);
        // The matrix places coordinates from 0 to 1 on the filled bounds: for a shape at x = 20
        // that is 100 wide, 0.5 becomes 70. Without coordinates a linear gradient runs from left
        // to right.
        return gradient.Name.LocalName == "radialGradient"
            ? SKShader.CreateRadialGradient(
                new(Number(gradient, "cx", 0.5f), Number(gradient, "cy", 0.5f)), Number(gradient, "r", 0.5f), colors, places, SKShaderTileMode.Clamp, units)
            : SKShader.CreateLinearGradient(
                new(Number(gradient, "x1"), Number(gradient, "y1")), new(Number(gradient, "x2", 1), Number(gradient, "y2")),
                colors, places, SKShaderTileMode.Clamp, units);
    }

    /// <summary>
    /// Joins the outlines of all children, each moved by its own transform, and narrows the canvas
    /// to them until Draw restores it. Without children the path is empty and nothing shows.
    /// </summary>
    void Clip(XElement clip)
    {
        using var whole = new SKPath();
        foreach (var child in clip.Elements())
        {
            using var part = Outline(child.Name.LocalName == "use" ? Repeated(child) : child);
            part.Transform(Placing(child));
            whole.Op(part, SKPathOp.Union, whole);
        }
        canvas.ClipPath(whole, antialias: true);
    }

    /// <summary>
    /// The outline without its transform, which callers apply. They also own the path and must
    /// dispose it.
    /// </summary>
    SKPath Outline(XElement shape)
    {
        if (shape.Name.LocalName == "path")
            return SKPath.ParseSvgPathData(shape.Attribute("d")!.Value) ?? throw new FormatException($"This is no path: {shape}");

        using var builder = new SKPathBuilder();
        var (x, y) = (Number(shape, "cx"), Number(shape, "cy"));
        switch (shape.Name.LocalName)
        {
            case "circle":
                builder.AddCircle(x, y, Number(shape, "r"));
                break;
            case "ellipse":
                var (across, up) = (Number(shape, "rx"), Number(shape, "ry"));
                builder.AddOval(new(x - across, y - up, x + across, y + up));
                break;
            case "rect":
                // One radius is enough for round corners, as "ry" follows "rx"; without either
                // they are sharp.
                var rounding = Number(shape, "rx");
                builder.AddRoundRect(Area(shape), rounding, Number(shape, "ry", rounding));
                break;
            default:
                throw new FormatException($"Pictures can't have this: {shape}");
        }
        return builder.Detach();
    }

    /// <summary>What an element doesn't say holds from those around it.</summary>
    string Style(string name, string usual)
    {
        // The innermost element wins, beginning with the one being drawn, which Draw has already
        // put on the stack. Opacity isn't looked up here, because each level's layer applies its
        // own.
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i].Attribute(name) is { } said) return said.Value;
        return usual;
    }

    /// <summary>
    /// "#leaf" finds the id "leaf". An id that isn't in the file throws.
    /// </summary>
    XElement Repeated(XElement use) => named[Link(use)[1..]];
    XElement Named(XAttribute url) => Named(url.Value);
    /// <summary>
    /// Cuts "url(#leaf)" down to "leaf".
    /// </summary>
    XElement Named(string url) => named[url["url(#".Length..^1]];

    static string Link(XElement element) => element.Attributes().First(static a => a.Name.LocalName == "href").Value;

    static SKRect Area(XElement element) =>
        SKRect.Create(Number(element, "x"), Number(element, "y"), Number(element, "width"), Number(element, "height"));

    /// <summary>
    /// Steps are joined so that the last one acts on points first: "translate(10,0) scale(2)" takes
    /// x = 3 to 6, then to 16.
    /// </summary>
    static SKMatrix Placing(XElement element)
    {
        var whole = SKMatrix.Identity;
        foreach (var step in (element.Attribute("transform")?.Value ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = step.Split('(');
            var by = Numbers(parts[1]);
            // A scale with a single number uses it for both axes, as the last number is then also
            // the first.
            whole = whole.PreConcat(parts[0].Trim() switch
            {
                "translate" => SKMatrix.CreateTranslation(by[0], by[1]),
                "scale" => SKMatrix.CreateScale(by[0], by[^1]),
                "rotate" when by.Length == 1 => SKMatrix.CreateRotationDegrees(by[0]),
                "rotate" => SKMatrix.CreateRotationDegrees(by[0], by[1], by[2]),
                var other => throw new FormatException($"Pictures can't have the transform \"{other}\""),
            });
        }
        return whole;
    }

    static float[] Numbers(string text) => Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Parse);
    static float Number(XElement element, string name, float usual = 0) => element.Attribute(name) is { } said ? Parse(said.Value) : usual;
    /// <summary>
    /// "50%" becomes 0.5. The invariant culture keeps the point a decimal point on every machine.
    /// </summary>
    static float Parse(string number) => number.EndsWith('%') ? Parse(number[..^1]) / 100 : float.Parse(number, CultureInfo.InvariantCulture);
    static byte ToByte(float part) => (byte)MathF.Round(part * 255);
}
