/*
 * Cuts a text that is too large for its area, after it was broken into lines and before Place
 * moves them, while each line still begins at 0. Shorten drops the lines that are too many, then
 * has EndInDots trim those that are too wide and the last one kept.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    /// <summary>Leaves out what has no room, puts "…" in its place, and returns what the lines take now.</summary>
    Vector2 Shorten(Vector2 room, Vector2 taken)
    {
        if (taken.X <= room.X + Hair && taken.Y <= room.Y + Hair) return taken;

        // The first line stays even if it is too high. With lines of 20 and a room of 50, two are
        // kept.
        var (kept, height) = (1, HeightOf(lines[0], fittedSize));
        while (kept < lines.Count && height + HeightOf(lines[kept], fittedSize) <= room.Y + Hair) height += HeightOf(lines[kept++], fittedSize);
        var losesLines = kept < lines.Count;
        lines.RemoveRange(kept, lines.Count - kept);
        while (pieces.Count > 0 && pieces[^1].Line >= kept) pieces.RemoveAt(pieces.Count - 1);

        widest = 0;
        for (var i = 0; i < kept; i++)
        {
            if (lines[i].Width > room.X + Hair || losesLines && i == kept - 1) EndInDots(i, room.X);
            widest = MathF.Max(widest, lines[i].Width);
        }
        return new(widest, height);
    }

    /// <summary>
    /// Goes back from the line's end until something fits before the dots: blanks go, words are
    /// cut, pictures stay whole or go.
    /// </summary>
    void EndInDots(int line, float room)
    {
        var last = pieces.FindLastIndex(piece => piece.Line == line);
        if (last < 0) return;

        var word = Fonts.Shape(MainFont, "…", out _);
        // The dots take size and style from the last piece, but no sprite, or DrawPictures would
        // draw it again.
        var dots = pieces[last] with { Token = new(TokenKind.Word, word, pieces[last].Style with { Sprite = null }, word.Width, Seam.None, 0, 0) };
        for (; last >= 0 && pieces[last].Line == line; last--)
        {
            var piece = pieces[last];
            var left = room - dots.Width - piece.X;
            var isWord = piece.Token.Kind == TokenKind.Word;
            var length = piece.Token.Kind == TokenKind.Blank ? 0 : piece.Width <= left ? piece.Token.Length : isWord ? LettersWithin(piece.Token, left / piece.Size) : 0;
            if (length > 0 && isWord) pieces[last] = piece with { Token = Part(piece.Token, 0, length) };
            if (length > 0) break;

            pieces.RemoveAt(last);
        }
        dots = dots with { X = last >= 0 && pieces[last].Line == line ? pieces[last].Right : 0 };
        pieces.Insert(last + 1, dots);
        CollectionsMarshal.AsSpan(lines)[line].Width = dots.Right;
    }
}
