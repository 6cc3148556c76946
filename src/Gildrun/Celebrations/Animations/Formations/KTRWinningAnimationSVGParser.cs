using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>
/// Reads which place each card has in a drawing. Each "image" there is a card, the undermost first, and its link names it:
/// "2x/l12s@2x.png" is the queen of spades.
/// </summary>
static partial class KTRWinningAnimationSVGParser
{
    // A card of its usual size, in units of the drawing.
    const float SVG_CARD_WIDTH = 43;
    const float SVG_CARD_HEIGHT = 64;

    static readonly XNamespace svg = "http://www.w3.org/2000/svg";
    static readonly XName href = XNamespace.Get("http://www.w3.org/1999/xlink") + "href";

    /// <summary>The cards up to the first one that can't be read. Places count from the drawing's upper left corner, with y going up.</summary>
    /// <param name="usesLegacyParser">In older drawings the size of an image also scales its place, and cards may be stretched.</param>
    public static List<KTRWinningAnimationCardDestination> ParseShape(string text, KTRDeck deck, Rect cardRect, bool usesLegacyParser = false)
    {
        var places = new List<KTRWinningAnimationCardDestination>();
        try
        {
            foreach (var image in ImagesOf(text))
            {
                var place = KTRWinningAnimationCardDestination.ForCode(CardCode().Match((string?)image.Attribute(href) ?? "").Groups[1].Value, deck);
                Put(place, image, cardRect, usesLegacyParser);
                places.Add(place);
            }
        }
        catch (Exception exception) when (exception is XmlException or InvalidDataException)
        {
            KTRLogger.LogErrorFormat("Error parsing SVG: {0}", exception);
        }
        return places;
    }

    /// <summary>The scale of the first card; zero when there is none.</summary>
    public static Vector3 ParseCardSize(string text, KTRDeck deck, Rect cardRect) =>
        ParseShape(text, deck, cardRect, usesLegacyParser: true) is [var first, ..] ? first.scale : Vector3.Zero;

    static IEnumerable<XElement> ImagesOf(string text) => KTRUtil.LoadDocumentFromXmlString(text).Descendants(svg + "image");

    static void Put(KTRWinningAnimationCardDestination place, XElement image, Rect cardRect, bool usesLegacyParser)
    {
        var corner = Matrix3x2.CreateTranslation(Number(image, "x"), Number(image, "y"));
        var size = Matrix3x2.CreateScale(Number(image, "width") / SVG_CARD_WIDTH, Number(image, "height") / SVG_CARD_HEIGHT);
        var card = Matrix3x2.CreateTranslation(SVG_CARD_WIDTH / 2, SVG_CARD_HEIGHT / 2)
            * (usesLegacyParser ? corner * size : size * corner)
            * ParseTransform((string?)image.Attribute("transform") ?? "");
        // In a drawing y goes down.
        place.position = new(card.M31, -card.M32, 0);
        place.rotation = Angles.About(Vector3.UnitZ, float.RadiansToDegrees(MathF.Atan2(card.M21, card.M22)));
        var scale = new Vector2(new Vector2(card.M11, card.M12).Length(), new Vector2(card.M21, card.M22).Length());
        if (!usesLegacyParser) scale = new(MathF.Min(scale.X, scale.Y));
        place.scale = new(scale * new Vector2(SVG_CARD_WIDTH, SVG_CARD_HEIGHT) / cardRect.Size, 1);
    }

    /// <summary>Functions that don't exist, or lack numbers that they need, do nothing.</summary>
    static Matrix3x2 ParseTransform(string text)
    {
        var whole = Matrix3x2.Identity;
        foreach (Match function in Function().Matches(text))
        {
            var numbers = NumberPattern().Matches(function.Groups[2].Value).Select(static match => float.Parse(match.ValueSpan, CultureInfo.InvariantCulture));
            // The last one in the list comes first.
            whole = MatrixOf(function.Groups[1].Value, [.. numbers]) * whole;
        }
        return whole;
    }

    static Matrix3x2 MatrixOf(string function, float[] numbers) => (function, numbers) switch
    {
        ("translate", [var x, ..]) => Matrix3x2.CreateTranslation(x, numbers.ElementAtOrDefault(1)),
        ("scale", [var both]) => Matrix3x2.CreateScale(both),
        ("scale", [var x, var y, ..]) => Matrix3x2.CreateScale(x, y),
        ("rotate", [var angle, ..]) =>
            Matrix3x2.CreateRotation(float.DegreesToRadians(angle), new(numbers.ElementAtOrDefault(1), numbers.ElementAtOrDefault(2))),
        ("skewX", [var angle, ..]) => Matrix3x2.CreateSkew(float.DegreesToRadians(angle), 0),
        ("skewY", [var angle, ..]) => Matrix3x2.CreateSkew(0, float.DegreesToRadians(angle)),
        ("matrix", [var a, var b, var c, var d, var e, var f]) => new(a, b, c, d, e, f),
        _ => Matrix3x2.Identity,
    };

    static float Number(XElement image, string name) => ((string?)image.Attribute(name)).ToFloat(0);

    [GeneratedRegex(@"(\w+)\(([^)]+)\)")]
    private static partial Regex Function();

    [GeneratedRegex(@"-?(?:\d+\.?\d*|\.\d+)(?:[eE][-+]?\d+)?")]
    private static partial Regex NumberPattern();

    [GeneratedRegex(@"2[xX]/[lL](\d\d?[sdch])")]
    private static partial Regex CardCode();
}
