using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>The flame that grows by a day, above the week.</summary>
public sealed class KTRDailyStreakEndGameElements : KTRMultiLayoutElementBase
{
    /// <summary>As it was before today's win, and as it is now.</summary>
    public StreakBadge previousStreak = null!, newStreak = null!;

    /// <summary>For a week without a gap, and for long streaks.</summary>
    public Picture dailyStreakMedal = null!;
    public KTRDailyStreakCalendar dailyStreakCalendar = null!;
    public ClipPlayer dailyStreakEndGameRewardAnimation = null!;
    public Particles leaves = null!;
}
