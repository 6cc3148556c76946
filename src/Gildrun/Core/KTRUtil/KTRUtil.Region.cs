namespace Gildrun.Core;

public static partial class KTRUtil
{
    /// <summary>Where players have the rights that European law gives them: also neighbours and territories with laws alike.</summary>
    static readonly string[] EU_COUNTRIES = (
        "AT,BE,BG,HR,CY,CZ,DK,EE,FI,FR,DE,GR,HU,IE,IT,LV,LT,LU,MT,NL,PL,PT,RO,SK,SI,ES,SE,GB,IC,GF,PF,GP,MF,MQ,RE,YT,NC,WF,PM,BL," +
        "FO,GL,AX,BQ,AW,SX,CW,IM,JE,GG,AI,BM,IO,VG,KY,FK,GI,MS,PN,SH,GS,TC,IS,LI,NO,AC,TA,SJ,BV,CH,BR").Split(',');

    /// <summary>Two letters, perhaps with a part of the country behind; empty when unknown.</summary>
    public static string GetCountryCode(bool useLocaleOnly = false) => phone.GetCountryCode(useLocaleOnly);

    public static bool IsCountryInEU(bool useLocaleOnly = false, bool defaultReturn = true) =>
        Country(useLocaleOnly) is { } country ? EU_COUNTRIES.Contains(country) : defaultReturn;

    public static bool IsCountryUS(bool useLocaleOnly = false, bool defaultReturn = true) =>
        Country(useLocaleOnly) is { } country ? country == "US" : defaultReturn;

    public static bool IsCountryJapan() => Country(useLocaleOnly: true) == "JP";

    static string? Country(bool useLocaleOnly) =>
        GetCountryCode(useLocaleOnly) is { Length: > 0 } code ? code.Split('-')[0].ToUpperInvariant() : null;
}
