namespace Engine.Writing;

// Arabic and Hebrew are read from right to left. Each word comes from its font that way; here they follow one another so, too.
public sealed partial class TextBlock
{
    /// <summary>To be called while the lines begin at 0.</summary>
    void TurnWords()
    {
        for (var first = 0; first < pieces.Count; first++)
        {
            if (!IsRightToLeft(first)) continue;

            var last = first;
            for (var i = first + 1; i < pieces.Count && pieces[i].Line == pieces[first].Line && (IsRightToLeft(i) || !HoldsLetters(i)); i++)
                if (pieces[i].Token.Kind != TokenKind.Blank) last = i;
            Mirror(first, last);
            TurnNumbersBack(first, last);
            first = last;
        }
    }

    // They are read from left to right everywhere, and come digit by digit.
    void TurnNumbersBack(int first, int last)
    {
        for (; first <= last; first++)
        {
            var end = first;
            while (end <= last && IsNumber(end)) end++;
            if (end > first + 1) Mirror(first, end - 1);
            first = Math.Max(first, end - 1);
        }
    }

    void Mirror(int first, int last)
    {
        var (one, other) = (pieces[first], pieces[last]);
        var sum = MathF.Min(one.X, other.X) + MathF.Max(one.Right, other.Right);
        for (var i = first; i <= last; i++) pieces[i] = pieces[i] with { X = sum - pieces[i].Right };
    }

    bool IsRightToLeft(int piece) => pieces[piece].Word is { IsRightToLeft: true };
    bool IsNumber(int piece) => pieces[piece].Token is { Kind: TokenKind.Word, Length: > 0 } token && !LettersOf(token).ContainsAnyExcept(partsOfNumbers);

    bool HoldsLetters(int piece)
    {
        foreach (var letter in LettersOf(pieces[piece].Token))
            if (char.IsLetter(letter)) return true;
        return false;
    }
}
