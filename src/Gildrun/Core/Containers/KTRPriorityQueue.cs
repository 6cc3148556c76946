namespace Gildrun.Core;

/// <summary>Hands out the element of the highest priority; among equals, the one that has waited longest.</summary>
public sealed class KTRPriorityQueue<TElement, TPriority> where TPriority : IComparable<TPriority>
{
    // Only priorities with waiting elements are listed, so the last one is always the highest.
    readonly SortedList<TPriority, Queue<TElement>> queues = [];

    public int count { get; private set; }
    public bool isEmpty => count == 0;

    public void Enqueue(TElement item, TPriority priority)
    {
        if (!queues.TryGetValue(priority, out var queue)) queues.Add(priority, queue = new());
        queue.Enqueue(item);
        count++;
    }

    public TElement Dequeue()
    {
        var queue = HighestQueue();
        var item = queue.Dequeue();
        if (queue.Count == 0) queues.RemoveAt(queues.Count - 1);
        count--;
        return item;
    }

    public TElement Peek() => HighestQueue().Peek();

    Queue<TElement> HighestQueue() =>
        isEmpty ? throw new InvalidOperationException("PriorityQueue is empty.") : queues.Values[^1];
}
