using System.Collections;

namespace Gildrun.Core;

/// <summary>A set that remembers the order in which its elements came. Don't change it while walking over it.</summary>
public sealed class OrderedSet<T> : IReadOnlyCollection<T> where T : notnull
{
    readonly Dictionary<T, LinkedListNode<T>> dataDictionary = [];
    readonly LinkedList<T> orderList = new();
    // Tweens join and leave such sets all the time; their nodes are used again.
    readonly Stack<LinkedListNode<T>> spareNodes = new();

    public int Count => dataDictionary.Count;

    public bool Contains(T element) => dataDictionary.ContainsKey(element);

    /// <summary>False when the element is there already; it keeps its place.</summary>
    public bool Add(T element)
    {
        if (dataDictionary.ContainsKey(element)) return false;

        if (spareNodes.TryPop(out var node)) node.Value = element;
        else node = new(element);
        dataDictionary.Add(element, node);
        orderList.AddLast(node);
        return true;
    }

    public bool Remove(T element)
    {
        if (!dataDictionary.Remove(element, out var node)) return false;

        Spare(node);
        return true;
    }

    public void Clear()
    {
        dataDictionary.Clear();
        while (orderList.First is { } node) Spare(node);
    }

    public LinkedList<T>.Enumerator GetEnumerator() => orderList.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void Spare(LinkedListNode<T> node)
    {
        orderList.Remove(node);
        node.Value = default!;
        spareNodes.Push(node);
    }
}
