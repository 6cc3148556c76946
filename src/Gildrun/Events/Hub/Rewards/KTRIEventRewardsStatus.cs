using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>What the player has earned in one occurrence.</summary>
public interface KTRIEventRewardsStatus : KTRISaveable
{
    bool IsRewardEarned();

    /// <summary>Such as the step of a badge.</summary>
    int GetCurrentRewardStatusValue();

    /// <summary>Earned, and not yet seen on the shelf.</summary>
    bool IsNewlyEarned();
    void SetNewlyEarned(bool isNew);

    /// <summary>The zero date where it isn't known.</summary>
    DateTime GetRewardEarnedDateTime();
    void SetRewardEarnedDateTime(DateTime date);
}
