using Engine.Program;

namespace Engine.Objects;

/// <summary>Until when a <see cref="FrameTask"/> rests.</summary>
public readonly struct Wait
{
    enum Kind { Frame, EndOfFrame, Time, Condition }

    readonly Kind kind;
    readonly float seconds;
    readonly Func<bool>? condition;

    Wait(Kind kind, float seconds = 0, Func<bool>? condition = null) => (this.kind, this.seconds, this.condition) = (kind, seconds, condition);

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    /// <summary>The end of this frame, after it was drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>So many seconds of <see cref="Clock.Time"/>.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Time, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, condition: condition);

    internal bool IsForEndOfFrame => kind == Kind.EndOfFrame;

    internal bool IsOver(double restedSince, double now) => kind switch
    {
        Kind.Time => now - restedSince >= seconds,
        Kind.Condition => condition!(),
        _ => true,
    };
}
