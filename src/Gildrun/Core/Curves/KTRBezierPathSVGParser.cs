/*
 * Turns the outline text of an SVG document into curves that a KTRBezierPath can hold.
 * ParsePathPoints takes the outline from the XML and splits it into one flat list of command
 * letters and numbers, which a new Pen walks once from front to back. For each segment Draw
 * settles which command is in force, and Run reads the numbers it needs, adds a curve and moves
 * the current point. Position, command and last control point carry over between segments, so the
 * order of reading decides the shape.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Gildrun.Core;

/// <summary>Turns the first path of an SVG picture into a path of curves, with y going up.</summary>
public static partial class KTRBezierPathSVGParser
{
    static readonly XNamespace svg = "http://www.w3.org/2000/svg";

    /// <summary>Null when the text is no such picture.</summary>
    public static KTRBezierPath? CreateBezierPathFromTextAsset(string text, float scaleFactor) =>
        ParsePathPoints(text) is { } points ? CreateBezierPathFromPathPoints(points, scaleFactor) : null;

    /// <summary>The commands and numbers of the path's outline, or null.</summary>
    public static List<string>? ParsePathPoints(string svgPathXmlString)
    {
        try
        {
            var path = KTRUtil.LoadDocumentFromXmlString(svgPathXmlString).Element(svg + "svg")?.Element(svg + "path");
            // Only a path directly under the root is found; one inside a group counts as missing.
            // The throw lands in the catch below, so a missing outline and malformed XML both end
            // as a logged error and null.
            var outline = path?.Attribute("d") ?? throw new InvalidDataException("There is no path with an outline");
            return [.. Token().Matches(outline.Value).Select(token => token.Value)];
        }
        catch (Exception exception) when (exception is System.Xml.XmlException or InvalidDataException)
        {
            KTRLogger.LogErrorFormat("Error parsing SVG Path: {0}", exception);
            return null;
        }
    }

    public static KTRBezierPath CreateBezierPathFromPathPoints(List<string> pathPoints, float scaleFactor) =>
        new Pen(pathPoints, scaleFactor).Draw();

    // A number may begin with its point and may have an exponent; the letters around it are commands of one letter each.
    [GeneratedRegex(@"-?(?:\d+\.?\d*|\.\d+)(?:[eE][-+]?\d+)?|[A-Za-z]")]
    private static partial Regex Token();

    sealed class Pen(List<string> tokens, float scale)
    {
        const char NoCommand = '\0';

        readonly KTRBezierPath path = new();
        int index;
        char command;
        bool isRelative;
        Vector2 current;
        Vector2 lastControl;

        public KTRBezierPath Draw()
        {
            // Each pass uses up at least one token, so the loop ends. A command stays in force
            // until another replaces it, which is how "L 1 1 2 2" draws two lines.
            while (index < tokens.Count)
            {
                if (tokens[index] is [var letter, ..] && char.IsAsciiLetter(letter))
                {
                    isRelative = char.IsAsciiLetterLower(letter);
                    command = char.ToUpperInvariant(letter);
                    index++;
                }
                else if (command == NoCommand)
                {
                    // A number that no command wants.
                    index++;
                    continue;
                }
                Run();
            }
            return path;
        }

        void Run()
        {
            switch (command)
            {
                case 'M':
                    path.startPoint = current = ReadPoint();
                    // Further points draw lines.
                    command = 'L';
                    break;
                case 'L':
                    LineTo(ReadPoint());
                    break;
                case 'H':
                    LineTo(new(ReadNumber() + (isRelative ? current.X : 0), current.Y));
                    break;
                case 'V':
                    LineTo(new(current.X, (isRelative ? current.Y : 0) - ReadNumber()));
                    break;
                case 'C':
                    CubicTo(ReadPoint(), ReadPoint(), ReadPoint());
                    break;
                case 'S':
                    // Mirrors the last control point through the current point, so that the bend
                    // carries on smoothly: current (10, 0) and last control (8, 3) give (12, -3).
                    CubicTo(2 * current - lastControl, ReadPoint(), ReadPoint());
                    break;
                case 'Q':
                    QuadraticTo(ReadPoint(), ReadPoint());
                    break;
                case 'T':
                    QuadraticTo(2 * current - lastControl, ReadPoint());
                    break;
                case 'Z':
                    LineTo(path.startPoint);
                    command = NoCommand;
                    break;
                default:
                    // Other letters draw nothing and leave the current point alone; Draw then
                    // skips their numbers up to the next letter.
                    command = NoCommand;
                    break;
            }
        }

        void LineTo(Vector2 end)
        {
            path.AddBezierCurve(new(Flat(current), Flat(end)));
            current = end;
        }

        void QuadraticTo(Vector2 control, Vector2 end)
        {
            path.AddBezierCurve(new(Flat(current), Flat(control), Flat(end)));
            lastControl = control;
            current = end;
        }

        void CubicTo(Vector2 controlA, Vector2 controlB, Vector2 end)
        {
            path.AddBezierCurve(new(Flat(current), Flat(controlA), Flat(controlB), Flat(end)));
            lastControl = controlB;
            current = end;
        }

        Vector2 ReadPoint()
        {
            // The tuple reads x before y. Relative points count from the current point, which
            // moves only after the whole segment is read, so all three points of a relative C
            // share one origin. SVG counts y downwards, hence the minus: "M 0 0 l 3 4" ends at (3,
            // -4) with a scale of 1.
            var (x, y) = (ReadNumber(), ReadNumber());
            return (isRelative ? current : Vector2.Zero) + new Vector2(x, -y);
        }

        float ReadNumber() => index < tokens.Count ? tokens[index++].ToFloat(0) * scale : 0;

        static Vector3 Flat(Vector2 point) => new(point, 0);
    }
}
