/*
 * Wraps a parsed JSON object so that callers read members by key with a type they name. The typed
 * reads come down to TryGetValue, which checks key, presence and type in that order; lists are
 * then checked item by item, and dates go on from text to DateFromMonthDayYearString. Failures
 * meet in Fail, where throwException decides between an InvalidDataException and the default.
 * Nested objects are wrapped in the same class, so reads can be chained.
 */
using System.Diagnostics.CodeAnalysis;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    /// <summary>Typed reads from a parsed JSON object. What is missing or of another type is an error or, if asked so, the default.</summary>
    public sealed class JSonObjectDictionary(Dictionary<string, object?>? dictionary)
    {
        /// <summary>
        /// Holds the given dictionary itself, not a copy, so later changes to it show here. Null
        /// becomes an empty one, which lets TryGetObjectDictionary pass on a missing object.
        /// </summary>
        readonly Dictionary<string, object?> objectDictionary = dictionary ?? [];

        public Dictionary<string, object?>.KeyCollection GetKeys() => objectDictionary.Keys;
        public Dictionary<string, object?>.ValueCollection GetValues() => objectDictionary.Values;

        [return: NotNullIfNotNull(nameof(defaultValue))]
        public T? TryGetValue<T>(string? key, bool throwException = true, T? defaultValue = default)
        {
            if (string.IsNullOrEmpty(key)) return Fail("Null or empty key used", throwException, defaultValue);
            if (!objectDictionary.TryGetValue(key, out var value)) return Fail($"Key '{key}' is not in dictionary", throwException, defaultValue);
            // A JSON null matches no type, not even object, so it fails like a wrong type.
            if (value is T wanted) return wanted;

            return Fail($"Dictionary value for '{key}' is of type '{value?.GetType().Name ?? "null"}', not of type '{typeof(T).Name}'",
                throwException, defaultValue);
        }

        /// <summary>
        /// Whole numbers are looked up as long, so a boxed int or double fails. Beyond the range of
        /// int the upper bits drop off: 4294967297 gives 1.
        /// </summary>
        public int TryGetInt(string key, bool throwException = true, int defaultValue = 0) =>
            unchecked((int)TryGetValue<long>(key, throwException, defaultValue));

        public bool TryGetBool(string key, bool throwException = true, bool defaultValue = false) =>
            TryGetValue(key, throwException, defaultValue);

        [return: NotNullIfNotNull(nameof(defaultValue))]
        public string? TryGetString(string key, bool throwException = true, string? defaultValue = "") =>
            TryGetValue(key, throwException, defaultValue);

        public object? TryGetObject(string key, bool throwException = true, object? defaultValue = null) =>
            TryGetValue(key, throwException, defaultValue);

        /// <summary>The nested object; an empty one when it is missing.</summary>
        public JSonObjectDictionary TryGetObjectDictionary(string key, bool throwException = true) =>
            new(TryGetValue<Dictionary<string, object?>>(key, throwException));

        /// <summary>A date written as month/day/year. Where there is none, the default loses its time of day.</summary>
        public DateTime TryGetDate(string key, bool throwException = true, DateTime defaultValue = default)
        {
            // Null comes back only when throwException is false and the key is missing or holds no
            // text.
            var text = TryGetString(key, throwException, null);
            if (text is null) return defaultValue.Date;
            if (text.Length == 0) return Fail($"Date string for '{key}' is empty or null", throwException, defaultValue);

            var date = DateFromMonthDayYearString(text);
            // The earliest possible date counts as unreadable. Here the default keeps its time of
            // day: 14:30 stays 14:30, while a missing key gives 0:00.
            return date != default ? date : Fail($"Date string not in correct format for key '{key}'", throwException, defaultValue);
        }

        /// <summary>The whole list, or the default when it is empty or one of its items has another type.</summary>
        [return: NotNullIfNotNull(nameof(defaultValue))]
        public List<T>? TryGetList<T>(string key, bool throwException = true, List<T>? defaultValue = null)
        {
            var items = TryGetValue<List<object?>>(key, throwException);
            if (items is not { Count: > 0 }) return Fail($"List for '{key}' is empty or null", throwException, defaultValue);

            var list = new List<T>(items.Count);
            foreach (var item in items)
            {
                // One null or mistyped item discards the items already gathered.
                if (item is not T wanted) return Fail($"List for '{key}' has an item of an incorrect type", throwException, defaultValue);
                list.Add(wanted);
            }
            return list;
        }

        /// <summary>
        /// Returns a new list even for the default, so callers may change it freely; TryGetList
        /// hands back the default itself.
        /// </summary>
        public List<int> TryGetListOfInt(string key, bool throwException = true, List<int>? defaultValue = null) =>
            TryGetList<long>(key, throwException)?.ConvertAll(number => unchecked((int)number)) ?? [.. defaultValue ?? []];

        public List<JSonObjectDictionary> TryGetListOfDictionary(string key, bool throwException = true) =>
            TryGetList<Dictionary<string, object?>>(key, throwException)?.ConvertAll(item => new JSonObjectDictionary(item)) ?? [];

        [return: NotNullIfNotNull(nameof(fallback))]
        static T? Fail<T>(string message, bool throwException, T? fallback) =>
            throwException ? throw new InvalidDataException(message) : fallback;
    }
}
