/*
 * Lists the languages as pairs of a name and a code, in one fixed order that Codes keeps too.
 */
namespace Gildrun.Services;

/// <summary>The languages that the game speaks. Each has a table of this code.</summary>
static class Languages
{
    public static readonly (string Name, string Code)[] All =
    [
        ("English (EN)", "EN"), ("German (DE)", "DE"), ("Spanish (ES)", "ES"), ("French (FR)", "FR"), ("Italian (IT)", "IT"),
        ("Portuguese (PT-BR)", "PT-BR"), ("Russian (RU)", "RU"), ("Korean (KO)", "KO"), ("Japanese (JA)", "JA"),
        ("Chinese Simplified (ZH-HANS)", "ZH-HANS"), ("Chinese Traditional (ZH-HANT)", "ZH-HANT"), ("Dutch (NL)", "NL"), ("Swedish (SV)", "SV"),
        ("Norwegian (NO)", "NO"), ("Danish (DA)", "DA"), ("Spanish (LatAm) (ES-419)", "ES-419"), ("Polish (PL)", "PL"), ("Turkish (TR)", "TR"),
    ];

    /// <summary>
    /// Runs over All anew each time it is enumerated, and gives "EN" first and "TR" last.
    /// </summary>
    public static IEnumerable<string> Codes => All.Select(static language => language.Code);
}
