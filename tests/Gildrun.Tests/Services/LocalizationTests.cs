using System.Text;
using System.Text.RegularExpressions;
using Gildrun.Services;

namespace Gildrun.Tests.Services;

public sealed class LocalizationTests
{
    [Fact]
    public void Keys_follow_from_their_names()
    {
        Assert.Equal(545137756, (int)LocKey.KTR.JANUARY);
        Assert.Equal(745379418, (int)LocKey.Game.APP_TITLE);
    }

    [Fact]
    public void All_tables_have_the_same_texts_with_the_same_places_and_tags()
    {
        var english = ReadTable("EN");
        foreach (var code in KTRLocalization.GetSupportedLanguageCodes().Where(code => code != KTRLocalization.SYSTEM_LANGUAGE_CODE))
        {
            var table = ReadTable(code);
            Assert.Equal(english.Keys.Order(), table.Keys.Order());
            foreach (var (key, text) in table) Assert.Equal((code, key, MarkupOf(english[key])), (code, key, MarkupOf(text)));
        }

        static Dictionary<string, string> ReadTable(string code) =>
            Resources.Load<string>($"Localization/{code}")!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.Split('\t')).ToDictionary(columns => columns[0], columns => columns[1]);

        static string MarkupOf(string text) => string.Join(' ', Regex.Matches(text, "{[^}]*}?|<[^>]+>").Select(match => match.Value).Order());
    }

    [Theory]
    [InlineData("de-AT", "DE")]
    [InlineData("zh-TW", "ZH-HANT")]
    [InlineData("zh-CN", "ZH-HANS")]
    [InlineData("nb-NO", "NO")]
    [InlineData("pt-PT", "PT-BR")]
    [InlineData("el-GR", "EN")]
    public void The_systems_language_leads_to_a_table(string culture, string code) =>
        Assert.Equal(code, KTRLocalization.CodeOf(System.Globalization.CultureInfo.GetCultureInfo(culture)));

    [Fact]
    public void A_language_without_a_table_is_shown_in_English()
    {
        var mode = KTRLocalization.currentLanguageMode;
        KTRLocalization.SetLanguage("EL", saveLanguageCode: false);
        Assert.Equal(("EL", "EN", "January"), (KTRLocalization.currentLanguageMode, KTRLocalization.currentLoadedLanguage, KTRLocalization.GetMonthName(1, false)));

        KTRLocalization.SetLanguage("LONGEST", saveLanguageCode: false);
        Assert.Equal("SYSTEM", KTRLocalization.currentLanguageMode);
        KTRLocalization.SetLanguage(mode, saveLanguageCode: false);
    }

    [Fact]
    public void Durations_are_written_with_two_digits()
    {
        var builder = new StringBuilder();
        KTRLocalization.AppendTimeStringHours(3725, builder);
        Assert.Equal("01:02:05", builder.ToString());
        KTRLocalization.ToTimeString(65, builder);
        Assert.Equal("1:05", builder.ToString());
        Assert.Equal("1:05", KTRLocalization.ToTimeString(65));
    }
}
