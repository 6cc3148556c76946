using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;

namespace Gildrun.Game;

// What belongs to the player's account. It follows them to other computers, and begins anew for the account of another one.
public sealed partial class GameManager
{
    /// <summary>Adds what other computers have gained since the last merge. A feature whose progress is shared is one more line here.</summary>
    /// <param name="prevDataFromCloud">What both had then; empty at the first merge.</param>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // One that fails must not cost the others theirs: nothing comes a second time.
        Action[] merges =
        [
            () => gameLogic.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTRGoalsManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => gameLogic.winningAnimations.MergeNewDataFromCloud(newDataFromCloud),
            () => playerProfile.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTRPuzzleManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => ExpeditionManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTREventsHubManager.instance.OrNull()?.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTRWeeklyEventsManager.instance.OrNull()?.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTRDailyStreakManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => KTRDailyChallengesManager.instance.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => themeEventPrompts.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
            () => unlockableRewards.MergeNewDataFromCloud(newDataFromCloud),
            () => gameSettings.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud),
        ];
        foreach (var merge in merges) merge.InvokeNullCheck();
        // It stands over the menu from which the player has signed in. An award shows the way there by itself.
        if (UIManager.instance.progressionBarController is { isAnimating: false } bar) bar.ReloadView();
    }

    /// <summary>What another edition of the game can take over.</summary>
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer)
    {
        gameLogic.stats.SaveFreeToTamskCloudData(writer);
        KTRDailyStreakManager.instance.SaveFreeToTamskCloudData(writer);
        KTREventsHubManager.instance.OrNull()?.SaveFreeToTamskCloudData(writer);
        KTRWeeklyEventsManager.instance.OrNull()?.SaveFreeToTamskCloudData(writer);
        KTRDailyChallengesManager.instance.SaveMyData(writer);
        unlockableRewards.SaveMyData(writer);
    }

    /// <summary>Another account takes the place of the present one: all begins as for a new player, and the game on the table ends.</summary>
    public void ResetPlayerAccountData()
    {
        UIManager.instance.DismissAllViewsImmediately();
        gameLogic.ClearCurrDeal();
        using var nothing = new KTRDictionaryStorage();
        gameLogic.ResetPlayerAccountData();
        KTRGoalsManager.instance.ResetPlayerAccountData();
        gameLogic.winningAnimations.ResetPlayerAccountData();
        KTRProgressionManager.instance.ResetAllProgression();
        KTRPuzzleManager.instance.ResetPlayerAccountData();
        ExpeditionManager.instance.LoadMyData(nothing);
        KTREventsHubManager.instance.OrNull()?.ResetPlayerAccountData();
        foreach (var played in events) played.ResetPlayerAccountData();
        KTRDailyStreakManager.instance.ResetPlayerAccountData();
        KTRDailyChallengesManager.instance.ResetPlayerAccountData();
        themeEventPrompts.ResetPlayerAccountData();
        unlockableRewards.LoadMyData(nothing);
        gameSettings.ResetPlayerAccountData();
    }

    protected override void OnSavePreferencesCompleted(CloudSaveType cloudRules)
    {
        if (cloudRules != CloudSaveType.DontSave && KTRCloudSaveManager.IsFeatureAvailable()) KTRCloudSaveManager.instance.LoadLatestAndSaveToCloud(cloudRules);
    }

    protected override void LaunchUrl(string launchUrl)
    {
        base.LaunchUrl(launchUrl);
        if (IsValidLaunchUrl(launchUrl)) KTRAuthenticationManager.instance.OrNull()?.HandleAppleSignInUrl(launchUrl);
    }

    /// <summary>The server says first who the player is, and then what it keeps for them.</summary>
    void StartAccounts()
    {
        if (KTRCloudSaveManager.IsFeatureAvailable()) KTRCloudSaveManager.instance.DoFirstUpdate();
        KTRAuthenticationManager.instance.OrNull()?.DoFirstUpdate();
    }
}
