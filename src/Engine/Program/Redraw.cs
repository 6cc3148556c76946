namespace Engine.Program;

/// <summary>Remembers whether anything visible changed, so that an unchanged frame is not drawn again.</summary>
public static class Redraw
{
    static bool requested = true;

    /// <summary>To be called by whatever changes how the next picture looks.</summary>
    public static void Request() => requested = true;

    internal static bool Take()
    {
        var taken = requested;
        requested = false;
        return taken;
    }
}
