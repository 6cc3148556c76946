/*
 * Holds a level map's screen together with the map behind it, from Configure until both are
 * destroyed. Configure must come before the screen is shown, since the showing methods use the
 * backdrop made there. While the screen comes and goes the backdrop shows a picture, and the live
 * world only in between. The home and back buttons both pass through GoHomeIfAllowed, which holds
 * the player until the map's transition allows leaving.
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
    WorldBackdrop backdrop = null!;
    Action? viewDismissCallback;
    string settingsEntryPoint = "";

    /// <summary>
    /// True only while the live world is shown, so not during the screen's coming and going.
    /// </summary>
    public bool IsCovering => backdrop.IsWorldShown;

    protected KTREventsHubSagaMapWorldSpaceController map { get; private set; } = null!;

    /// <param name="entryPoint">Reported when the player goes from here to the settings.</param>
    public void Configure(KTREventsHubSagaMapWorldSpaceController shownMap, string entryPoint, Action? dismissed = null)
    {
        (map, settingsEntryPoint, viewDismissCallback) = (shownMap, entryPoint, dismissed);
        // Needs the map's camera, so the map is assigned first; FitMap also does nothing without
        // it.
        backdrop = WorldBackdrop.AddTo(Object, map.sagaMapCamera);
        FitMap();
    }

    public virtual void ViewWillBeShown()
    {
        backdrop.ShowPicture();
        ForEachLayout(static screen => screen.progressionElement.ReloadViewData());
    }

    public virtual void ViewWasShown()
    {
        backdrop.ShowWorld();
        UIManager.instance.CheckForUIVisibility();
        GameManager.instance.gameLogic.hintManager.ClearHintsAndGlows();
    }

    public virtual void ViewWillBeDismissed() => backdrop.ShowPicture();

    /// <summary>
    /// The callback runs before the map and the screen are destroyed, so it can still reach them.
    /// </summary>
    public void ViewWasDismissed()
    {
        viewDismissCallback.InvokeNullCheck();
        map.Object.Destroy();
        Object.Destroy();
    }

    /// <summary>
    /// The base call goes first, because FitMap measures the bars of the layout that is displayed.
    /// </summary>
    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        FitMap();
    }

    public bool HandleBackButtonPressed()
    {
        GoHomeIfAllowed();
        // The press counts as handled even when the player has to stay.
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    /// <summary>
    /// Called once CanLeave has agreed, so an override need not ask again.
    /// </summary>
    protected abstract void GoHome();

    /// <summary>The player sees first what the last level has brought.</summary>
    protected virtual bool CanLeave => map.isLeadingOn || !map.isUnlockNextLevelTransitionInProgress;

    protected override void Connect(T screen)
    {
        screen.buttonHome.Clicked.Add(GoHomeIfAllowed);
        screen.settingsButton.Clicked.Add(EnterSettings);
        screen.goalsButton.Clicked.Add(static () => UIManager.instance.ShowGoalsUI());
    }

    void GoHomeIfAllowed()
    {
        if (CanLeave) GoHome();
        // What keeps the player there comes at once.
        else map.FinishTransition();
    }

    void EnterSettings()
    {
        KTRAnalyticsManager.instance.LogEvent(
            AnalyticsServices.TreasureData, KTRAnalyticsKeys.SETTINGS_ENTER, KTRAnalyticsKeys.SETTINGS_ENTRY_POINT, settingsEntryPoint);
        UIManager.instance.ShowSettingsMenu();
    }

    void FitMap()
    {
        // A change of size can come while there is no map, before Configure for instance.
        if (!map.Exists()) return;

        // Brings the bars to their present sizes before they are measured.
        Layout.RebuildAll();
        var height = UIManager.instance.GetCanvasSize().Y;
        var (footer, header) = (currentlyDisplayedElement.footerBackgroundRect, currentlyDisplayedElement.headerBackgroundRect);
        // The map is told which share of the canvas height each bar covers: on a canvas 2000 high,
        // a footer of 300 and a header of 190 give 0.15 and 0.095.
        map.UpdateLayout(footer.Size.Y / height, (header?.Size.Y ?? 0) / height);
    }
}
