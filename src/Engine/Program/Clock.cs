namespace Engine.Program;

/// <summary>The times of the running frame, and the date and time of day.</summary>
public static class Clock
{
    const int SmoothedFrames = 10;

    static readonly float[] lastDeltas = new float[SmoothedFrames];
    static IHost? host;

    /// <summary>Real seconds between the starts of the last two frames; never capped, so it holds a whole absence.</summary>
    public static float Delta { get; private set; }

    /// <summary>The mean of the last ten deltas.</summary>
    public static float SmoothDelta { get; private set; }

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
        Delta = SmoothDelta = 0;
        Time = 0;
        Frame = 0;
        Array.Clear(lastDeltas);
    }

    internal static void BeginFrame(float delta)
    {
        Delta = delta;
        Time += delta;
        lastDeltas[Frame++ % SmoothedFrames] = delta;

        var known = (int)Math.Min(Frame, SmoothedFrames);
        var sum = 0f;
        for (var i = 0; i < known; i++) sum += lastDeltas[i];
        SmoothDelta = sum / known;
    }
}
