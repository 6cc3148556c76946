/*
 * Keeps listeners in an array that is replaced, never altered, so whoever holds an older one can
 * finish its walk. Old and new arrays share their Listener objects, so IsRemoved also shows such a
 * walk which entries have gone since.
 */
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>The listeners of a <see cref="WidgetEvent"/>. Every change makes a new array, so a walk over the old one goes on.</summary>
sealed class ListenerList<T> where T : Delegate
{
    public sealed class Listener(T call)
    {
        public T Call { get; } = call;
        /// <summary>
        /// Settled once, when the listener is added: RemoveAdded spares those that came while
        /// World.IsBuilding was true.
        /// </summary>
        public bool IsAuthored { get; } = World.IsBuilding;
        public bool IsRemoved { get; set; }
    }

    public Listener[] Present { get; private set; } = [];

    public void Add(T call) => Present = [.. Present, new(call)];

    /// <summary>
    /// Delegates are equal by target and method, so a call that was added twice loses both entries.
    /// </summary>
    public void Remove(T call) => RemoveWhere(listener => listener.Call == call);

    public void RemoveAdded() => RemoveWhere(static listener => !listener.IsAuthored);

    public static void Report(T call, Exception exception) =>
        Log.Exception(exception, call.Target is Component component ? component.Object.Path : $"A listener ({call.Method.Name})");

    void RemoveWhere(Predicate<Listener> isUnwanted)
    {
        var left = new List<Listener>(Present.Length);
        foreach (var listener in Present)
        {
            listener.IsRemoved = isUnwanted(listener);
            if (!listener.IsRemoved) left.Add(listener);
        }
        Present = [.. left];
    }
}
