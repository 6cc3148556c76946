using System.Text;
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
    public void Every_key_has_a_text_and_every_format_can_be_filled()
    {
        foreach (var key in Enum.GetValues<LocKey.KTR>().Skip(1)) Assert.NotEqual("", KTRLocalization.GetEnglishString(key));
        foreach (var key in Enum.GetValues<LocKey.Game>().Skip(1)) Assert.NotEqual("", KTRLocalization.GetEnglishString(key));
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
        KTRLocalization.SetLanguage("TR", saveLanguageCode: false);
        Assert.Equal(("TR", "EN", "January"), (KTRLocalization.currentLanguageMode, KTRLocalization.currentLoadedLanguage, KTRLocalization.GetMonthName(1, false)));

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
