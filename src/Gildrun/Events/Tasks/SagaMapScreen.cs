/*
 * Carries a level map and the bars over it through showing, covering and dismissal. Configure must
 * come first, since the later steps use the map and the callback it stores. While the screen comes
 * or goes, a still picture stands in for the live map: ViewWillBeShown and ViewWillBeDismissed put
 * it up, ViewWasShown and ViewWasDismissed take it away. isShowing is set in ViewWasShown and
 * cleared in ViewWillBeDismissed, and OnEnabled goes by it when it turns the camera on again.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Maps;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The bars over a level map, and the ways that lead from there. The map goes with the screen.</summary>
public abstract class SagaMapScreen<T> : KTRMultiLayoutUI<T>, KTRIPresentableUIView, KTRIFullScreenCover where T : SagaMapScreenElements, new()
{
    RenderTexture? mapPicture;
    Action? viewDismissCallback;
    string settingsEntryPoint = "";

    /// <summary>Whether the player sees the map, or something that lies over it.</summary>
    public bool isShowing { get; private set; }

    public bool IsCovering => isShowing;

    protected KTREventsHubSagaMapWorldSpaceController map { get; private set; } = null!;

    /// <param name="entryPoint">Reported when the player goes from here to the settings.</param>
    public void Configure(KTREventsHubSagaMapWorldSpaceController shownMap, string entryPoint, Action? dismissed = null)
    {
        (map, settingsEntryPoint, viewDismissCallback) = (shownMap, entryPoint, dismissed);
        // The camera stays off until ViewWasShown; before that the picture is all that is seen of
        // the map.
        map.sagaMapCamera.Enabled = false;
        FitMap();
    }

    public virtual void ViewWillBeShown()
    {
        ShowMapPicture();
        ForEachLayout(static screen => screen.progressionElement.ReloadViewData());
    }

    public virtual void ViewWasShown()
    {
        // Set ahead of CheckForUIVisibility, because IsCovering answers with this value.
        isShowing = true;
        UIManager.instance.CheckForUIVisibility();
        HideMapPicture();
        map.sagaMapCamera.Enabled = true;
        GameManager.instance.gameLogic.hintManager.ClearHintsAndGlows();
    }

    public virtual void ViewWillBeDismissed()
    {
        // Taken while the camera still runs, so the map seems to stay in place as the screen
        // leaves.
        ShowMapPicture();
        map.sagaMapCamera.Enabled = isShowing = false;
    }

    public void ViewWasDismissed()
    {
        HideMapPicture();
        // Called before the map and the screen are destroyed, so the callback can still reach
        // both.
        viewDismissCallback.InvokeNullCheck();
        map.Object.Destroy();
        Object.Destroy();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        FitMap();
    }

    public bool HandleBackButtonPressed()
    {
        GoHomeIfAllowed();
        // True even when CanLeave has kept the player here and nothing happened.
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected abstract void GoHome();

    /// <summary>The player watches the way to the next level to its end.</summary>
    protected virtual bool CanLeave => !map.isUnlockNextLevelTransitionInProgress;

    protected override void Connect(T screen)
    {
        screen.buttonHome.Clicked.Add(GoHomeIfAllowed);
        screen.settingsButton.Clicked.Add(EnterSettings);
        screen.goalsButton.Clicked.Add(static () => UIManager.instance.ShowGoalsUI());
    }

    // Another view may cover the map for a while.
    protected override void OnEnabled() => SetMapVisible(isShowing);
    protected override void OnDisabled() => SetMapVisible(false);

    void SetMapVisible(bool isVisible)
    {
        // The map is null before Configure and gone after ViewWasDismissed, and enabling or
        // disabling can fall in either time.
        if (map.Exists()) map.sagaMapCamera.Enabled = isVisible;
    }

    void GoHomeIfAllowed()
    {
        if (CanLeave) GoHome();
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

        // The bars must have their final sizes before they are measured below.
        Layout.RebuildAll();
        var height = UIManager.instance.GetCanvasSize().Y;
        var (footer, header) = (currentlyDisplayedElement.footerBackgroundRect, currentlyDisplayedElement.headerBackgroundRect);
        // Both bars are passed as shares of the canvas height: a footer of 232 on a canvas 2320
        // high gives 0.1. A layout without a header rect gives 0.
        map.UpdateLayout(footer.Size.Y / height, (header?.Size.Y ?? 0) / height);
    }

    void ShowMapPicture()
    {
        // Drops the picture before, so that one texture at most is held. The new sprite goes to
        // all layouts, and a change of layout still finds it.
        HideMapPicture();
        mapPicture = map.TakePicture();
        var sprite = new Sprite(mapPicture);
        ForEachLayout(screen => (screen.mapPicture.Sprite, screen.mapPicture.Enabled) = (sprite, true));
    }

    void HideMapPicture()
    {
        ForEachLayout(static screen => screen.mapPicture.Enabled = false);
        mapPicture.OrNull()?.DestroyNow();
    }
}
