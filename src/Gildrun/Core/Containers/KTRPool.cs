namespace Gildrun.Core;

/// <summary>Keeps things that come and go often, so that they are made once and used again.</summary>
public sealed class KTRPool<PoolType> where PoolType : class
{
    public delegate PoolType CreatePooledItem();
    public delegate void DestroyPooledItem(PoolType item);
    public delegate void FetchPooledItem(PoolType item);
    public delegate void ReleasePooledItem(PoolType item);

    Stack<PoolType> stack = null!;
    CreatePooledItem delCreateItem = null!;
    DestroyPooledItem? delDestroyItem;
    FetchPooledItem? delFetchItem;
    ReleasePooledItem? delReleaseItem;

    /// <summary>For an owner that calls <see cref="Init"/> before anything else.</summary>
    public KTRPool() { }

    public KTRPool(CreatePooledItem create, DestroyPooledItem? destroy = null,
        FetchPooledItem? fetch = null, ReleasePooledItem? release = null) => Init(create, destroy, fetch, release);

    /// <summary>The most idle items that are kept.</summary>
    public int maxPoolSize { get; set; } = int.MaxValue;

    /// <summary>How many items are idle.</summary>
    public int Count => stack.Count;

    public void Init(CreatePooledItem create, DestroyPooledItem? destroy = null,
        FetchPooledItem? fetch = null, ReleasePooledItem? release = null)
    {
        delCreateItem = create;
        delDestroyItem = destroy;
        delFetchItem = fetch;
        delReleaseItem = release;
        stack = new();
    }

    public PoolType Fetch()
    {
        // An idle scene object may have gone with its scene.
        if (!stack.TryPop(out var item) || !item.Exists()) item = delCreateItem();
        delFetchItem?.Invoke(item);
        return item;
    }

    /// <summary>Takes back what was fetched; its owner must do this once and let go of it.</summary>
    public void Return(PoolType? item)
    {
        if (!item.Exists()) return;

        if (stack.Count >= maxPoolSize)
        {
            delDestroyItem?.Invoke(item);
            return;
        }
        delReleaseItem?.Invoke(item);
        stack.Push(item);
    }

    /// <summary>Makes items ahead of need; the size limit is not asked.</summary>
    public void Prepopulate(int numItems)
    {
        for (var i = 0; i < numItems; i++) stack.Push(delCreateItem());
    }

    public void Clear()
    {
        while (stack.TryPop(out var item)) delDestroyItem?.Invoke(item);
    }

    /// <summary>Does something with every idle item, the last returned first.</summary>
    public void PerformOnEach(Action<PoolType> action)
    {
        foreach (var item in stack) action(item);
    }
}
