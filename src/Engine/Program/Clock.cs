namespace Engine.Program;

/// <summary>The times of the running frame, and the date and time of day.</summary>
public static class Clock
{
    static IHost? host;

    /// <summary>Real seconds between the starts of the last two frames; never capped, so it holds a whole absence.</summary>
    public static float Delta { get; private set; }

    /// <summary>The sum of all deltas.</summary>
    public static double Time { get; private set; }

    /// <summary>Seconds since the program started, read now.</summary>
    public static double RealTime => host?.RealTime ?? 0;

    /// <summary>Frames begun so far.</summary>
    public static long Frame { get; private set; }

    public static DateTime UtcNow => host?.UtcNow ?? DateTime.UtcNow;
    public static DateTime Now => ToLocal(UtcNow);

    /// <summary>What the player's clock shows at this moment.</summary>
    public static DateTime ToLocal(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, host?.TimeZone ?? TimeZoneInfo.Local);

    /// <summary>The moment when the player's clock shows this time; also for times that summer time skips.</summary>
    public static DateTime ToUtc(DateTime local) =>
        DateTime.SpecifyKind(local - (host?.TimeZone ?? TimeZoneInfo.Local).GetUtcOffset(DateTime.SpecifyKind(local, DateTimeKind.Unspecified)), DateTimeKind.Utc);

    internal static void Follow(IHost newHost)
    {
        host = newHost;
        Delta = 0;
        Time = 0;
        Frame = 0;
    }

    internal static void BeginFrame(float delta)
    {
        Delta = delta;
        Time += delta;
        Frame++;
    }
}
