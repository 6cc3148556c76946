using System.Numerics;
using Engine.Maths;

namespace Engine.Writing;

/// <summary>
/// A text with tags, laid out in an area. Everything can be asked at once; the work is done when something changed.
/// Points are counted from the lower left corner of the area.
/// </summary>
public sealed partial class TextBlock
{
    char[] source = new char[32];
    int sourceLength;
    string? text = "";
    TextStyle style = TextStyle.Default;
    Vector2 area;
    bool isRead;
    bool isLaidOut;

    public string Text
    {
        get => text ??= new(source, 0, sourceLength);
        set
        {
            SetText(value);
            text = value;
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            isRead = isLaidOut = false;
        }
    }

    /// <summary>The size of what the text may fill.</summary>
    public Vector2 Area
    {
        get => area;
        set
        {
            if (area == value) return;
            area = value;
            isLaidOut = false;
        }
    }

    /// <summary>Takes letters from a buffer; a text that changes in every frame leaves no garbage this way.</summary>
    /// <returns>Whether the text is another one now.</returns>
    public bool SetText(ReadOnlySpan<char> letters)
    {
        if (letters.SequenceEqual(source.AsSpan(0, sourceLength))) return false;

        if (source.Length < letters.Length) source = new char[letters.Length * 2];
        letters.CopyTo(source);
        sourceLength = letters.Length;
        text = null;
        isRead = isLaidOut = false;
        return true;
    }

    /// <summary>What the text takes without any line broken.</summary>
    public Vector2 PreferredSize => Measure(new(float.PositiveInfinity));

    /// <summary>What the text takes when its area is this wide. It gets smaller rather than higher than the most.</summary>
    public float PreferredHeight(float width, float most = float.PositiveInfinity) => Measure(new(width, most)).Y;

    /// <summary>The size in which the text is set.</summary>
    public float FittedSize
    {
        get
        {
            LayOut();
            return fittedSize;
        }
    }

    public int LineCount
    {
        get
        {
            LayOut();
            return lines.Count;
        }
    }

    /// <summary>What the lines cover.</summary>
    public Rect Bounds
    {
        get
        {
            LayOut();
            return bounds;
        }
    }

    /// <summary>The value of the link under a point, or null.</summary>
    public string? LinkAt(Vector2 point)
    {
        LayOut();
        foreach (var piece in pieces)
        {
            var line = lines[piece.Line];
            var covered = new Rect(piece.X, line.Baseline - line.Descent, piece.Width, line.Ascent + line.Descent);
            if (piece.Style.Link != 0 && covered.Contains(point)) return rich.Link(piece.Style.Link);
        }
        return null;
    }
}
