using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>A flame with the days of the streak: alight once the day is won, an outline before.</summary>
public sealed class StreakBadge : Component
{
    public SceneObject dailyStreakEarned = null!, dailyStreakNotEarned = null!;
    public Label number = null!;

    public void Show(int streak, bool isEarned)
    {
        number.Text = streak.ToDelimitedString();
        (dailyStreakEarned.Active, dailyStreakNotEarned.Active) = (isEarned, !isEarned);
    }
}
