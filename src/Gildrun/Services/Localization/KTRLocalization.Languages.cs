using System.Globalization;

namespace Gildrun.Services;

public static partial class KTRLocalization
{
    static readonly (string Name, string Code)[] languages = [("Use System Language", SYSTEM_LANGUAGE_CODE), .. Languages.All];

    /// <summary>Side by side with their codes, for a choice of languages.</summary>
    public static string[] GetSupportedLanguageStrings() => [.. languages.Select(static language => language.Name)];
    public static string[] GetSupportedLanguageCodes() => [.. languages.Select(static language => language.Code)];

    /// <summary>The table to use for the system's language; English where there is none.</summary>
    public static string CodeOf(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "zh" => culture.Parent.Name == "zh-Hant" ? "ZH-HANT" : "ZH-HANS",
        "pt" => "PT-BR",
        "nb" or "nn" or "no" => "NO",
        var two when Array.Exists(languages, language => language.Code == two.ToUpperInvariant()) => two.ToUpperInvariant(),
        _ => ENGLISH_LANGUAGE_CODE,
    };

    /// <summary>The language as it is written in the player's country.</summary>
    static CultureInfo CultureFor(string code, bool isFallback)
    {
        if (isFallback) return CultureInfo.GetCultureInfo("en-GB");
        if (code == "ZH-HANS") return CultureInfo.GetCultureInfo("zh-CN");
        if (code == "ZH-HANT") return CultureInfo.GetCultureInfo("zh-TW");

        try
        {
            return CultureInfo.GetCultureInfo($"{code[..2].ToLowerInvariant()}-{Device.Region.TwoLetterISORegionName}", predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.CreateSpecificCulture(code);
        }
    }
}
