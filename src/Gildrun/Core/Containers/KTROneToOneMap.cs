namespace Gildrun.Core;

/// <summary>Pairs in which each side is unique, so that either finds the other.</summary>
public sealed class KTROneToOneMap<T, U> where T : notnull where U : notnull
{
    readonly Dictionary<T, U> firstToSecond = [];
    readonly Dictionary<U, T> secondToFirst = [];

    public int Count => firstToSecond.Count;

    /// <summary>False, and nothing changed, when either side has a partner already.</summary>
    public bool Add(T first, U second)
    {
        if (firstToSecond.ContainsKey(first) || !secondToFirst.TryAdd(second, first)) return false;

        firstToSecond.Add(first, second);
        return true;
    }

    public bool ContainsFirst(T first) => firstToSecond.ContainsKey(first);
    public bool ContainsSecond(U second) => secondToFirst.ContainsKey(second);

    public void GetSecond(T first, out U? second) => firstToSecond.TryGetValue(first, out second);
    public void GetFirst(U second, out T? first) => secondToFirst.TryGetValue(second, out first);

    /// <summary>Fails when there is no such pair.</summary>
    public void RemoveFirst(T first) => Remove(first, firstToSecond[first]);

    /// <summary>Fails when there is no such pair.</summary>
    public void RemoveSecond(U second) => Remove(secondToFirst[second], second);

    public void Clear()
    {
        firstToSecond.Clear();
        secondToFirst.Clear();
    }

    /// <summary>The action must not change the map; fill a list to do that.</summary>
    public void ExecuteOnEachFirst(Action<T> action)
    {
        foreach (var first in firstToSecond.Keys) action(first);
    }

    /// <inheritdoc cref="ExecuteOnEachFirst"/>
    public void ExecuteOnEachSecond(Action<U> action)
    {
        foreach (var second in secondToFirst.Keys) action(second);
    }

    public void FillWithFirsts(List<T> toFill) => toFill.AddRange(firstToSecond.Keys);
    public void FillWithSeconds(List<U> toFill) => toFill.AddRange(secondToFirst.Keys);

    void Remove(T first, U second)
    {
        firstToSecond.Remove(first);
        secondToFirst.Remove(second);
    }
}
