namespace Gildrun.Core;

/// <summary>
/// Tells its listeners that something happened. Listeners are methods of objects or lambdas; a static method is dropped.
/// </summary>
public sealed class KTREvent : KTREventBase<Action>
{
    public void Trigger()
    {
        if (!PrepareForCall()) return;

        var index = 0;
        while (NextToCall(ref index) is { } listener) listener();
    }
}
