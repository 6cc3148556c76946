using System.Globalization;

namespace Gildrun.Core;

/// <summary>Reads numbers out of texts, searches, cuts and fills in texts; none of it fails on a strange text.</summary>
public static partial class StringExtensions
{
    public static int ToInt32(this string? text, int defaultValue) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    public static long ToLong(this string? text, long defaultValue) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    public static float ToFloat(this string? text, float defaultValue) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    public static double ToDouble(this string? text, double defaultValue) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : defaultValue;

    public static bool MatchesAny(this string? text, params string?[]? stringsToCheck) =>
        stringsToCheck is not null && Array.IndexOf(stringsToCheck, text) >= 0;

    public static bool Contains(this string?[]? strings, string? stringToCheck) => stringToCheck.MatchesAny(strings);

    public static string Reverse(this string text) =>
        string.Create(text.Length, text, static (reversed, original) =>
        {
            original.CopyTo(reversed);
            reversed.Reverse();
        });

    /// <summary>Where the value stands in the text; what is found never overlaps.</summary>
    public static int[] AllIndicesOf(this string text, string? value)
    {
        if (string.IsNullOrEmpty(value)) return [];

        var indices = new List<int>();
        for (var i = text.IndexOf(value, StringComparison.Ordinal); i >= 0; i = text.IndexOf(value, i + value.Length, StringComparison.Ordinal))
            indices.Add(i);
        return [.. indices];
    }

    /// <summary>Cuts a text that is too long, so that it fits with what is put behind it.</summary>
    public static string? Truncate(this string? text, int maxLength, string? truncationAppendString = null)
    {
        if (text is null || text.Length <= maxLength) return text;

        return text[..(maxLength - (truncationAppendString?.Length ?? 0))] + truncationAppendString;
    }

    /// <summary>Fills in a text that came from outside: one that doesn't fit its arguments is reported and shown as it is.</summary>
    public static string SafeFormat(this string? format, params object?[]? args) => SafeFormat(format, CultureInfo.InvariantCulture, args);

    public static string SafeFormat(this string? format, CultureInfo culture, params object?[]? args)
    {
        if (string.IsNullOrEmpty(format)) return "";

        args ??= [];
        try
        {
            return string.Format(culture, format, args);
        }
        catch (FormatException exception)
        {
            KTRLogger.LogException(exception.GetType().FullName!,
                $"{exception.Message}: {format} with args ({string.Join(", ", args)})", exception, true);
            return format;
        }
    }
}
