namespace Gildrun.Services;

/// <summary>Numbers and letters as the player's language writes them.</summary>
public static class LocalizationExtensions
{
    public static string ToDelimitedString(this int number) => number.ToString("N0", KTRLocalization.currentCulture);
    public static string ToDelimitedString(this uint number) => number.ToString("N0", KTRLocalization.currentCulture);

    /// <summary>
    /// With a large first letter: for ranks, suits, months and numbers in words where they stand alone. Within a sentence
    /// or a date they keep the case that the table gives them.
    /// </summary>
    public static string Capitalized(this string text) => text == "" ? "" : KTRLocalization.currentCulture.TextInfo.ToUpper(text[..1]) + text[1..];
}
