namespace Gildrun.Services;

/// <summary>Numbers as the player's language writes them.</summary>
public static class LocalizationExtensions
{
    public static string ToDelimitedString(this int number) => number.ToString("N0", KTRLocalization.currentCulture);
    public static string ToDelimitedString(this uint number) => number.ToString("N0", KTRLocalization.currentCulture);
}
