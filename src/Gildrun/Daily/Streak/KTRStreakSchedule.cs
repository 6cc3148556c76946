namespace Gildrun.Daily;

/// <summary>A reward at one length of the streak, and then again and again.</summary>
public readonly record struct KTRStreakSchedule(int streakFrequency, int streakOffset)
{
    public bool IsDue(int streak) => CanRepeat && streak >= streakOffset && (streak - streakOffset) % streakFrequency == 0;

    /// <summary>The next length after this one; -1 when there is none.</summary>
    public int GetNextAwardStreak(int current)
    {
        if (!CanRepeat) return -1;

        return current < streakOffset ? streakOffset : current + streakFrequency - (current - streakOffset) % streakFrequency;
    }

    bool CanRepeat => streakFrequency > 0 && streakOffset >= 0;
}
