namespace Gildrun.Core;

/// <summary>Keeps the listeners of an event, in the order they came; shared by events with any number of arguments.</summary>
public abstract class KTREventBase<T> where T : Delegate
{
    HashSet<T?>? registeredDelegates;
    List<T?>? delegatesToCall;

    public void Subscribe(T? listener)
    {
        registeredDelegates ??= [];
        if (!registeredDelegates.Add(listener)) Log.Warning("Unable to register event as listener was already added");
    }

    public void Unsubscribe(T? listener) => registeredDelegates?.Remove(listener);

    public void ClearAll() => registeredDelegates?.Clear();

    public void operator +=(T? listener) => Subscribe(listener);
    public void operator -=(T? listener) => Unsubscribe(listener);

    /// <summary>Notes who is to be called; false when nobody is.</summary>
    protected bool PrepareForCall()
    {
        if (registeredDelegates is not { Count: > 0 }) return false;

        delegatesToCall ??= [];
        delegatesToCall.Clear();
        foreach (var listener in registeredDelegates) delegatesToCall.Add(listener);
        return true;
    }

    /// <summary>
    /// The next noted listener that is still subscribed, or null at the end. The notes are read afresh each time,
    /// because a listener may unsubscribe others or trigger the same event again.
    /// </summary>
    protected T? NextToCall(ref int index)
    {
        while (index < delegatesToCall!.Count)
        {
            var listener = delegatesToCall[index++];
            if (listener is null)
            {
                Log.Warning($"Invoking event with a null delegate [{index - 1}]");
            }
            else if (listener.Target is null)
            {
                Log.Warning("Invoking event with null target, make sure it is unsubscribed OnDestroy");
                registeredDelegates!.Remove(listener);
            }
            else if (registeredDelegates!.Contains(listener))
            {
                return listener;
            }
        }
        return null;
    }
}
