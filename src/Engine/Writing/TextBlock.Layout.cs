using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Maths;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    enum TokenKind { Word, Blank, LineEnd, Picture }

    /// <summary>What a line that ends here parts, from what must stay together to what reads best apart.</summary>
    enum Seam { None, Signs, Phrases, Clauses }

    /// <summary>
    /// What stays together where there is room for it, with its width for a size of 1, the seam before it and its place
    /// among the letters.
    /// </summary>
    readonly record struct Token(TokenKind Kind, Word? Word, RunStyle Style, float Width, Seam Seam, int Start, int Length);

    /// <summary>A token in its place.</summary>
    readonly record struct Piece(Token Token, int Line, float X, float Size)
    {
        public Word? Word => Token.Word;
        public RunStyle Style => Token.Style;
        public float Width => Token.Width * Size;
        public float Right => X + Width;
    }

    record struct Line(float Ascent, float Descent)
    {
        public float Left, Width, Baseline;
    }

    // Sizes that differ by less than this part can't be told apart.
    const float SizeStep = 0.01f;

    // In a longer text, the last line does not stand out.
    const int MostEvenLines = 4;

    // A hair more than the room is rounding.
    const float Hair = 0.01f;

    readonly RichText rich = new();
    readonly List<Token> tokens = [];
    readonly List<Piece> pieces = [];
    readonly List<Line> lines = [];
    float pen, inked, widest;
    Seam leastSeam;
    float fittedSize;
    Rect bounds;
    (Vector2 Room, Vector2 Size)? measured;

    Font MainFont => style.Font ?? Fonts.Default;
    Rect Inner => Rect.FromEdges(style.Margins.Left, style.Margins.Bottom, area.X - style.Margins.Right, area.Y - style.Margins.Top);

    Vector2 Measure(Vector2 room)
    {
        Read();
        if (measured is { } last && last.Room == room) return last.Size;

        isLaidOut = false;
        var margins = new Vector2(style.Margins.Left + style.Margins.Right, style.Margins.Bottom + style.Margins.Top);
        var width = LongestLine(room.X - margins.X);
        // A long word makes the text smaller, and its lines with it.
        var size = Break(FindSize(new(width, room.Y - margins.Y)), width, dividesWords: true) + margins;
        measured = (room, size);
        return size;
    }

    void LayOut()
    {
        Read();
        if (isLaidOut) return;

        var inner = Inner;
        fittedSize = FindSize(inner.Size);
        var longest = LongestLine(inner.Width);
        var taken = Break(fittedSize, longest, dividesWords: true);
        if ((style.Align == TextAlign.Center || style.Shortens) && lines.Count is > 1 and <= MostEvenLines) taken = BreakEvenly(longest, taken.X);
        if (style.Shortens) taken = Shorten(inner.Size, taken);
        Place(inner, taken);
        isLaidOut = true;
    }

    /// <summary>Japanese words stay whole where that makes the text neither smaller nor too high.</summary>
    float FindSize(Vector2 room)
    {
        leastSeam = Seam.Phrases;
        if (hasPhrases && Fits(style.Size)) return style.Size;

        leastSeam = Seam.Signs;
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
            return taken.X <= room.X + Hair && taken.Y <= room.Y + Hair;
        }
    }

    // An area without any width was never given one; a word on each line is not what its maker had in mind.
    float LongestLine(float room) => style.Wraps && room > 0 ? room : float.PositiveInfinity;

    /// <summary>Divides the text into lines, without placing them, and returns what they take.</summary>
    Vector2 Break(float size, float width, bool dividesWords = false)
    {
        pieces.Clear();
        lines.Clear();
        widest = 0;
        BeginLine(size);
        for (var i = 0; i < tokens.Count; i++)
        {
            var token = tokens[i];
            if (token.Kind == TokenKind.LineEnd || MayBreakBefore(token) && pen > 0 && pen + WidthToNextBreak(i, size) > width)
            {
                EndLine();
                BeginLine(size);
                if (token.Kind is TokenKind.LineEnd or TokenKind.Blank) continue;
            }
            if (dividesWords && token.Kind == TokenKind.Word) token = PutWhatFits(token, size, width);
            Put(token, size);
        }
        EndLine();
        return new(widest, HeightOfLines(size));
    }

    /// <summary>
    /// Makes the lines about as long as one another: a centred text or a caption looks wrong with a single word at its end. Lines
    /// without blanks end with a clause, or at least a phrase, where that takes no further line.
    /// </summary>
    Vector2 BreakEvenly(float room, float widestNow)
    {
        var (count, fits, usualSeam) = (lines.Count, widestNow, leastSeam);
        for (leastSeam = Seam.Clauses; leastSeam > usualSeam; leastSeam--)
        {
            var length = Break(fittedSize, room).X;
            if (length > room || lines.Count > count) continue;

            fits = length;
            break;
        }

        var tooNarrow = fits / 2;
        while (fits - tooNarrow > fittedSize / 4)
        {
            var middle = (fits + tooNarrow) / 2;
            if (Break(fittedSize, middle).X <= middle && lines.Count <= count) fits = middle;
            else tooNarrow = middle;
        }
        return Break(fittedSize, fits + Hair, dividesWords: true);
    }

    bool MayBreakBefore(in Token token) => token.Seam >= leastSeam;

    float WidthToNextBreak(int first, float size)
    {
        if (tokens[first].Kind == TokenKind.Blank) return 0;

        var width = 0f;
        for (var i = first; i < tokens.Count; i++)
        {
            var token = tokens[i];
            if (token.Kind == TokenKind.LineEnd || i > first && MayBreakBefore(token)) break;
            width += token.Width * SizeOf(token, size);
        }
        return width;
    }

    /// <summary>Spreads a word that is longer than a line, and returns what is left for the last one. Numbers stay whole.</summary>
    Token PutWhatFits(Token word, float size, float width)
    {
        var wordSize = SizeOf(word, size);
        while (word.Length > 1 && pen + word.Width * wordSize > width + Hair)
        {
            var length = LettersWithin(word, (width - pen) / wordSize);
            if (length == 0 && pen == 0) length = StringInfo.GetNextTextElementLength(LettersOf(word));
            if (length == word.Length) break;
            if (length > 0) Put(Part(word, 0, length), size);
            EndLine();
            BeginLine(size);
            word = Part(word, length, word.Length - length);
        }
        return word;
    }

    void Put(in Token token, float size)
    {
        var tokenSize = SizeOf(token, size);
        pieces.Add(new(token, lines.Count - 1, pen, tokenSize));
        pen += token.Width * tokenSize;
        if (token.Kind != TokenKind.Blank) inked = pen;

        // All fonts stand in lines of the main one, so that a sign from another doesn't push them apart.
        ref var line = ref CollectionsMarshal.AsSpan(lines)[^1];
        if (token.Word is not null) line = line with { Ascent = MathF.Max(line.Ascent, MainFont.Ascent * tokenSize), Descent = MathF.Max(line.Descent, MainFont.Descent * tokenSize) };
    }

    ReadOnlySpan<char> LettersOf(in Token token) => rich.Letters.Slice(token.Start, token.Length);

    Token Part(in Token word, int start, int length)
    {
        var part = word.Word!.Font.Shape(LettersOf(word).Slice(start, length));
        return word with { Word = part, Width = part.Width, Start = word.Start + start, Length = length };
    }

    /// <summary>How much of a word's beginning is no wider than this, for a size of 1.</summary>
    int LettersWithin(in Token word, float width)
    {
        var letters = LettersOf(word);
        for (var length = 0; length < letters.Length;)
        {
            var next = length + StringInfo.GetNextTextElementLength(letters[length..]);
            if (word.Word!.Font.Shape(letters[..next]).Width > width) return length;
            length = next;
        }
        return letters.Length;
    }

    void BeginLine(float size)
    {
        lines.Add(new(MainFont.Ascent * size, MainFont.Descent * size));
        pen = inked = 0;
    }

    void EndLine()
    {
        CollectionsMarshal.AsSpan(lines)[^1].Width = inked;
        widest = MathF.Max(widest, inked);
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
        TurnWords();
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
