using System.Runtime.CompilerServices;

namespace Gildrun.Core;

/// <summary>Fills arrays, and walks through them at random without repeating.</summary>
public static class ArrayExtensions
{
    static readonly ConditionalWeakTable<Array, GetNextRandomElement_ArrayData> getNextRandomElementArrayDataTable = [];

    public static T[]? FillWith<T>(this T[]? array, T value)
    {
        if (array is not null) Array.Fill(array, value);
        return array;
    }

    /// <summary>
    /// The next element of a random walk that visits each once per round. With a new order for each round,
    /// no element comes twice in a row.
    /// </summary>
    public static T? GetNextRandomElement<T>(this T[]? array, bool reshuffleOnRestart = false, bool resetData = false)
    {
        if (array is null or []) return default;
        if (array.Length == 1) return array[0];

        if (resetData) getNextRandomElementArrayDataTable.Remove(array);
        var walk = getNextRandomElementArrayDataTable.GetValue(array, static a => new(a.Length));
        return array[walk.Next(reshuffleOnRestart)];
    }

    sealed class GetNextRandomElement_ArrayData
    {
        readonly int[] shuffledIndices;
        int currentIndex;

        public GetNextRandomElement_ArrayData(int length)
        {
            shuffledIndices = [.. Enumerable.Range(0, length)];
            shuffledIndices.Shuffle();
        }

        public int Next(bool reshuffleOnRestart)
        {
            var index = shuffledIndices[currentIndex++];
            if (currentIndex < shuffledIndices.Length) return index;

            currentIndex = 0;
            if (reshuffleOnRestart)
            {
                shuffledIndices.Shuffle();
                if (shuffledIndices[0] == index) shuffledIndices.Swap(0, shuffledIndices.Length - 1);
            }
            return index;
        }
    }
}
