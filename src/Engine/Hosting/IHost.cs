namespace Engine.Hosting;

/// <summary>All that comes from outside the program: clocks, the drawing surface, input, sound and the system's services.</summary>
public interface IHost
{
    /// <summary>Seconds since the program started; never goes back.</summary>
    double RealTime { get; }
    DateTime UtcNow { get; }
    TimeZoneInfo TimeZone { get; }
}
