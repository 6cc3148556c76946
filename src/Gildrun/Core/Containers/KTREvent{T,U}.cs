/*
 * Calls its listeners with two values; one added during a Trigger is first called by a later
 * Trigger.
 */
namespace Gildrun.Core;

/// <summary>An event that tells two things.</summary>
public sealed class KTREvent<T, U> : KTREventBase<Action<T, U>>
{
    public void Trigger(T first, U second)
    {
        if (!PrepareForCall()) return;

        var index = 0;
        while (NextToCall(ref index) is { } listener) listener(first, second);
    }
}
