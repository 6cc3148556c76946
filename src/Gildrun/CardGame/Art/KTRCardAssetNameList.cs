namespace Gildrun.CardGame;

/// <summary>Some cards, each named by the letter of its suit and its rank in any order: S1, 13H.</summary>
public sealed class KTRCardAssetNameList(params string[] cardAssetNames)
{
    public static readonly KTRCardAssetNameList All = new([.. from suit in "sdch" from rank in KTRCard.allRanks select $"{suit}{(int)rank}"]);

    public static char LetterOf(Suit suit) => "?sdch"[(int)suit];

    /// <summary>The names of their pictures: {0} of the pattern is the letter, {1} the rank.</summary>
    public string[] GetCardAssetNames(string formatString) => [.. cardAssetNames.Select(name =>
        string.Format(formatString, name.First(static c => !char.IsDigit(c)), int.Parse(string.Concat(name.Where(char.IsDigit)))))];
}
