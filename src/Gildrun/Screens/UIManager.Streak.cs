using Gildrun.Daily;
using Gildrun.Services;

namespace Gildrun.Screens;

// The days in a row.
public sealed partial class UIManager
{
    KTRDailyStreakHubController? dailyStreakHubController;

    /// <summary>After a day that a freeze has kept. Tells whether the hub opened.</summary>
    public bool AttemptShowDailyStreakHubStartup(Action? onDismissed)
    {
        if (!KTRDailyStreakManager.instance.ShouldShowStreakHubStartup()) return false;

        ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint.Opening, onDismissed);
        KTRDailyStreakManager.instance.SetStreakHubSeenToday();
        return true;
    }

    public void ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint entryPoint, Action? callback = null)
    {
        if (dailyStreakHubController.Exists()) return;

        dailyStreakHubController = InstantiateMultiLayoutUI<KTRDailyStreakHubController>();
        dailyStreakHubController.onViewDismissed = callback;
        dailyStreakHubController.Configure(entryPoint);
        ShowView(dailyStreakHubController);
        KTRCoreAudioHooks.instance.dailyStreakHubShown.Play();
        // It says all that the first words on the streak would.
        KTRDailyStreakManager.instance.shouldShowDailyStreakNewFeaturePopup = false;
    }
}
