using System.Globalization;

namespace Gildrun.Services;

public static partial class KTRLocalization
{
    static readonly (string Name, string Code)[] languages =
    [
        ("Use System Language", SYSTEM_LANGUAGE_CODE),
        ("English (EN)", ENGLISH_LANGUAGE_CODE), ("German (DE)", "DE"), ("Spanish (ES)", "ES"), ("French (FR)", "FR"), ("Italian (IT)", "IT"),
        ("Portuguese (PT-BR)", "PT-BR"), ("Russian (RU)", "RU"), ("Korean (KO)", "KO"), ("Japanese (JA)", "JA"),
        ("Chinese Simplified (ZH-HANS)", "ZH-HANS"), ("Chinese Traditional (ZH-HANT)", "ZH-HANT"), ("Dutch (NL)", "NL"), ("Swedish (SV)", "SV"),
        ("Norwegian (NO)", "NO"), ("Danish (DA)", "DA"), ("Spanish (LatAm) (ES-419)", "ES-419"), ("Polish (PL)", "PL"), ("Turkish (TR)", "TR"),
    ];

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
