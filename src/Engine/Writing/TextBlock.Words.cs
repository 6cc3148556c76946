using System.Buffers;
using System.Text;

namespace Engine.Writing;

public sealed partial class TextBlock
{
    // Scripts without blanks break between any two signs, but for these.
    const string NeverFirst = "、。，．！？：；）］｝」』】》〉〕”’・·ー々〜～…‥—％%)]!?,.:;ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";
    const string NeverLast = "（［｛「『【《〈〔“‘([";
    const string Pauses = "、。，！？；：";

    // Between two other signs these hold a word together, as in 受け取る, and those begin one, as in お知らせ.
    const string WithinWords = "いきぎしじちびみりえけげせべめれ";
    const string Beginnings = "おご";

    // What Japanese writes foreign words in. They stay whole, like words between blanks.
    static readonly SearchValues<char> katakana = SearchValues.Create([.. Enumerable.Range('ァ', 'ヺ' - 'ァ' + 1).Select(static letter => (char)letter), 'ー']);

    static readonly SearchValues<char> partsOfNumbers = SearchValues.Create("0123456789.,:/%+-×’\u00A0\u202F");

    bool endsInIdeograph, hasPhrases;
    char lastLetter, letterBefore;

    bool FollowsBreak => tokens.Count == 0 || tokens[^1].Kind is TokenKind.Blank or TokenKind.LineEnd;

    void Read()
    {
        if (isRead) return;

        isRead = true;
        hasPhrases = false;
        measured = null;
        (endsInIdeograph, lastLetter, letterBefore) = (false, default, default);
        tokens.Clear();
        rich.Read(source.AsSpan(0, sourceLength), style.IsPlain ? null : style.Sprites ?? SpriteSet.Default);
        foreach (var run in rich.Runs) AddTokens(run.Start, run.Start + run.Length, run.Style);
    }

    void AddTokens(int start, int end, RunStyle run)
    {
        if (run.Sprite is { } sprite)
        {
            tokens.Add(new(TokenKind.Picture, null, run, run.SpriteSet!.Height * sprite.Size.X / sprite.Size.Y, FollowsBreak ? Seam.Clauses : Seam.None, start, 1));
            (endsInIdeograph, lastLetter) = (false, default);
            return;
        }
        var font = style.IsBold || run.IsBold ? MainFont.Bold ?? MainFont : MainFont;
        while (start < end)
        {
            var length = TokenLength(rich.Letters[start..end], out var kind);
            AddToken(kind, start, length, font, run);
            start += length;
        }
    }

    void AddToken(TokenKind kind, int start, int length, Font font, RunStyle run)
    {
        if (kind == TokenKind.LineEnd)
        {
            tokens.Add(new(kind, null, run, 0, Seam.None, start, length));
            return;
        }
        var letters = rich.Letters.Slice(start, length);
        var seam = Seam.Clauses;
        if (kind != TokenKind.Blank)
        {
            var isIdeograph = IsIdeograph(letters);
            seam = SeamBefore(letters[0], endsInIdeograph || isIdeograph);
            hasPhrases |= seam == Seam.Phrases;
            // Chinese has blanks around foreign words and numbers only: they end no clause.
            if (tokens.Count > 0 && tokens[^1].Kind == TokenKind.Blank) tokens[^1] = tokens[^1] with { Seam = seam };
            (endsInIdeograph, letterBefore, lastLetter) = (isIdeograph, lastLetter, letters[^1]);
        }

        // A number goes digit by digit: one that counts up finds all of its parts ready.
        var isNumber = !letters.ContainsAnyExcept(partsOfNumbers);
        while (letters.Length > 0)
        {
            var word = Fonts.Shape(font, isNumber ? letters[..1] : letters, out length);
            tokens.Add(new(kind, word, run, word.Width, seam, start, length));
            letters = letters[length..];
            start += length;
            seam = Seam.None;
        }
    }

    Seam SeamBefore(char letter, bool touchesIdeograph)
    {
        if (!touchesIdeograph) return FollowsBreak ? Seam.Clauses : Seam.None;
        if (!FollowsBreak && (NeverLast.Contains(lastLetter) || NeverFirst.Contains(letter))) return Seam.None;
        if (Pauses.Contains(lastLetter)) return Seam.Clauses;

        // Japanese words begin with other signs than those in which they and their particles end.
        var isWithinWord = Beginnings.Contains(lastLetter) || WithinWords.Contains(lastLetter) && !IsHiragana(letterBefore);
        return IsHiragana(lastLetter) && !IsHiragana(letter) && !isWithinWord ? Seam.Phrases : Seam.Signs;
    }

    static int TokenLength(ReadOnlySpan<char> letters, out TokenKind kind)
    {
        if (letters[0] == '\n')
        {
            kind = TokenKind.LineEnd;
            return 1;
        }
        kind = IsBlank(letters[0]) ? TokenKind.Blank : TokenKind.Word;
        if (katakana.Contains(letters[0])) return letters.IndexOfAnyExcept(katakana) is > 0 and var end ? end : letters.Length;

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

    static bool IsBlank(char letter) => letter is ' ' or '\t' or '\r' or '\u2009' or '\u200B';
    static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゖ';
    static bool IsIdeograph(ReadOnlySpan<char> letters) => Rune.DecodeFromUtf16(letters, out var rune, out _) == OperationStatus.Done && IsIdeograph(rune);
    static bool IsIdeograph(Rune rune) => rune.Value
        is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF01 and <= 0xFF60 or >= 0x20000 and <= 0x3FFFF;
}
