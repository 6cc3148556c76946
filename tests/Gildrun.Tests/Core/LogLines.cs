namespace Gildrun.Tests.Core;

/// <summary>What the program's log was told while this exists.</summary>
sealed class LogLines : List<string>, IDisposable
{
    public LogLines() => Log.Written += Hear;

    public void Dispose() => Log.Written -= Hear;

    void Hear(LogLevel level, string text) => Add(text);
}
