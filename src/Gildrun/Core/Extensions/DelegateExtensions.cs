using System.Reflection;

namespace Gildrun.Core;

/// <summary>
/// The safe way to call back: a missing callback is skipped, a failing one is reported and its caller goes on. It is for
/// callers that have more to do; as the last thing that they do, <c>?.Invoke</c> is enough.
/// </summary>
public static class DelegateExtensions
{
    public static void InvokeNullCheck(this Action? source)
    {
        try
        {
            source?.Invoke();
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    public static void InvokeNullCheck<T>(this Action<T>? source, T argument)
    {
        try
        {
            source?.Invoke(argument);
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    public static void InvokeNullCheck<T, U>(this Action<T, U>? source, T first, U second)
    {
        try
        {
            source?.Invoke(first, second);
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    public static void InvokeNullCheck<T, U, V>(this Action<T, U, V>? source, T first, U second, V third)
    {
        try
        {
            source?.Invoke(first, second, third);
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    static void Report(Exception exception) =>
        KTRLogger.LogException("InvokeNullCheck", "Exception thrown by the delegate of the invocation.",
            new TargetInvocationException(exception), true);
}
