using Engine.Program;

namespace Engine.Objects;

/// <summary>Until when a <see cref="FrameTask"/> rests.</summary>
public readonly struct Wait
{
    enum Kind { Frame, EndOfFrame, Time, Operation, Condition }

    readonly Kind kind;
    readonly float seconds;
    readonly object? awaited;

    Wait(Kind kind, float seconds = 0, object? awaited = null) => (this.kind, this.seconds, this.awaited) = (kind, seconds, awaited);

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    /// <summary>The end of this frame, after it was drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>So many seconds of <see cref="Clock.Time"/>.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Time, seconds);

    public static Wait For(IOperation operation) => new(Kind.Operation, awaited: operation);
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, awaited: condition);

    internal bool IsForEndOfFrame => kind == Kind.EndOfFrame;

    internal bool IsOver(double restedSince, double now) => kind switch
    {
        Kind.Time => now - restedSince >= seconds,
        Kind.Operation => ((IOperation)awaited!).IsDone,
        Kind.Condition => ((Func<bool>)awaited!)(),
        _ => true,
    };
}
