namespace Gildrun.Core;

/// <summary>The date and time that all features go by.</summary>
public static class KTRDateTime
{
    public static DateTime Now => Clock.Now;
    public static DateTime UtcNow => Clock.UtcNow;
    public static DateTime Today => Now.CalendarDay();
}
