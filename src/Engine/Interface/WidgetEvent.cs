namespace Engine.Interface;

/// <summary>
/// What a control tells its listeners. Those added while a template is built belong to the control: only listeners
/// that came later can be removed all at once.
/// </summary>
public sealed class WidgetEvent
{
    readonly ListenerList<Action> listeners = new();

    public void Add(Action listener) => listeners.Add(listener);
    public void Remove(Action listener) => listeners.Remove(listener);
    public void RemoveAll() => listeners.RemoveAdded();

    /// <summary>Calls all listeners of this moment, apart from those that another one removes.</summary>
    public void Invoke()
    {
        foreach (var listener in listeners.Present)
        {
            if (listener.IsRemoved) continue;

            try
            {
                listener.Call();
            }
            catch (Exception exception)
            {
                ListenerList<Action>.Report(listener.Call, exception);
            }
        }
    }
}

/// <summary>A <see cref="WidgetEvent"/> that tells a value.</summary>
public sealed class WidgetEvent<T>
{
    readonly ListenerList<Action<T>> listeners = new();

    public void Add(Action<T> listener) => listeners.Add(listener);
    public void Remove(Action<T> listener) => listeners.Remove(listener);
    public void RemoveAll() => listeners.RemoveAdded();

    /// <summary>Calls all listeners of this moment, apart from those that another one removes.</summary>
    public void Invoke(T value)
    {
        foreach (var listener in listeners.Present)
        {
            if (listener.IsRemoved) continue;

            try
            {
                listener.Call(value);
            }
            catch (Exception exception)
            {
                ListenerList<Action<T>>.Report(listener.Call, exception);
            }
        }
    }
}
