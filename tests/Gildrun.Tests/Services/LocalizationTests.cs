/*
 * Checks the translation tables, their fonts and the code that picks a language and writes texts,
 * numbers, dates and durations in it. Some tests read the table files directly and compare each
 * language with English or with the letters in the fonts. The others ask `KTRLocalization` and its
 * helpers, and where the result depends on the language they set one for the length of the test
 * through a disposable `Language`.
 */
using System.Text;
using System.Text.RegularExpressions;
using Gildrun.Core;
using Gildrun.Services;
using SkiaSharp;

namespace Gildrun.Tests.Services;

public sealed class LocalizationTests
{
    /// <summary>
    /// The code for the system's language is left out, as it stands for a choice and has no table
    /// of its own.
    /// </summary>
    static readonly string[] languages = [.. KTRLocalization.GetSupportedLanguageCodes().Where(code => code != KTRLocalization.SYSTEM_LANGUAGE_CODE)];

    [Fact]
    public void Keys_follow_from_their_names()
    {
        // Fixed numbers show at once if the way from name to key changes.
        Assert.Equal(545137756, (int)LocKey.KTR.JANUARY);
        Assert.Equal(745379418, (int)LocKey.Game.APP_TITLE);
    }

    [Fact]
    public void All_tables_have_the_same_texts_with_the_same_places_and_tags()
    {
        var english = ReadTable("EN");
        foreach (var code in languages)
        {
            var table = ReadTable(code);
            // Missing and surplus keys are both looked for, and the language code is in the tuple
            // so that a failure names the table.
            Assert.Equal((code, "", ""), (code, string.Join(' ', english.Keys.Except(table.Keys)), string.Join(' ', table.Keys.Except(english.Keys))));
            foreach (var (key, text) in table) Assert.Equal((code, key, MarkupOf(english[key])), (code, key, MarkupOf(text)));
        }

        // Collects places such as {0} and tags such as <u>, sorted because a translation may put
        // them in another order. The closing brace is optional in the pattern, so a place that was
        // left open is found as a mismatch.
        static string MarkupOf(string text) => string.Join(' ', Regex.Matches(text, "{[^}]*}?|<[^>]+>").Select(match => match.Value).Order());
    }

    [Theory]
    [InlineData("Lato-Regular", "Sans-Regular")]
    [InlineData("Lato-Black", "Sans-Bold")]
    [InlineData("Vollkorn-Bold", "Serif-Bold")]
    public void The_fonts_have_every_letter_of_every_table(string own, string look)
    {
        var font = ReadFont($"Fonts/{own}.ttf")!;
        foreach (var code in languages)
        {
            // A language may have no font of its own, in which case the game's font must have
            // every letter.
            var more = ReadFont($"Localization/fonts/{code}-{look}.otf");
            // Runes and not chars, since a letter outside the basic plane takes two chars.
            var letters = string.Concat(ReadTable(code).Values).EnumerateRunes().Distinct();
            Assert.Equal((code, ""), (code, string.Concat(letters.Where(letter => !Has(font, letter) && !Has(more, letter)))));
        }

        static SKFont? ReadFont(string path) => Resources.LoadBytes(path) is { } file ? new(SKTypeface.FromData(SKData.CreateCopy(file))) : null;
        // Glyph 0 is what a font gives for a letter it lacks.
        static bool Has(SKFont? font, Rune letter) => font is not null && font.GetGlyph(letter.Value) != 0;
    }

    /// <summary>
    /// The region can decide, as it does between the two Chinese tables. Norwegian Bokmål leads to
    /// NO, Portuguese of Portugal to the Brazilian table, and Greek, which has no table, to
    /// English.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "DE")]
    [InlineData("zh-TW", "ZH-HANT")]
    [InlineData("zh-MO", "ZH-HANT")]
    [InlineData("zh-CN", "ZH-HANS")]
    [InlineData("nb-NO", "NO")]
    [InlineData("pt-PT", "PT-BR")]
    [InlineData("el-GR", "EN")]
    public void The_systems_language_leads_to_a_table(string culture, string code) =>
        Assert.Equal(code, KTRLocalization.CodeOf(System.Globalization.CultureInfo.GetCultureInfo(culture)));

    [Fact]
    public void A_language_without_a_table_is_shown_in_English()
    {
        using var _ = new Language("EL");
        // The chosen mode stays EL while table and culture are English, so the choice itself isn't
        // lost.
        Assert.Equal(("EL", "EN", "en-GB"), (KTRLocalization.currentLanguageMode, KTRLocalization.currentLoadedLanguage, KTRLocalization.currentCulture.Name));
        Assert.Equal("January", KTRLocalization.GetMonthName(1, false));

        // A code that isn't accepted leads back to the system's language.
        KTRLocalization.SetLanguage("LONGEST", saveLanguageCode: false);
        Assert.Equal("SYSTEM", KTRLocalization.currentLanguageMode);
    }

    /// <summary>
    /// Turkish needs its own capitals, as "iki" must become "İki" with the dot kept. A name that
    /// begins with a digit stays as it is.
    /// </summary>
    [Theory]
    [InlineData("DA", "januar", "Januar", "1.234", "05.03.2026")]
    [InlineData("TR", "iki", "İki", "1.234", "5.03.2026")]
    [InlineData("ZH-HANT", "1月", "1月", "1,234", "2026/3/5")]
    public void Letters_numbers_and_dates_follow_the_language(string code, string name, string alone, string number, string date)
    {
        using var _ = new Language(code);
        Assert.Equal(alone, name.Capitalized());
        Assert.Equal(number, 1234.ToDelimitedString());
        Assert.Equal(date, KTRUtil.GetCultureAppropriateDateTimeString(new(2026, 3, 5)));
    }

    /// <summary>
    /// `Distinct` makes sure that the count is of different texts, and a key with a single text
    /// still gives that one.
    /// </summary>
    [Theory]
    [InlineData("Game.LOADING_TIP", 17)]
    [InlineData("KTR.GOAL_NOTIFICATION_D1_BODY", 3)]
    [InlineData("KTR.DAILY_STREAK_NOTIFICATION_GENERIC", 7)]
    [InlineData("KTR.OK", 1)]
    public void Texts_to_choose_from_are_found_with_and_without_a_plain_key(string key, int count) =>
        Assert.Equal(count, KTRLocalization.GetSeveral(key).Distinct().Count());

    [Fact]
    public void Durations_are_written_with_two_digits()
    {
        var builder = new StringBuilder();
        // 3725 seconds are one hour, two minutes and five seconds, and the hours get two digits
        // too.
        KTRLocalization.AppendTimeStringHours(3725, builder);
        Assert.Equal("01:02:05", builder.ToString());
        // The builder still holds the first text. The result is "1:05" alone, so this call
        // replaces the content, and the minutes stay without a leading zero.
        KTRLocalization.ToTimeString(65, builder);
        Assert.Equal("1:05", builder.ToString());
        Assert.Equal("1:05", KTRLocalization.ToTimeString(65));
    }

    /// <summary>
    /// Each line holds a key and its text, parted by a tab. A line without a tab or a key that
    /// comes twice throws, and so fails the test that reads the table.
    /// </summary>
    static Dictionary<string, string> ReadTable(string code) =>
        Resources.Load<string>($"Localization/{code}")!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split('\t')).ToDictionary(columns => columns[0], columns => columns[1]);
}
