/*
 * Builds and steers what surrounds the table, and passes button presses on to the game logic.
 * CreateHud makes the parts once under one scene object; until then their properties are null,
 * whatever their types say. IsHUDSetToShow keeps the last wish, and the draw button and
 * LeaveHidden go by it, since the bars take time to leave and may be called back meanwhile. FitHud
 * hands a new layout to each part, and ToCanvas turns table places into canvas places for the draw
 * button and the messages.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Services;

namespace Gildrun.Screens;

// What stands around the table for as long as the game runs, behind all views.
public sealed partial class UIManager
{
    SceneObject? hud;

    public DrawButtonController drawButton { get; private set; } = null!;
    public KTRToolbarController toolBar { get; private set; } = null!;
    public KTRHeaderController inGameHeader { get; private set; } = null!;
    public KTRHintsBannerController hintBanner { get; private set; } = null!;
    public TableMessage message { get; private set; } = null!;

    /// <summary>What can be bought during an expedition, and what it brings.</summary>
    public ExpeditionTable expeditionTable { get; private set; } = null!;

    /// <summary>What was asked for last, also while it still moves.</summary>
    public bool IsHUDSetToShow { get; private set; } = true;

    /// <summary>Shows or hides all that stands around the table.</summary>
    public void ShowHUD(bool shouldShow)
    {
        // Set before anything else, because SetDrawButtonActive and LeaveHidden, both used below,
        // read it.
        IsHUDSetToShow = shouldShow;
        // Registers the bars again before they come in, as LeaveHidden may have removed them.
        // Hiding does the reverse only through the callback, so that the bars stay registered
        // while they move out.
        if (shouldShow) FollowViews();
        toolBar.SetToolbarShowing(shouldShow, LeaveHidden);
        inGameHeader.SetHeaderVisibility(shouldShow, animated: true, LeaveHidden);
        // A shown HUD alone is not enough: without a game in progress the button stays off.
        SetDrawButtonActive(shouldShow && Logic.IsGameInProgress());
        Logic.playfield.FadePileMarks(shouldShow && !Logic.HasNoPiles);
        Logic.hintManager.SetCardHighlightVisibility(shouldShow);
        hintBanner.Object.Active = shouldShow;
        // From here on come parts that may not exist; a missing one is skipped.
        dealNumberLabelController.OrNull()?.SetToggleVisibility(shouldShow);
        timedEventToolbar.OrNull()?.TogglePlayfieldToolbar(shouldShow);
        multiplayerBar.OrNull()?.ToggleMultiplayerBar(shouldShow);
        eventsPlayfieldButton.OrNull()?.FollowToolbar();
    }

    /// <summary>
    /// A request made while the HUD is hidden turns the button off and is not remembered:
    /// ShowHUD(true) decides anew by whether a game is in progress.
    /// </summary>
    public void SetDrawButtonActive(bool isActive) => drawButton.SetDrawButtonActive(isActive && IsHUDSetToShow);

    /// <summary>Shows the way to the next deal, unless something else is in front.</summary>
    public void StartPlayButtonGlow()
    {
        if (!WillAnyViewBeShowing()) toolBar.StartPlayButtonGlow();
    }

    public void StopPlayButtonGlow() => toolBar.StopPlayButtonGlow();

    public void ShowRowClearedMessage(string text, string bonusText, Vector2 onTable) => message.Show(text, bonusText, ToCanvas(onTable));

    public override void HandleHandednessChanged(KTRHandedness handedness)
    {
        toolBar.HandleHandednessChanged(handedness);
        base.HandleHandednessChanged(handedness);
    }

    /// <summary>
    /// Needs both CreateHud and PrecacheProgressionUI to have run, since the bars, the draw button
    /// and the progression bar are used without a check.
    /// </summary>
    protected override void FitHud()
    {
        drawButton.HandleScreenSizeChanged(currentLayout);
        toolBar.HandleScreenSizeChanged(currentLayout);
        // Follows the toolbar's own change of layout, because it compares the toolbar's height
        // before and after making room for a banner. Earlier, it would measure the old layout.
        UpdatePlayfieldBannerAdSpace();
        inGameHeader.HandleScreenSizeChanged(currentLayout);
        hintBanner.HandleScreenSizeChanged(currentLayout);
        dealNumberLabelController.OrNull()?.HandleScreenSizeChanged(currentLayout);
        progressionBarController.HandleScreenSizeChanged(currentLayout);
        timedEventToolbar.OrNull()?.HandleScreenSizeChanged(currentLayout);
        multiplayerBar.OrNull()?.HandleScreenSizeChanged(currentLayout);
        eventsPlayfieldButton.OrNull()?.HandleScreenSizeChanged(currentLayout);
        if (replayControls.Exists()) replayControls.HandleScreenSizeChanged(currentLayout);
    }

    // Once, also when the first update fails and begins anew.
    void CreateHud()
    {
        if (hud.Exists()) return;

        hud = SceneObject.ForInterface("HUD", uiRoot.Object);
        hud.Rect.Fill();
        // As the first child of the root it lies behind the views.
        hud.MoveFirst();
        drawButton = InstantiateMultiLayoutUI<DrawButtonController>(hud);
        toolBar = InstantiateMultiLayoutUI<KTRToolbarController>(hud);
        inGameHeader = InstantiateMultiLayoutUI<KTRHeaderController>(hud);
        hintBanner = InstantiateMultiLayoutUI<KTRHintsBannerController>(hud);
        expeditionTable = ExpeditionTableView.AddTo(hud);
        message = TableMessage.AddTo(hud);
        FollowViews();
        ConnectButtons();
        // Later changes arrive through HandleHandednessChanged; a new toolbar has to be told the
        // present setting once.
        toolBar.HandleHandednessChanged(KTRUserSettings.Current.handedness.value);
    }

    /// <summary>
    /// Runs only from CreateHud, whose check keeps PlaceDrawButton from being subscribed twice.
    /// </summary>
    void ConnectButtons()
    {
        drawButton.SetDrawButtonCallback(Logic.OnMoveStockButtonPressed);
        // The draw button depends on where the piles lie, so it is placed again whenever the
        // playfield has been laid out.
        Logic.playfield.onLaidOut.Subscribe(PlaceDrawButton);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Play, OnPlayButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Settings, OnSettingsButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Help, OnHelpButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Hint, OnHintButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Undo, OnUndoButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.WildCard, OnWildCardButtonPressed);
        toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Goals, OnGoalsButtonPressed);
    }

    /// <summary>Opens what belongs to the deal: the calendar of the days, or the boards on which others have left their games.</summary>
    public void OnDealTypeButtonPressed()
    {
        if (!IsToolbarButtonsActive()) return;

        // With no deal at all the pattern fails too, so null leads to the boards like any deal
        // that isn't daily.
        if (Logic.currDeal is { type: KTRDealBase.Type.Daily }) ShowDailyChallengesUI();
        else OnHeaderLeaderboardButtonPressed();
    }

    void OnHintButtonPressed()
    {
        if (!IsToolbarButtonsActive()) return;

        // True means that the message took the place of the hints, so neither hints nor their
        // sound follow. The press is logged either way.
        if (!Logic.AttemptToShowOutOfMovesMessage())
        {
            Logic.PerformHints();
            KTRCoreAudioHooks.instance.hintButtonSound.Play();
        }
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.TOOLBAR_HINT);
    }

    void OnUndoButtonPressed()
    {
        if (IsToolbarButtonsActive()) Logic.PerformUndo();
    }

    void OnWildCardButtonPressed()
    {
        if (IsToolbarButtonsActive()) Logic.OnWildCardButtonPressed();
    }

    /// <summary>
    /// Converts both the place and the width to canvas units: with a scale factor of 2, piles 600
    /// wide give 300. The width travels in a vector only to go through ToCanvas, and its Y is
    /// dropped.
    /// </summary>
    void PlaceDrawButton()
    {
        var table = Logic.playfield.positioner;
        drawButton.Place(ToCanvas(table.drawButtonPosition), ToCanvas(new(table.pilesWidth, 0)).X);
    }

    // Views that cover the screen switch these off, and on again.
    void FollowViews()
    {
        AddPersistentView(toolBar);
        AddPersistentView(inGameHeader);
        CheckForUIVisibility();
    }

    // It may have been asked for again while it left.
    void LeaveHidden()
    {
        // Both bars get this method as their callback, even when they are to be shown; then it
        // must change nothing.
        if (IsHUDSetToShow) return;

        // Removed before they are switched off, as a registered bar could be switched on again
        // when a covering view closes.
        RemovePersistentView(toolBar);
        RemovePersistentView(inGameHeader);
        toolBar.Object.Active = inGameHeader.Object.Active = false;
    }

    /// <summary>A place on the table, from the middle of the canvas.</summary>
    public Vector2 ToCanvas(Vector2 onTable) => onTable / GetCanvasScaleFactor();
}
