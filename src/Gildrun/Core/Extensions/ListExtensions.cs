namespace Gildrun.Core;

/// <summary>Tolerant reads, random picks and shuffles for lists and arrays.</summary>
public static class ListExtensions
{
    static Random? _defaultRandom;

    /// <summary>Whether picks without a seed draw from one shared generator. If not, two picks in the same instant are equal.</summary>
    public static bool optInRepeatedRandomRolls { get; set; }

    public static Random defaultRandom => _defaultRandom ??= new(TimeSeed);

    /// <summary>The seed of what is only meant to differ from time to time.</summary>
    internal static int TimeSeed => unchecked((int)GetUTCTimeNowTicks());

    public static long GetUTCTimeNowTicks() => KTRDateTime.UtcNow.Ticks;

    public static T? GetIndexOrDefault<T>(this IList<T>? list, int index) => list.GetIndexOrDefault(index, default!);

    public static T GetIndexOrDefault<T>(this IList<T>? list, int index, T defaultValue) =>
        list is not null && index >= 0 && index < list.Count ? list[index] : defaultValue;

    public static T? GetFirstOrDefault<T>(this IList<T>? list) => list.GetIndexOrDefault(0);
    public static T GetFirstOrDefault<T>(this IList<T>? list, T defaultValue) => list.GetIndexOrDefault(0, defaultValue);
    public static T? GetLastOrDefault<T>(this IList<T>? list) => list.GetLastOrDefault(default!);
    public static T GetLastOrDefault<T>(this IList<T>? list, T defaultValue) => list.GetIndexOrDefault((list?.Count ?? 0) - 1, defaultValue);

    /// <summary>As many of the elements from the start as there are.</summary>
    public static List<T> GetSubRange<T>(this IList<T> list, int startingIndex, int count)
    {
        var range = new List<T>();
        range.AddRange(startingIndex, count, list);
        return range;
    }

    /// <summary>Adds as many of the source's elements from the start as there are.</summary>
    public static void AddRange<T>(this IList<T>? destination, int startIndex, int count, IList<T> source)
    {
        if (destination is null) return;

        var end = (int)Math.Min(source.Count, (long)startIndex + count);
        for (var i = startIndex; i < end; i++) destination.Add(source[i]);
    }

    /// <summary>Removes one element for each in the other list.</summary>
    public static void RemoveAll<T>(this IList<T> list, IList<T>? toRemove)
    {
        if (toRemove is null) return;

        for (var i = 0; i < toRemove.Count; i++) list.Remove(toRemove[i]);
    }

    public static void Swap<T>(this IList<T> list, int firstIndex, int secondIndex)
    {
        if (firstIndex < 0 || firstIndex >= list.Count || secondIndex < 0 || secondIndex >= list.Count)
        {
            KTRLogger.LogErrorFormat(
                "Index out of range while attempting to swap array entries, indices are: {0} and {1}", firstIndex, secondIndex);
            return;
        }
        (list[firstIndex], list[secondIndex]) = (list[secondIndex], list[firstIndex]);
    }

    public static T? SelectRandom<T>(this IList<T> list) => list.SelectRandom(SharedOrFreshRandom());
    public static T? SelectRandom<T>(this IList<T> list, int seed) => list.SelectRandom(new Random(seed));

    public static T? SelectRandom<T>(this IList<T> list, Random random) => list.GetIndexOrDefault(random.Next(0, list.Count));

    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(optInRepeatedRandomRolls ? defaultRandom.Next() : TimeSeed);

    /// <summary>The shuffle of the deals: the same seed always gives the same order.</summary>
    public static void Shuffle<T>(this IList<T> list, int seed) => list.Shuffle(new KTRCardShuffleRandomGenerator(seed));

    public static void Shuffle<T>(this IList<T> list, KTRCardShuffleRandomGenerator random)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var other = i + random.GetNext() % (list.Count - i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static void SortShuffle<T>(this IList<T> list) => list.SortShuffle(SharedOrFreshRandom());
    public static void SortShuffle<T>(this IList<T> list, int seed) => list.SortShuffle(new Random(seed));

    /// <summary>Gives each element a random number and sorts by it.</summary>
    public static void SortShuffle<T>(this IList<T> list, Random random)
    {
        var keys = new int[list.Count];
        var items = new T[list.Count];
        for (var i = 0; i < items.Length; i++) (keys[i], items[i]) = (random.Next(), list[i]);
        Array.Sort(keys, items);
        for (var i = 0; i < items.Length; i++) list[i] = items[i];
    }

    static Random SharedOrFreshRandom() => optInRepeatedRandomRolls ? defaultRandom : new(TimeSeed);
}
