using Gildrun.Core;

namespace Gildrun.Daily;

// What the player has been told of the streak.
public sealed partial class KTRDailyStreakManager
{
    DateTime lastDayAttemptedShowStreakHubStartup;

    public bool seenFreezePrompt { get; set; }
    public bool seenNoAdsPrompt { get; set; }

    /// <summary>The words that introduce it are still to come.</summary>
    public bool shouldShowDailyStreakNewFeaturePopup { get; set; } = true;

    /// <summary>Yesterday was frozen, and the player has not been told.</summary>
    public bool ShouldShowStreakHubStartup() =>
        IsFeatureEnabled() && WasStreakFreezeUsedYesterday() && !IsToday(lastDayAttemptedShowStreakHubStartup);

    public void SetStreakHubSeenToday() => lastDayAttemptedShowStreakHubStartup = KTRDateTime.Now;
}
