using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Trial;

namespace Gildrun.Game;

// What the game says by itself at the start: the first that has something to say is the only one.
public sealed partial class GameManager
{
    public KTRTermsOfServiceUpdatePrompt termsOfServicePrompt { get; } = new();
    public KTRPrivacyPolicy privacyPolicyPrompt { get; } = new() { onDismissed = static () => UIManager.instance.AttemptToShowDailyStreakNewFeaturePrompt() };
    public KTRDarkModePrompt darkModePrompt { get; } = new();
    public KTRDisableDarkModePrompt disableDarkModePrompt { get; } = new();
    public KTRUpdateAppPrompt updateAppPrompt { get; } = new();
    public KTRUserTrackingPopup userTrackingPopup { get; } = new();
    public KTRThemeEvents themeEventPrompts { get; } = new(GildrunThemeEvents.All);
    public GildrunNewFeaturePrompter expeditionUpdatesPrompt { get; } = new("expeditionUpdates", new(5, 5, 0),
        delayDaysMigratedUser: 0, delayDaysNewUser: null, static () => ExpeditionManager.instance.ShowExpeditionUpdatesNewFeaturePrompt());
    public KTRAppRater appRater { get; } = new();
    public QuestionOfTheDay questionOfTheDay { get; } = new();

    /// <summary>In this game nobody has to drag a card, so it has none.</summary>
    public KTRTapMovePrompt? tapMovePrompt { get; init; }

    /// <summary>Whether the loading screen may tell of other games. Nobody here has to wait for that.</summary>
    public bool ShouldAttemptToShowCPXLoadingViewNextSession { get; init; }

    IEnumerable<KTRISaveable?> Prompts =>
    [
        termsOfServicePrompt, privacyPolicyPrompt, darkModePrompt, disableDarkModePrompt, updateAppPrompt, userTrackingPopup, themeEventPrompts,
        expeditionUpdatesPrompt, appRater, tapMovePrompt, questionOfTheDay,
    ];

    void PreparePrompts()
    {
        tapMovePrompt?.StartTrackingIfNeeded();
        if (isMigratedNativeUser) appRater.SetupWithListOfPromptDays(7, 365, 7, 14, 30);
    }

    protected override bool ShowStartupPrompts()
    {
        if (TrialScreens.IsAnyOpen) return true;
        if (TrialDeal.Wanted is not null || TrialWin.Wanted is not { } kind)
            return base.ShowStartupPrompts() || !isFreshInstall && !gameLogic.IsHowToPlayDue && ShowFeaturePrompts();

        gameLogic.PlayWinningAnimation(kind);
        return true;
    }

    bool ShowFeaturePrompts() =>
        UIManager.instance.AttemptShowDailyStreakHubStartup(ShowOtherStartupPromptsSoon) || questionOfTheDay.Ask(ShowOtherFeaturePrompts);

    bool ShowOtherFeaturePrompts() =>
        UIManager.instance.AttemptToShowDailyStreakNewFeaturePrompt()
        || UIManager.instance.AttemptToShowCustomizationOptionsReset()
        || expeditionUpdatesPrompt.AttemptToShow()
        || darkModePrompt.AttemptToShow()
        || disableDarkModePrompt.AttemptToShow()
        || KTRCloudSaveClientQVCloud.instance.OrNull()?.AttemptToShowCloudSaveNewFeaturePopup() == true
        || KTRCrossPromoManager.instance.AttemptToShowGetXPopup()
        || KTRSponsorshipManager.IsFeatureAvailable() && KTRSponsorshipManager.instance.AttemptToShowSponsorshipPrompt(gameLogic.stats)
        || KTRTimedEventLibraryManager.instance.ShowStartupPrompts()
        // The end of a week may have taken the deal on the table.
        || events.Any(static played => played.AttemptToShowEventExpiredPrompt())
        || KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.AttemptToShowStartupPrompt()
        || KTRWeeklyEventsManager.IsFeatureAvailable() && KTRWeeklyEventsManager.instance.AttemptToShowStartupPrompt()
        || ShowNewsOfTheDay();

    // The streak's hub needs no answer, and must not cost the player the news of the day.
    void ShowOtherStartupPromptsSoon() => KTRTimerManager.instance.StartCountdownTimer(0.2f, _ => ShowStartupPrompts());

    bool ShowNewsOfTheDay()
    {
        // Whoever takes the offer of a deal would lose the one on the table.
        var mayOfferDeal = !gameLogic.IsGameInProgress();
        return mayOfferDeal && KTRDailyChallengesManager.instance.dailyChallengeCampaign.AttemptToShowCampaignMessage()
            || KTRProgressionManager.instance.progressionEvent.AttemptToShow()
            || mayOfferDeal && KTRDailyChallengesManager.instance.inGameReminder.AttemptToShow()
            || mayOfferDeal && dailyChallengeMonthExpirationNotification.AttemptToShow()
            || updateAppPrompt.AttemptToShow()
            || themeEventPrompts.AttemptToShow()
            || KTRDynamicContentManager.instance.AttemptToShowDlcPromo();
    }

    protected override bool ShowLegalPrompts() => termsOfServicePrompt.AttemptToShow() || privacyPolicyPrompt.AttemptToShow();
}
