/*
 * Lays bars and buttons over a map that has a camera of its own. Configure has to come first, as
 * it hands over the map that nearly everything here uses. While the screen comes or goes, a still
 * picture stands in for the map; between ViewWasShown and ViewWillBeDismissed the camera draws it
 * live. The owner of the map supplies the callbacks for play and home, and ViewWasDismissed
 * destroys the map together with the screen.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Maps;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>
/// The bars over a level map: what it is called, how long it is open, and the way to play. The event that owns the map says what
/// the buttons do. The map goes with the screen.
/// </summary>
public sealed class KTREventsHubSagaMapScreenController
    : KTRMultiLayoutUI<KTREventsHubSagaMapScreenElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    KTREventsHubSagaMapWorldSpaceController map = null!;
    /// <summary>
    /// Belongs to this screen: ShowMapPicture makes it and HideMapPicture destroys it.
    /// </summary>
    RenderTexture? mapPicture;
    Action? playButtonClickedCallback, homeButtonClickedCallback, viewDismissCallback;
    string settingsEntryPoint = "";

    /// <summary>Whether the player sees the map, or something that lies over it.</summary>
    public bool isShowing { get; private set; }

    /// <summary>
    /// Stays true while another view lies over the screen, since OnDisabled turns off only the
    /// camera.
    /// </summary>
    public bool IsCovering => isShowing;

    protected override IReadOnlyList<Template<KTREventsHubSagaMapScreenElements>> layoutPrefabs => [SagaMapScreenView.Portrait, SagaMapScreenView.Landscape];

    /// <param name="entryPoint">Reported when the player goes from here to the settings.</param>
    public void Configure(KTREventsHubSagaMapWorldSpaceController shownMap, string title, string entryPoint, Action? dismissed = null)
    {
        (map, settingsEntryPoint, viewDismissCallback) = (shownMap, entryPoint, dismissed);
        // The camera stays off until ViewWasShown; until then the picture is seen.
        map.sagaMapCamera.Enabled = false;
        ForEachLayout(screen => screen.sagaMapNameText.Text = title);
        FitMap();
    }

    public void SetSagaMapUIButtonCallback(Action play, Action home) => (playButtonClickedCallback, homeButtonClickedCallback) = (play, home);

    /// <param name="gleam">Whether the button calls for attention.</param>
    /// <param name="border">Whether it begins a challenge.</param>
    public void SetPlayButtonEnabled(bool enabled, bool gleam, bool border) => ForEachLayout(screen =>
    {
        screen.buttonPlay.Interactable = enabled;
        // A disabled button never flashes, even when gleam is asked for.
        screen.playButtonFlasher.SetFlashing(enabled && gleam);
        screen.buttonPlayChallengeBorder.Enabled = border;
    });

    /// <param name="isLevelBlocked">Whether a video opens the level.</param>
    public void UpdatePlayButtonText(string text, bool isLevelBlocked) => ForEachLayout(screen =>
    {
        screen.buttonPlay.label.Text = text;
        KTRBadge.SetVideoMark(screen.buttonPlay.Object, isLevelBlocked);
    });

    public void UpdateTimeLeftLabel(string timeLeft) => ForEachLayout(screen => screen.textCountdownTimer.Text = timeLeft);

    /// <summary>To be called when something new may have come to the shelf.</summary>
    public void UpdateRewardsCollectionIconBadge() => ForEachLayout(static screen =>
    {
        // Availability is asked first, so the hub's instance isn't touched when the feature is
        // off.
        if (KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.ShouldBadgeRewardCollection()) KTRBadge.Attach(screen.rewardsButton.Object);
        else KTRBadge.Remove(screen.rewardsButton.Object);
    });

    public void ViewWillBeShown()
    {
        ShowMapPicture();
        ForEachLayout(static screen => screen.progressionElement.ReloadViewData());
    }

    public void ViewWasShown()
    {
        // Set before the visibility check, so that IsCovering is already true when it runs.
        isShowing = true;
        UIManager.instance.CheckForUIVisibility();
        // Picture and camera change places in the same call, so the map is not missing in between.
        HideMapPicture();
        map.sagaMapCamera.Enabled = true;
        UpdateRewardsCollectionIconBadge();
        GameManager.instance.gameLogic.hintManager.ClearHintsAndGlows();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_MAP_SHOWN);
    }

    public void ViewWillBeDismissed()
    {
        ShowMapPicture();
        // Clears isShowing as well, or a later OnEnabled would turn the camera on again.
        map.sagaMapCamera.Enabled = isShowing = false;
    }

    public void ViewWasDismissed()
    {
        HideMapPicture();
        // The callback runs before map and screen are destroyed, so it can still reach both.
        viewDismissCallback.InvokeNullCheck();
        map.Object.Destroy();
        Object.Destroy();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Comes after the base call, because FitMap measures the bars of the layout now on
        // display.
        FitMap();
    }

    public bool HandleBackButtonPressed()
    {
        GoHome();
        // The press counts as handled even when GoHome does nothing, as during the way to the next
        // level.
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(KTREventsHubSagaMapScreenElements screen)
    {
        // The callback is looked up at the press, so it may be set or replaced after the buttons
        // are connected.
        screen.buttonPlay.Clicked.Add(() => playButtonClickedCallback.InvokeNullCheck());
        screen.buttonHome.Clicked.Add(GoHome);
        screen.settingsButton.Clicked.Add(EnterSettings);
        screen.goalsButton.Clicked.Add(static () => UIManager.instance.ShowGoalsUI());
        screen.rewardsButton.Clicked.Add(ShowRewardsScreen);
    }

    // Another view may cover the map for a while.
    protected override void OnEnabled() => SetMapVisible(isShowing);
    protected override void OnDisabled() => SetMapVisible(false);

    void SetMapVisible(bool isVisible)
    {
        // The screen can be switched on before Configure has set a map, or off after the map is
        // destroyed.
        if (map.Exists()) map.sagaMapCamera.Enabled = isVisible;
    }

    // The player watches the way to the next level to its end.
    void GoHome()
    {
        if (!map.isUnlockNextLevelTransitionInProgress) homeButtonClickedCallback.InvokeNullCheck();
    }

    void ShowRewardsScreen()
    {
        // The mark is taken off in all layouts, so it doesn't come back when the window changes.
        ForEachLayout(static screen => KTRBadge.Remove(screen.rewardsButton.Object));
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    void EnterSettings()
    {
        KTRAnalyticsManager.instance.LogEvent(
            AnalyticsServices.TreasureData, KTRAnalyticsKeys.SETTINGS_ENTER, KTRAnalyticsKeys.SETTINGS_ENTRY_POINT, settingsEntryPoint);
        UIManager.instance.ShowSettingsMenu();
    }

    void FitMap()
    {
        if (!map.Exists()) return;

        // Sizes are read right after this, and without a rebuild they could be those from before
        // the change.
        Layout.RebuildAll();
        var height = UIManager.instance.GetCanvasSize().Y;
        var (footer, header) = (currentlyDisplayedElement.footerBackgroundRect, currentlyDisplayedElement.headerBackgroundRect);
        // The map gets the bars as shares of the canvas height: a footer of 200 on a canvas of
        // 2000 gives 0.1. A layout without a header bar counts as 0.
        map.UpdateLayout(footer.Size.Y / height, (header?.Size.Y ?? 0) / height);
    }

    void ShowMapPicture()
    {
        // Frees the picture from last time before the field is overwritten.
        HideMapPicture();
        mapPicture = map.TakePicture();
        var sprite = new Sprite(mapPicture);
        // All layouts share one sprite, so the picture is there whichever of them is displayed.
        ForEachLayout(screen => (screen.mapPicture.Sprite, screen.mapPicture.Enabled) = (sprite, true));
    }

    void HideMapPicture()
    {
        ForEachLayout(static screen => screen.mapPicture.Enabled = false);
        // The images are off by now, so none shows a destroyed texture. The field isn't cleared,
        // and OrNull passes over a picture that is missing or already destroyed.
        mapPicture.OrNull()?.DestroyNow();
    }
}
