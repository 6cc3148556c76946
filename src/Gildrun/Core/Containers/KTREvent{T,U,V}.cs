/*
 * Hands the same three arguments to each listener that PrepareForCall noted and NextToCall still
 * finds subscribed.
 */
namespace Gildrun.Core;

/// <summary>An event that tells three things.</summary>
public sealed class KTREvent<T, U, V> : KTREventBase<Action<T, U, V>>
{
    public void Trigger(T first, U second, V third)
    {
        if (!PrepareForCall()) return;

        var index = 0;
        while (NextToCall(ref index) is { } listener) listener(first, second, third);
    }
}
