namespace Gildrun.Core;

/// <summary>A time that a screen shows in seconds, so that its text need not be written in each frame.</summary>
struct ShownTime
{
    long? seconds;

    /// <summary>False while the text that was written last still holds.</summary>
    public bool IsNew(TimeSpan time)
    {
        var now = (long)Math.Floor(time.TotalSeconds);
        if (now == seconds) return false;

        seconds = now;
        return true;
    }
}
