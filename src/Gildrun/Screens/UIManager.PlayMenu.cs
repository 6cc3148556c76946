/*
 * Opens the menu of what to play next and carries out its choices. Random deals and replays go
 * through DealFromPlayMenu, while the daily challenge dismisses the menu and takes its own path.
 */
using Gildrun.Engagement;
using Gildrun.Expedition;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    public const string PlayMenuEntryPoint = "PlayMenu";

    /// <summary>Asks what to play next. Does nothing while cards are dealt.</summary>
    public void ShowPlayMenu(Action? onTweenInComplete = null)
    {
        // On this early return onTweenInComplete is not called, so a caller can't rely on it.
        if (!IsToolbarButtonsActive() || IsShowingUI<KTRPlayMenuController>()) return;

        ShowView(InstantiateMultiLayoutUI<KTRPlayMenuController>(), onComplete: onTweenInComplete);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.TOOLBAR_PLAY);
    }

    public void DismissPlayMenu()
    {
        if (GetShowingUI<KTRPlayMenuController>() is { } menu) DismissView(menu);
    }

    public void RefreshCloudSaveButton() => GetShowingUI<KTRPlayMenuController>()?.RefreshCloudSaveButton();

    /// <summary>
    /// The entry point is set inside the action, so it stays unchanged when the forfeit check
    /// doesn't run it.
    /// </summary>
    public void OnPlayMenuRandomDealPressed() => ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(() => DealFromPlayMenu(Logic.DealNewRandomGame));
    public void OnPlayMenuReplayPressed() => DealFromPlayMenu(Logic.DealReplay);

    public void OnPlayMenuDailyChallengePressed()
    {
        DismissPlayMenu();
        ShowCalendarOrDealDailyChallenge();
    }

    void OnPlayButtonPressed()
    {
        if (!IsViewAnimating()) ShowPlayMenu();
    }

    void DealFromPlayMenu(Action deal)
    {
        Logic.SetLastKnownEntryPoint(PlayMenuEntryPoint);
        deal();
    }
}
