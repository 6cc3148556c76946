namespace Engine.Tests.Objects;

/// <summary>A host without a screen, whose time stands still.</summary>
sealed class StillHost : IHost
{
    public double RealTime => 0;
    public DateTime UtcNow => new(2026, 12, 22, 12, 0, 0, DateTimeKind.Utc);
    public TimeZoneInfo TimeZone => TimeZoneInfo.Utc;
}
