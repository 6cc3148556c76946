using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>The small flame beside the player's level. It leads to the hub.</summary>
public sealed class KTRDailyStreakUITracker : Component
{
    public StreakBadge badge = null!;
    public KTRTMPButton dailyStreakBtn = null!;
    public Particles awardParticles = null!;

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;

    /// <summary>A win of today counts once it has been celebrated.</summary>
    public void ConfigureUITracker()
    {
        Object.Active = KTRDailyStreakManager.IsFeatureAvailable();
        var isWon = Streak.IsActivityLogged(KTRDateTime.Today);
        var isCelebrationDue = isWon && !Streak.HasSeenDailyStreakAnimationsToday() && GameManager.instance.gameLogic.IsDoingWinningSequence();
        badge.Show(Math.Max(0, Streak.GetCurrentStreak() - (isCelebrationDue ? 1 : 0)), isWon && !isCelebrationDue);
        KTRBadge.Remove(dailyStreakBtn.Object);
        if (Streak.showUiTrackerBadge && !Streak.pendingFreezeAward) KTRBadge.Attach(dailyStreakBtn.Object);
    }

    public void PlayAwardParticles() => awardParticles.Play();
}
