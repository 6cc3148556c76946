/*
 * Opens and closes the views of the streak: the hub, the screen after a win, the toast, and the
 * prompts. What the player has seen or is due to see is kept in KTRDailyStreakManager; the Attempt
 * methods ask it first and mostly tell by their result whether they went ahead. The fields hold
 * the views that later calls must find again. Each view is configured before ShowView, and callers
 * pass callbacks to go on once a view is done.
 */
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

// The days in a row.
public sealed partial class UIManager
{
    const float DAILY_STREAK_SHOW_DURATION = 3;
    const string DailyStreakFirstPrompt = "DailyStreakFirstPrompt";

    KTRDailyStreakHubController? dailyStreakHubController;
    KTRDailyStreakEndGameController? dailyStreakEndGameScreenController;
    /// <summary>
    /// Set only while a reward prompt is open; its dismissal clears it.
    /// </summary>
    KTRMessageBoxController? rewardPromptMessageBox;

    public bool IsStreakRewardPromptShowing => rewardPromptMessageBox.Exists();

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;

    /// <summary>After a day that a freeze has kept. Tells whether the hub opened.</summary>
    public bool AttemptShowDailyStreakHubStartup(Action onDismissed)
    {
        if (!Streak.ShouldShowStreakHubStartup()) return false;

        ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint.Opening, onDismissed);
        Streak.SetStreakHubSeenToday();
        return true;
    }

    public void ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint entryPoint, Action? onDismissed = null)
    {
        // With a hub already open the call ends here, and its entryPoint and onDismissed are not
        // taken over.
        if (dailyStreakHubController.Exists()) return;

        dailyStreakHubController = InstantiateMultiLayoutUI<KTRDailyStreakHubController>();
        dailyStreakHubController.Configure(entryPoint);
        dailyStreakHubController.onDismissed = onDismissed;
        ShowView(dailyStreakHubController);
        KTRCoreAudioHooks.instance.dailyStreakHubShown.Play();
        // It says all that the first words on the streak would.
        Streak.shouldShowDailyStreakNewFeaturePopup = false;
    }

    /// <summary>Another day has begun.</summary>
    public void RefreshDailyStreakHub() => dailyStreakHubController.OrNull()?.Refresh();

    /// <param name="argCallback">Has to dismiss the screen.</param>
    public void ShowDailyStreakEndGameController(Action argCallback)
    {
        dailyStreakEndGameScreenController = InstantiateMultiLayoutUI<KTRDailyStreakEndGameController>();
        dailyStreakEndGameScreenController.Configure(argCallback);
        ShowView(dailyStreakEndGameScreenController, playDefaultSound: false);
        // It may be there from the step before, and would lie below the dark.
        if (IsTapToSkipWinAnimEnabled()) SetTapToSkipVisibility(true, forceTopLayer: true);
    }

    public void DismissDailyStreakEndGameController()
    {
        // May be called with no screen open; then it still clears the field and hides the tap to
        // skip.
        if (dailyStreakEndGameScreenController.Exists()) DismissView(dailyStreakEndGameScreenController, playDefaultSound: false);
        dailyStreakEndGameScreenController = null;
        SetTapToSkipVisibility(false);
    }

    /// <summary>For how long a deal still begins without an advert.</summary>
    public void AttemptShowDailyStreakToast()
    {
        // Stays silent without a running reward, without a deal, in a deal of type Multi and in a
        // replay.
        if (!Streak.IsSubscriptionItemActive() || Logic.currDeal is null or { type: KTRDealBase.Type.Multi } || Logic.IsGameBeingReplayed()) return;

        var left = Streak.streakSubscriptionInventory.GetTimeRemaining();
        // TotalMinutes counts hours in and is cut, not rounded, while Seconds is only the rest
        // below a minute: 1 hour, 5 minutes and 9 seconds give 65m:09s.
        var text = $"{KTRLocalization.Get(LocKey.KTR.DAILY_STREAK_NO_ADS_TOAST)} {(int)left.TotalMinutes:00}m:{left.Seconds:00}s";
        toastManager.EnqueueToast(KTRToastManager.ToastType.DailyStreakNoAdsToast, new(text, DAILY_STREAK_SHOW_DURATION) { icon = Icons.Streak });
    }

    /// <summary>For players who knew the game before there were streaks.</summary>
    public bool AttemptToShowDailyStreakNewFeaturePrompt()
    {
        if (!KTRDailyStreakManager.IsFeatureAvailable() || !Streak.shouldShowDailyStreakNewFeaturePopup) return false;

        // Cleared before the box shows, so the offer counts as made whichever button is pressed.
        Streak.shouldShowDailyStreakNewFeaturePopup = false;
        CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_STREAK_NEW_FEATURE_TITLE)
            .SetMainText(LocKey.KTR.DAILY_STREAK_NEW_FEATURE_BODY)
            .SetImage("Occasions/streak-badge-earned")
            .SetButton1(LocKey.KTR.MAYBE_LATER, () => Report("Close"))
            .SetButton2(LocKey.KTR.PLAY, () =>
            {
                Report("Play");
                // A game that is under way goes on; a new deal would replace it.
                if (Logic.IsGameInProgress()) return;

                // Has to be set before the deal, so that the new game finds it in place.
                Logic.SetLastKnownEntryPoint(DailyStreakFirstPrompt);
                Logic.DealNextGame();
            })
            .Show(DailyStreakFirstPrompt);
        return true;

        static void Report(string option) => KTRAnalyticsManager.instance.FirePopupClickedEvent(DailyStreakFirstPrompt, option);
    }

    public void ShowDailyStreakFreezePopup(Action onDismissed)
    {
        // Counts as seen from the moment it opens, not when it is closed.
        Streak.seenFreezePrompt = true;
        ShowStreakReward(LocKey.KTR.DAILY_STREAK_FREEZE_PROMPT_TITLE, LocKey.KTR.DAILY_STREAK_FREEZE_PROMPT_BODY, "Occasions/freeze", onDismissed);
    }

    public void ShowDailyStreakNoAdsPopup(Action onDismissed)
    {
        Streak.seenNoAdsPrompt = true;
        ShowStreakReward(LocKey.KTR.DAILY_STREAK_NO_ADS_PROMPT_TITLE, LocKey.KTR.DAILY_STREAK_NO_ADS_PROMPT_BODY, "Occasions/gift-closed", onDismissed);
    }

    public void ShowStreakReminderPrompt(string text, int? streak, Action onEnable, Action onClose)
    {
        // No field keeps this prompt, so nothing else here can find or dismiss it; the answer
        // comes back only through the two callbacks.
        var prompt = InstantiateMultiLayoutUI<KTRDailyStreakPromptController>();
        prompt.Configure(text, streak, onEnable, onClose);
        ShowView(prompt);
    }

    void ShowStreakReward(LocKey.KTR title, LocKey.KTR body, string picture, Action onDismissed)
    {
        // This is to be read.
        SetTapToSkipVisibility(false);
        rewardPromptMessageBox = CreateMessageBox()
            .SetTitle(title)
            .SetMainText(body)
            .SetImage(picture)
            .SetButton1(LocKey.KTR.CLOSE, style: ButtonStyle.Green)
            .SetOnDismissedAction(() =>
            {
                // Cleared before the callback, which may open the next reward prompt. The other
                // way round, the field of that new prompt would be wiped, and
                // IsStreakRewardPromptShowing would say false while it is open.
                rewardPromptMessageBox = null;
                onDismissed();
            });
        // Shown only after the field is set, so that a dismissal can't come before the assignment
        // and leave a closed box in it.
        rewardPromptMessageBox.Show();
    }
}
