namespace Gildrun.Core;

/// <summary>An event that tells one thing.</summary>
public sealed class KTREvent<T> : KTREventBase<Action<T>>
{
    public void Trigger(T argument)
    {
        if (!PrepareForCall()) return;

        var index = 0;
        while (NextToCall(ref index) is { } listener) listener(argument);
    }
}
