namespace Gildrun.Services;

/// <summary>
/// The callbacks of one moment of a tweener. They are called from a copy, which is kept for the next time:
/// a callback may add, remove and fire others.
/// </summary>
sealed class TweenCallbacks<T> where T : Delegate
{
    readonly List<T> registered = [];
    readonly List<T> firing = [];

    public void Add(T callback) => registered.Add(callback);
    public void Remove(T callback) => registered.Remove(callback);
    public void Clear() => registered.Clear();

    public void Fire(KTRTweenerBase tweener, Action<T, KTRTweenerBase> call)
    {
        if (registered.Count == 0) return;

        var start = firing.Count;
        firing.AddRange(registered);
        var end = firing.Count;
        try
        {
            for (var i = start; i < end; i++) call(firing[i], tweener);
        }
        finally
        {
            firing.RemoveRange(start, firing.Count - start);
        }
    }
}
