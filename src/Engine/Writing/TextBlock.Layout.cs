using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Maths;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    enum TokenKind { Word, Blank, LineEnd, Picture }

    /// <summary>What can't be divided, with its width for a size of 1.</summary>
    readonly record struct Token(TokenKind Kind, Word? Word, RunStyle Style, float Width, bool MayBreakBefore);

    /// <summary>A token in its place.</summary>
    readonly record struct Piece(Word? Word, RunStyle Style, int Line, float X, float Width, float Size);

    record struct Line(int FirstPiece, float Width, float Ascent, float Descent, float Baseline);

    // Finer steps than this can't be told apart.
    const float SizeStep = 0.25f;

    readonly RichText rich = new();
    readonly List<Token> tokens = [];
    readonly List<Piece> pieces = [];
    readonly List<Line> lines = [];
    float fittedSize;
    Rect bounds;
    (float Width, Vector2 Size)? measured;
    bool endsInIdeograph;

    Font MainFont => style.Font ?? Fonts.Default;
    Rect Inner => Rect.FromEdges(style.Margins.Left, style.Margins.Bottom, area.X - style.Margins.Right, area.Y - style.Margins.Top);

    Vector2 Measure(float width)
    {
        Read();
        if (measured is { } last && last.Width == width) return last.Size;

        isLaidOut = false;
        var margins = new Vector2(style.Margins.Left + style.Margins.Right, style.Margins.Bottom + style.Margins.Top);
        var size = Break(style.Size, style.Wraps ? width - margins.X : float.PositiveInfinity) + margins;
        measured = (width, size);
        return size;
    }

    void LayOut()
    {
        Read();
        if (isLaidOut) return;

        var inner = Inner;
        fittedSize = FindSize(inner.Size);
        var size = Break(fittedSize, style.Wraps ? inner.Width : float.PositiveInfinity);
        Place(inner, size);
        isLaidOut = true;
    }

    float FindSize(Vector2 room)
    {
        if (style.SmallestSize <= 0 || Fits(style.Size)) return style.Size;

        float fits = style.SmallestSize, tooLarge = style.Size;
        while (tooLarge - fits > SizeStep)
        {
            var middle = (fits + tooLarge) / 2;
            if (Fits(middle)) fits = middle;
            else tooLarge = middle;
        }
        return fits;

        bool Fits(float size)
        {
            var taken = Break(size, style.Wraps ? room.X : float.PositiveInfinity);
            // A hair more than the room is rounding.
            return taken.X <= room.X + 0.01f && taken.Y <= room.Y + 0.01f;
        }
    }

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

    void BeginLine(float size) => lines.Add(new(pieces.Count, 0, MainFont.Ascent * size, MainFont.Descent * size, 0));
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
            _ => inner.Center.Y + taken.Y / 2,
        };
        var (left, right) = (float.PositiveInfinity, float.NegativeInfinity);
        var y = top;
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            var height = HeightOf(line, fittedSize);
            line.Baseline = y - (height - line.Ascent - line.Descent) / 2 - line.Ascent;
            y -= height;
            var x = LineStart(line, inner);
            (left, right) = (MathF.Min(left, x), MathF.Max(right, x + line.Width));
        }
        foreach (ref var piece in CollectionsMarshal.AsSpan(pieces)) piece = piece with { X = piece.X + LineStart(lines[piece.Line], inner) };
        bounds = Rect.FromEdges(left, y, right, top);
    }

    float LineStart(in Line line, Rect inner) => style.Align switch
    {
        TextAlign.Left => inner.Left,
        TextAlign.Right => inner.Right - line.Width,
        _ => inner.Center.X - line.Width / 2,
    };

    static float SizeOf(in Token token, float size) => token.Style.Size > 0 ? token.Style.Size : size * token.Style.Scale;

    void Read()
    {
        if (isRead) return;

        isRead = true;
        measured = null;
        tokens.Clear();
        rich.Read(source.AsSpan(0, sourceLength), style.Sprites ?? SpriteSet.Default);
        foreach (var run in rich.Runs) AddTokens(rich.Letters.Slice(run.Start, run.Length), run.Style);
    }

    void AddTokens(ReadOnlySpan<char> letters, RunStyle run)
    {
        if (run.Sprite is { } sprite)
        {
            tokens.Add(new(TokenKind.Picture, null, run, run.SpriteSet!.Height * sprite.Size.X / sprite.Size.Y, FollowsBreak));
            return;
        }
        var font = style.IsBold || run.IsBold ? MainFont.Bold ?? MainFont : MainFont;
        while (letters.Length > 0)
        {
            var length = TokenLength(letters, out var kind);
            AddToken(kind, letters[..length], font, run);
            letters = letters[length..];
        }
    }

    // Lines may end at blanks, and beside signs of scripts that are written without them.
    bool FollowsBreak => tokens.Count == 0 || tokens[^1].Kind is TokenKind.Blank or TokenKind.LineEnd;

    void AddToken(TokenKind kind, ReadOnlySpan<char> letters, Font font, RunStyle run)
    {
        if (kind == TokenKind.LineEnd)
        {
            tokens.Add(new(kind, null, run, 0, false));
            return;
        }
        font = Fonts.For(font, letters);
        var mayBreak = kind == TokenKind.Blank || FollowsBreak || endsInIdeograph || IsIdeograph(letters);
        endsInIdeograph = IsIdeograph(letters);
        if (!IsNumber(letters))
        {
            var word = font.Shape(letters);
            tokens.Add(new(kind, word, run, word.Width, mayBreak));
            return;
        }
        // Digit by digit, so that a number that counts up finds all of its parts ready.
        for (var i = 0; i < letters.Length; i++)
        {
            var digit = font.Shape(letters.Slice(i, 1));
            tokens.Add(new(kind, digit, run, digit.Width, mayBreak && i == 0));
        }
    }

    static int TokenLength(ReadOnlySpan<char> letters, out TokenKind kind)
    {
        if (letters[0] == '\n')
        {
            kind = TokenKind.LineEnd;
            return 1;
        }
        kind = IsBlank(letters[0]) ? TokenKind.Blank : TokenKind.Word;
        var length = 0;
        foreach (var rune in letters.EnumerateRunes())
        {
            var isBlank = rune.IsBmp && IsBlank((char)rune.Value);
            if (rune.Value == '\n' || isBlank != (kind == TokenKind.Blank)) break;
            if (IsIdeograph(rune))
            {
                if (length == 0) length = rune.Utf16SequenceLength;
                break;
            }
            length += rune.Utf16SequenceLength;
        }
        // A broken half of a pair counts as the sign that stands for it, which has another length.
        return Math.Clamp(length, 1, letters.Length);
    }

    static bool IsBlank(char letter) => letter is ' ' or '\t' or '\u2009' or '\u200B';
    static bool IsNumber(ReadOnlySpan<char> letters) => !letters.ContainsAnyExcept("0123456789.,:%+-");
    static bool IsIdeograph(ReadOnlySpan<char> letters) => Rune.DecodeFromUtf16(letters, out var rune, out _) == System.Buffers.OperationStatus.Done && IsIdeograph(rune);
    static bool IsIdeograph(Rune rune) => rune.Value is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0x20000 and <= 0x3FFFF;
}
