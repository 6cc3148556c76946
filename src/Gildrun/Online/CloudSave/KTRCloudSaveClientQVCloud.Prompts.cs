/*
 * Decides when a player who has never signed in is invited to cloud saving, and shows a loading
 * popup for a few seconds, once. Each prompt has a flag of its own, which changes when the prompt
 * is shown and goes through KeepPrompts. DoFirstUpdate has to run before the prompts are tried,
 * since it silences the first for new players and sets the number of wins that the second waits
 * for.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Online;

// Players who have never signed in hear of it twice.
public sealed partial class KTRCloudSaveClientQVCloud
{
    const int GAMES_WON_FOR_AFTER_GAME_POPUP = 10;
    const float SecondsOfLoading = 5;

    bool shouldShowNewFeaturePopup = true;
    bool shouldShowAfterGamePopup = true;
    bool hasEverDisplayedNewUserLoadingScreen;

    // So many games won, and the player is asked.
    int numGamesWonForAfterGamePopup = -1;

    /// <summary>The player has never signed in, and can.</summary>
    public static bool CanInvitePlayer => IsFeatureAvailable() && Account.OrNull() is { } account && !account.HasEverLoggedIn();

    static int GamesWon => GameManager.instance.gameLogic.stats.GetNonEventGamesEverWon();

    public override void DoFirstUpdate()
    {
        // To a new player nothing is a new feature.
        if (GameManager.instance.isFreshInstall) shouldShowNewFeaturePopup = false;
        // Below 1 no goal is set yet. With 7 games won it becomes 17, and a goal that is already
        // there is not moved.
        if (numGamesWonForAfterGamePopup < 1) numGamesWonForAfterGamePopup = GamesWon + GAMES_WON_FOR_AFTER_GAME_POPUP;
    }

    public bool AttemptToShowCloudSaveNewFeaturePopup()
    {
        if (!shouldShowNewFeaturePopup || !CanInvitePlayer) return false;

        // The flag falls only here, so a call that was turned down above leaves the prompt for
        // later.
        shouldShowNewFeaturePopup = false;
        UIManager.instance.ShowCloudSaveReminderPopup(
            "Message Box Images/img_messagebox_cloudsave", LocKey.KTR.CLOUD_SAVE_REMINDER_BODY_TEXT, KTRAnalyticsKeys.CLOUD_SAVE_FROM_NEWS);
        return true;
    }

    public bool AttemptToShowCloudSaveAfterGamePopup()
    {
        // Reaching the goal is enough: with a goal of 17, the prompt can come at 17 wins.
        if (!shouldShowAfterGamePopup || !CanInvitePlayer || GamesWon < numGamesWonForAfterGamePopup) return false;

        shouldShowAfterGamePopup = false;
        UIManager.instance.ShowCloudSavePopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_RESULTS);
        return true;
    }

    /// <summary>Tells for some seconds that the progress is on its way, and goes on then. Once: later the player knows what comes.</summary>
    public void DisplayLoadingPopupWithAction(Action then)
    {
        if (hasEverDisplayedNewUserLoadingScreen)
        {
            then();
            return;
        }

        hasEverDisplayedNewUserLoadingScreen = true;
        var hud = UIManager.instance;
        var loading = hud.InstantiateMultiLayoutUI<KTRQVCloudSaveLoadingController>();
        // The action hangs on the dismissal, not on the timer, which only dismisses the view.
        loading.onViewDismissed = then;
        hud.ShowView(loading);
        KTRAnalyticsManager.instance.FirePopupShownEvent("SaveLoadLoadingNow");
        KTRTimerManager.instance.StartCountdownTimer(SecondsOfLoading, _ => hud.DismissView(loading));
    }

    void KeepPrompts(KeptValues kept)
    {
        // The third argument repeats the value that the field starts with; change both together.
        shouldShowNewFeaturePopup = kept.Keep(KeyPrefix + "ShouldShowNewFeaturePopup", shouldShowNewFeaturePopup, true);
        shouldShowAfterGamePopup = kept.Keep(KeyPrefix + "ShouldShowAfterGamePopup", shouldShowAfterGamePopup, true);
        numGamesWonForAfterGamePopup = kept.Keep(KeyPrefix + "AfterGamePopupGamesWon", numGamesWonForAfterGamePopup, -1);
        hasEverDisplayedNewUserLoadingScreen = kept.Keep(KeyPrefix + "HasEverDisplayedNewUserLoadingScreen", hasEverDisplayedNewUserLoadingScreen);
    }
}
