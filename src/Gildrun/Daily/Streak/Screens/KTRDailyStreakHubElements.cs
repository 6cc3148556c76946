/*
 * Holds the parts of one layout of the hub, which KTRDailyStreakHubController fills and switches
 * on or off.
 */
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>What the hub of the streak shows.</summary>
public sealed class KTRDailyStreakHubElements : PanelElements
{
    public StreakBadge badge = null!;
    public Label textDayStreak = null!;
    public KTRDailyStreakCalendar dailyStreakCalendar = null!;
    public Picture freezeIcon = null!;
    public Label freezesUsed = null!, nextEarnedFreeze = null!, nextEarnedNoAds = null!;
    public KTRToggle remindersToggle = null!;
    /// <summary>
    /// The timer's container and nextEarnedNoAds take turns: one is active while the other is not.
    /// </summary>
    public SceneObject noAdsBox = null!, noAdsTimerContainer = null!;
    public KTRDailyStreakNoAdsTimer noAdsTimer = null!;
}
