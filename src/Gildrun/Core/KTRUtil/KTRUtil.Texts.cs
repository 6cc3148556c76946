using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using Gildrun.Platform;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    // Saved texts pack lists with these, and lists of lists with one for each level.
    public const char SEPARATOR_CHAR = '\u0002';
    public const char STRING_DATA_SEPARATOR_CHAR_LEVEL1 = '\u001F';
    public const char STRING_DATA_SEPARATOR_CHAR_LEVEL2 = '\u001E';
    public const char STRING_DATA_SEPARATOR_CHAR_LEVEL3 = '\u001D';
    public const char STRING_DATA_SEPARATOR_CHAR_LEVEL4 = '\u001C';

    /// <summary>Null when the text is no JSON object.</summary>
    public static JSonObjectDictionary? DeserializeJSonStringToDictionary(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;

        try
        {
            return Json.Read(text) is Dictionary<string, object?> members ? new(members) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static Dictionary<string, object?> ConvertDictFromStringToObject(IReadOnlyDictionary<string, string?>? texts) =>
        texts?.ToDictionary(entry => entry.Key, entry => (object?)entry.Value) ?? [];

    public static string SerializeIntArrayToString(IEnumerable<int>? numbers) =>
        SerializeStringArrayToSingleString(numbers?.Select(number => number.ToString(CultureInfo.InvariantCulture)), ' ');

    public static int[] DeserializeStringToIntArray(string? text) =>
        [.. DeserializeStringToStringArray(text, ' ').Select(part => part.ToInt32(0))];

    public static string JoinWithCommas(IEnumerable<int> numbers) => string.Join(',', numbers.Select(static number => number.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Leaves out what is no whole number.</summary>
    /// <param name="fault">What the log says of the first such part, which stands behind it. A damaged text may have a million.</param>
    public static List<int> SplitAtCommas(string? text, string fault = "This is no whole number: ")
    {
        var numbers = new List<int>();
        string? unreadable = null;
        foreach (var part in DeserializeStringToStringArray(text, ','))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var number)) numbers.Add(number);
            else unreadable ??= part;
        }
        if (unreadable is not null) KTRLogger.LogError(fault + unreadable);
        return numbers;
    }

    public static string SerializeBoolArrayToString(IEnumerable<bool>? values) =>
        string.Concat((values ?? []).Select(value => value ? '1' : '0'));

    public static bool[] DeserializeStringToBoolArray(string? text) => [.. (text ?? "").Select(letter => letter == '1')];

    /// <summary>Puts the separator behind each text. A text that holds it falls apart when it is read.</summary>
    public static string SerializeStringArrayToSingleString(IEnumerable<string>? texts, char separator) =>
        string.Concat((texts ?? []).Select(text => text + separator));

    public static string[] DeserializeStringToStringArray(string? text, char separator) =>
        (text ?? "").Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Rows of equal length; none at all when the numbers don't fill the last row.</summary>
    public static List<int[]> ParseListOfIntArraysFromString(string text, int expectedArraySize, char delimiter = ' ')
    {
        var numbers = DeserializeStringToStringArray(text, delimiter).Select(part => part.ToInt32(0)).ToArray();
        return numbers.Length % expectedArraySize == 0 ? [.. numbers.Chunk(expectedArraySize)] : [];
    }

    public static List<long> ParseListOfLongsFromString(string? text, char delimiter = ' ') =>
        [.. DeserializeStringToStringArray(text, delimiter).Select(part => part.ToLong(0))];

    /// <summary>Throws <see cref="XmlException"/> when the text is no XML.</summary>
    public static XDocument LoadDocumentFromXmlString(string xml)
    {
        var settings = new XmlReaderSettings
        {
            DtdProcessing = DtdProcessing.Parse,
            XmlResolver = null,
            // A few lines of nested entities could otherwise fill the memory.
            MaxCharactersFromEntities = 1 << 20,
        };
        using var reader = XmlReader.Create(new StringReader(xml), settings);
        return XDocument.Load(reader);
    }

    public static T? GetFirstOrDefaultFromEnumerable<T>(IEnumerable enumerable) => enumerable.Cast<T>().FirstOrDefault();
}
