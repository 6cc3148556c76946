using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Maths;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    enum TokenKind { Word, Blank, LineEnd, Picture }

    /// <summary>What can't be divided, with its width for a size of 1.</summary>
    readonly record struct Token(TokenKind Kind, Word? Word, RunStyle Style, float Width, bool MayBreakBefore);

    /// <summary>A token in its place.</summary>
    readonly record struct Piece(Word? Word, RunStyle Style, int Line, float X, float Width, float Size);

    record struct Line(float Ascent, float Descent)
    {
        public float Left, Width, Baseline;
    }

    // Sizes that differ by less than this part can't be told apart.
    const float SizeStep = 0.01f;

    readonly RichText rich = new();
    readonly List<Token> tokens = [];
    readonly List<Piece> pieces = [];
    readonly List<Line> lines = [];
    float fittedSize;
    Rect bounds;
    (float Width, Vector2 Size)? measured;

    Font MainFont => style.Font ?? Fonts.Default;
    Rect Inner => Rect.FromEdges(style.Margins.Left, style.Margins.Bottom, area.X - style.Margins.Right, area.Y - style.Margins.Top);

    Vector2 Measure(float width)
    {
        Read();
        if (measured is { } last && last.Width == width) return last.Size;

        isLaidOut = false;
        var margins = new Vector2(style.Margins.Left + style.Margins.Right, style.Margins.Bottom + style.Margins.Top);
        var size = Break(style.Size, LongestLine(width - margins.X)) + margins;
        measured = (width, size);
        return size;
    }

    void LayOut()
    {
        Read();
        if (isLaidOut) return;

        var inner = Inner;
        fittedSize = FindSize(inner.Size);
        var size = Break(fittedSize, LongestLine(inner.Width));
        Place(inner, size);
        isLaidOut = true;
    }

    float FindSize(Vector2 room)
    {
        if (style.SmallestSize <= 0 || Fits(style.Size)) return style.Size;

        float fits = style.SmallestSize, tooLarge = style.Size;
        while (tooLarge - fits > fits * SizeStep)
        {
            var middle = (fits + tooLarge) / 2;
            if (Fits(middle)) fits = middle;
            else tooLarge = middle;
        }
        return fits;

        bool Fits(float size)
        {
            var taken = Break(size, LongestLine(room.X));
            // A hair more than the room is rounding.
            return taken.X <= room.X + 0.01f && taken.Y <= room.Y + 0.01f;
        }
    }

    // An area without any width was never given one; a word on each line is not what its maker had in mind.
    float LongestLine(float room) => style.Wraps && room > 0 ? room : float.PositiveInfinity;

    /// <summary>Divides the text into lines, without placing them, and returns what they take.</summary>
    Vector2 Break(float size, float width)
    {
        pieces.Clear();
        lines.Clear();
        BeginLine(size);
        float x = 0, inked = 0, widest = 0;
        for (var i = 0; i < tokens.Count; i++)
        {
            var token = tokens[i];
            if (token.Kind == TokenKind.LineEnd || token.MayBreakBefore && x > 0 && x + WidthToNextBreak(i, size) > width)
            {
                EndLine(inked);
                widest = MathF.Max(widest, inked);
                BeginLine(size);
                x = inked = 0;
                if (token.Kind is TokenKind.LineEnd or TokenKind.Blank) continue;
            }
            var tokenSize = SizeOf(token, size);
            var tokenWidth = token.Width * tokenSize;
            pieces.Add(new(token.Word, token.Style, lines.Count - 1, x, tokenWidth, tokenSize));
            x += tokenWidth;
            if (token.Kind != TokenKind.Blank) inked = x;
            GrowLine(token, tokenSize);
        }
        EndLine(inked);
        return new(MathF.Max(widest, inked), HeightOfLines(size));
    }

    float WidthToNextBreak(int first, float size)
    {
        if (tokens[first].Kind == TokenKind.Blank) return 0;

        var width = 0f;
        for (var i = first; i < tokens.Count; i++)
        {
            var token = tokens[i];
            if (token.Kind is TokenKind.Blank or TokenKind.LineEnd || i > first && token.MayBreakBefore) break;
            width += token.Width * SizeOf(token, size);
        }
        return width;
    }

    void BeginLine(float size) => lines.Add(new(MainFont.Ascent * size, MainFont.Descent * size));
    void EndLine(float width) => CollectionsMarshal.AsSpan(lines)[^1].Width = width;

    void GrowLine(in Token token, float size)
    {
        if (token.Word is not { } word) return;

        ref var line = ref CollectionsMarshal.AsSpan(lines)[^1];
        line.Ascent = MathF.Max(line.Ascent, word.Font.Ascent * size);
        line.Descent = MathF.Max(line.Descent, word.Font.Descent * size);
    }

    float HeightOf(in Line line, float size) => style.LineHeight > 0 ? style.LineHeight * size : line.Ascent + line.Descent;

    float HeightOfLines(float size)
    {
        var height = 0f;
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines)) height += HeightOf(line, size);
        return height;
    }

    void Place(Rect inner, Vector2 taken)
    {
        var top = style.Place switch
        {
            TextPlace.Top => inner.Top,
            TextPlace.Bottom => inner.Bottom + taken.Y,
            _ => inner.Center.Y + taken.Y / 2 - CenteringDrop(inner.Height - taken.Y),
        };
        var (left, right) = (float.PositiveInfinity, float.NegativeInfinity);
        var y = top;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            var height = HeightOf(line, fittedSize);
            line.Baseline = y - (height - line.Ascent - line.Descent) / 2 - line.Ascent;
            y -= height;
            line.Left = style.Align switch
            {
                TextAlign.Left => inner.Left,
                TextAlign.Right => inner.Right - line.Width,
                _ => inner.Center.X - line.Width / 2,
            };
            (left, right) = (MathF.Min(left, line.Left), MathF.Max(right, line.Left + line.Width));
        }
        foreach (ref var piece in CollectionsMarshal.AsSpan(pieces)) piece = piece with { X = piece.X + lines[piece.Line].Left };
        bounds = Rect.FromEdges(left, y, right, top);
    }

    /// <summary>
    /// How far a text is lowered for its capitals to stand in the middle, which is what the eye goes by: fonts place
    /// them higher or lower within a line. It must not leave its area for that.
    /// </summary>
    float CenteringDrop(float room)
    {
        room = MathF.Max(0, room / 2);
        return Math.Clamp((MainFont.CapHeight - MainFont.Ascent + MainFont.Descent) / 2 * fittedSize, -room, room);
    }

    static float SizeOf(in Token token, float size) => token.Style.Size > 0 ? token.Style.Size : size * token.Style.Scale;
}
