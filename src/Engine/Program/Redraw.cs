namespace Engine.Program;

/// <summary>Remembers whether anything visible changed, so that an unchanged frame is not drawn again.</summary>
public static class Redraw
{
    static bool requested = true;

    /// <summary>While something that stands still covers all the rest: what changes below it is drawn when this ends.</summary>
    public static bool IsHeld { get; set; }

    /// <summary>To be called by whatever changes how the next picture looks.</summary>
    public static void Request() => requested = true;

    internal static bool Take()
    {
        if (IsHeld) return false;

        var taken = requested;
        requested = false;
        return taken;
    }
}
