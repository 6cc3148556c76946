using System.Globalization;

namespace Gildrun.Core;

/// <summary>What the player reads, for code that needs no texts. The localization keeps it up to date.</summary>
public static class Language
{
    /// <summary>Of the table that the texts come from, such as "EN" or "PT-BR".</summary>
    public static string Code { get; internal set; } = "EN";

    /// <summary>How shown numbers and dates look. Everything else is written in the invariant culture.</summary>
    public static CultureInfo Culture { get; internal set; } = CultureInfo.GetCultureInfo("en-GB");
}
