/*
 * Turns numbers, months, durations and fractions into text for the player. Months and small
 * numbers go through tables of text keys and then the translation lookup, which falls back to
 * English. The clock methods write digits straight into a caller's builder and ignore the
 * language, while percentages follow a culture's number format.
 */
using System.Globalization;
using System.Text;

namespace Gildrun.Services;

public static partial class KTRLocalization
{
    /// <summary>
    /// In calendar order, since Month takes the position from the number: January is at 0.
    /// </summary>
    static readonly LocKey.KTR[] months =
    [
        LocKey.KTR.JANUARY, LocKey.KTR.FEBRUARY, LocKey.KTR.MARCH, LocKey.KTR.APRIL, LocKey.KTR.MAY, LocKey.KTR.JUNE,
        LocKey.KTR.JULY, LocKey.KTR.AUGUST, LocKey.KTR.SEPTEMBER, LocKey.KTR.OCTOBER, LocKey.KTR.NOVEMBER, LocKey.KTR.DECEMBER,
    ];

    /// <summary>
    /// Must keep the same order as the full names.
    /// </summary>
    static readonly LocKey.KTR[] monthAbbreviations =
    [
        LocKey.KTR.JANUARY_ABBREVIATION, LocKey.KTR.FEBRUARY_ABBREVIATION, LocKey.KTR.MARCH_ABBREVIATION, LocKey.KTR.APRIL_ABBREVIATION,
        LocKey.KTR.MAY_ABBREVIATION, LocKey.KTR.JUNE_ABBREVIATION, LocKey.KTR.JULY_ABBREVIATION, LocKey.KTR.AUGUST_ABBREVIATION,
        LocKey.KTR.SEPTEMBER_ABBREVIATION, LocKey.KTR.OCTOBER_ABBREVIATION, LocKey.KTR.NOVEMBER_ABBREVIATION, LocKey.KTR.DECEMBER_ABBREVIATION,
    ];

    /// <summary>
    /// The position is the number itself, from 0 to 20, so a new entry may only be added at the
    /// end, without a gap.
    /// </summary>
    static readonly LocKey.KTR[] writtenNumbers =
    [
        LocKey.KTR.NUMBER_STRING_ZERO, LocKey.KTR.NUMBER_STRING_ONE, LocKey.KTR.NUMBER_STRING_TWO, LocKey.KTR.NUMBER_STRING_THREE,
        LocKey.KTR.NUMBER_STRING_FOUR, LocKey.KTR.NUMBER_STRING_FIVE, LocKey.KTR.NUMBER_STRING_SIX, LocKey.KTR.NUMBER_STRING_SEVEN,
        LocKey.KTR.NUMBER_STRING_EIGHT, LocKey.KTR.NUMBER_STRING_NINE, LocKey.KTR.NUMBER_STRING_TEN, LocKey.KTR.NUMBER_STRING_ELEVEN,
        LocKey.KTR.NUMBER_STRING_TWELVE, LocKey.KTR.NUMBER_STRING_THIRTEEN, LocKey.KTR.NUMBER_STRING_FOURTEEN, LocKey.KTR.NUMBER_STRING_FIFTEEN,
        LocKey.KTR.NUMBER_STRING_SIXTEEN, LocKey.KTR.NUMBER_STRING_SEVENTEEN, LocKey.KTR.NUMBER_STRING_EIGHTEEN, LocKey.KTR.NUMBER_STRING_NINETEEN,
        LocKey.KTR.NUMBER_STRING_TWENTY,
    ];

    public static LocKey.KTR GetMonthLocKey(int month) => Month(months, month);
    public static LocKey.KTR GetMonthAbbrevLocKey(int month) => Month(monthAbbreviations, month);
    public static string GetMonthAbbreviation(int month) => GetTranslatedValue(GetMonthAbbrevLocKey(month));

    public static string GetMonthName(int month, bool titleCase)
    {
        var name = GetTranslatedValue(GetMonthLocKey(month));
        return titleCase ? name.Capitalized() : name;
    }

    /// <summary>Minutes and seconds, as the language writes them.</summary>
    public static string ToTimeString(int seconds) => Get(LocKey.KTR.TIME_VALUE_MINUTES, seconds / 60, seconds % 60);

    /// <summary>Replaces what the builder holds by "1:05"; for clocks, since it makes no text.</summary>
    public static void ToTimeString(int seconds, StringBuilder builder)
    {
        // Minutes are not carried into hours: 3600 gives "60:00".
        builder.Clear().Append(seconds / 60).Append(':');
        AppendTwoDigits(seconds % 60, builder);
    }

    /// <summary>Appends "01:02:05".</summary>
    public static void AppendTimeStringHours(int seconds, StringBuilder builder)
    {
        // 3725 gives "01:02:05". From 100 hours on, the first part simply grows to three digits.
        AppendTwoDigits(seconds / 3600, builder);
        AppendTwoDigits(seconds % 3600 / 60, builder.Append(':'));
        AppendTwoDigits(seconds % 60, builder.Append(':'));
    }

    /// <summary>Up to twenty in words, beyond that in digits.</summary>
    public static string GetWrittenOutFormForInt(int number, bool toLowerCase, bool forceEnglish)
    {
        // The table's length sets the limit: 20 is still a word, while 21 and negative numbers
        // become digits. For those, forceEnglish makes no difference.
        var text = number < 0 || number >= writtenNumbers.Length ? number.ToString(currentCulture)
            : forceEnglish ? GetEnglishString(writtenNumbers[number]) : GetTranslatedValue(writtenNumbers[number]);
        return toLowerCase ? text.ToLower(currentCulture) : text;
    }

    /// <summary>A fraction as "25%", with the sign on the side where the culture puts it.</summary>
    public static string ToPercent(float value, int decimalPointPrecision, CultureInfo? cultureOverride = null)
    {
        // A copy, because the culture's own format is shared and may be read-only.
        var format = (NumberFormatInfo)(cultureOverride ?? currentCulture).NumberFormat.Clone();
        format.PercentDecimalDigits = decimalPointPrecision;
        // Patterns 2 and 3 put the sign in front, 0 and 1 behind. Choosing 2 or 1 keeps the side
        // but drops the space, so "25 %" becomes "25%".
        format.PercentPositivePattern = format.PercentPositivePattern is 2 or 3 ? 2 : 1;
        // "P" multiplies by 100, so the value must be a fraction: 0.25, not 25.
        return value.ToString("P", format);
    }

    /// <summary>
    /// Months count from 1 and the tables from 0. Anything outside 1 to 12, such as 0, throws
    /// instead of giving a wrong name.
    /// </summary>
    static LocKey.KTR Month(LocKey.KTR[] keys, int month) =>
        month is >= 1 and <= 12 ? keys[month - 1] : throw new ArgumentException($"Tried to get the name of an invalid month: {month}.");

    /// <summary>
    /// Pads only numbers below ten: 5 becomes "05", 12 stays as it is.
    /// </summary>
    static void AppendTwoDigits(int number, StringBuilder builder)
    {
        if (number < 10) builder.Append('0');
        builder.Append(number);
    }
}
