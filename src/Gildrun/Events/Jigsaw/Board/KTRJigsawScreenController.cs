/*
 * Connects the buttons and layouts of the jigsaw board with the week's data and the view of the
 * pieces. Configure comes first and makes that view; ViewWasShown then begins the steps, and a
 * later return to the window or a cloud merge goes through ShowState. Handlers of the player's
 * input ask TakesInput before they act, which is false while steps run or another view is on top.
 * SelectPuzzle keeps board, toggles and message on the same picture, and ShowPuzzle measures the
 * layout again when the window changes. The view of the pieces isn't part of this screen's
 * objects, so it is destroyed separately after the dismissal.
 */
using System.Globalization;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>
/// The board of the jigsaw. What the player does counts at once; the screen then shows it, in steps of which one at a time runs. It takes
/// no input until these are over, except for pieces that fly to their places.
/// </summary>
public sealed partial class KTRJigsawScreenController : BoardUI<KTRJigsawScreenElements>
{
    // Above the lower edge of the board.
    const float MessageRise = 170;

    KTRJigsawEventInstance week = null!;
    /// <summary>
    /// Null or no longer running when there is nothing to wait for.
    /// </summary>
    FrameTask? steps;
    /// <summary>
    /// The pointer's state is kept so that ShowPuzzle can place it again in a new layout; the tap
    /// is reported once on closing, however many pieces were pressed.
    /// </summary>
    bool isPointerShown, puzzlePieceTapped;
    int puzzlePiecesAutoPlacedCounter;

    /// <summary>The board itself.</summary>
    public KTRJigsawEventProgressView jigsawProgressView { get; private set; } = null!;

    protected override IReadOnlyList<Template<KTRJigsawScreenElements>> layoutPrefabs => [JigsawBoardView.Landscape, JigsawBoardView.Portrait];

    static KTRJigsawEventsManager Manager => KTRJigsawEventsManager.instance;
    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;
    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>Whether the player may do something now.</summary>
    bool TakesInput => steps is not { IsRunning: true } && IsCovering && IsOnTop;

    bool IsOnTop => KTRUIManager.instance.GetTopDisplayedView() == this;

    /// <summary>
    /// Finished but not yet collected; without a current picture it is false.
    /// </summary>
    bool CanCollect => week.GetCurrentPuzzleData() is { rewardCollected: false } puzzle && puzzle.IsPuzzleCompleted();

    public void Configure(KTRJigsawEventInstance active)
    {
        week = active;
        // Made before the base is configured, which takes its camera.
        jigsawProgressView = KTRJigsawEventProgressView.Make(week);
        jigsawProgressView.piecePressed = OnPiecePressed;
        Configure(week, week.GetCurrentPuzzleAssets().eventIcon, jigsawProgressView.puzzleCamera);
        ForEachLayout(screen =>
        {
            screen.autoPlacementToggle.Object.Active = Manager.IsAutoPlacementOptionAvailable();
            screen.autoPlacementToggle.SetIsOn(Manager.IsAutoPlacementEnabled());
        });
        MarkShelf(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
        // The view starts with this same picture, so nothing is drawn here before ShowPuzzle has
        // measured the areas; only toggles and message are set.
        SelectPuzzle(week.currentPuzzleIndex);
        UpdatePlayButton();
        ShowPuzzle();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(static screen => screen.puzzleBox.Rest());
        // Without a view of the pieces there is nothing to fit.
        if (jigsawProgressView.Exists()) ShowPuzzle();
    }

    /// <summary>The player went on with this week on another device.</summary>
    public void OnPiecesSyncedMergedFromCloud()
    {
        StopAllTasks();
        ForEachLayout(static screen => screen.puzzleBox.Rest());
        // The landings are settled first; then the pieces are placed again from the merged week.
        jigsawProgressView.EndFlights();
        jigsawProgressView.PositionPuzzlePieces();
        if (IsCovering) ShowState();
    }

    public override void ViewWasShown()
    {
        base.ViewWasShown();
        Begin(Arrive());
    }

    public override void ViewWillBeDismissed()
    {
        // No step may go on to act on a board that is closing.
        StopAllTasks();
        ForEachLayout(static screen => screen.puzzleBox.Rest());
        base.ViewWillBeDismissed();
        Manager.HandleBoardClosed();
        if (puzzlePieceTapped) Manager.Report(KTRAnalyticsKeys.JIGSAW_CLICKED_PUZZLE_PIECE_BOX);
        Manager.Report(KTRAnalyticsKeys.JIGSAW_CLICKED_CLOSE_JIGSAW_BOARD,
            KTRAnalyticsKeys.JIGSAW_AUTO_PLACED_PIECES, puzzlePiecesAutoPlacedCounter.ToString(CultureInfo.InvariantCulture));
    }

    public override void ViewWasDismissed()
    {
        // Done only now, so the pieces stay in sight until the screen has gone.
        jigsawProgressView.Object.Destroy();
        base.ViewWasDismissed();
    }

    // Steps end when another view covers the window.
    protected override void OnEnabled()
    {
        if (jigsawProgressView.Exists() && IsCovering) ShowState();
    }

    void ShowState()
    {
        ShowProgress();
        SelectPuzzle(week.currentPuzzleIndex);
        // GoOn and not Arrive, so neither help nor the box's entrance is gone through again.
        Begin(GoOn());
    }

    protected override void Connect(KTRJigsawScreenElements screen)
    {
        base.Connect(screen);
        screen.puzzleBox.puzzleBoxButton.Clicked.Add(OnPuzzleBoxPressed);
        screen.puzzleToggleGroup.onSelectionChanged = OnPuzzleChanged;
        screen.autoPlacementToggle.Changed.Add(OnAutoPlacementToggleValueChanged);
    }

    protected override void OnExitButtonPressed()
    {
        // A finished picture is collected first, and the press does nothing else; only a later one
        // leaves the board. The play and badge buttons keep the same rule.
        if (!TakesInput || AttemptToCompleteCurrentPuzzle()) return;

        Sounds.sagaMapHomeButton.Play();
        Manager.DismissBoard(showEventsHub: true);
    }

    protected override void OnPlayButtonPressed()
    {
        // Matches the button, whose text asks the player to collect in that case.
        if (!TakesInput || AttemptToCompleteCurrentPuzzle()) return;

        Logic.SetLastKnownEntryPoint("JigsawBoardPlay");
        Manager.PlayNextDeal();
    }

    protected override void OnBadgeButtonPressed()
    {
        if (!TakesInput || AttemptToCompleteCurrentPuzzle()) return;

        MarkShelf(isNew: false);
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    protected override void OnInfoButtonPressed()
    {
        if (TakesInput) ShowHelp(Sounds.jigsawInfoPressed);
    }

    protected override void OnSettingsButtonPressed()
    {
        if (!TakesInput) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.SETTINGS_ENTER, KTRAnalyticsKeys.SETTINGS_ENTRY_POINT, "JigsawBoard");
        UIManager.instance.ShowSettingsMenu();
    }

    void OnPuzzleBoxPressed()
    {
        if (!TakesInput) return;

        // Without loose pieces there is nothing to shake, so the box explains the jigsaw instead.
        if (!week.GetPiecesInHoldingArea().Any())
        {
            ShowHelp(Sounds.jigsawInfoPressed);
            return;
        }
        SelectPuzzle(week.currentPuzzleIndex);
        Sounds.jigsawPieceShake.SelectRandom()?.Play();
        jigsawProgressView.WigglePuzzlePieces();
    }

    void OnPuzzleChanged(int puzzle)
    {
        // SelectPuzzle changes the board before the toggles, so a change that the toggles report
        // back ends here.
        if (puzzle == jigsawProgressView.displayingPuzzleIndex) return;

        if (TakesInput) Sounds.defaultButtonTapSound.Play();
        // While there is no choice, the one that is seen stays chosen.
        SelectPuzzle(TakesInput ? puzzle : jigsawProgressView.displayingPuzzleIndex);
    }

    void SelectPuzzle(int puzzle)
    {
        // Does nothing if the picture is already there, while toggles and message below are set in
        // each case.
        jigsawProgressView.DisplayPuzzleForIndex(puzzle);
        ForEachLayout(screen => screen.puzzleToggleGroup.SetToggleActive(puzzle));
        if (week.puzzleData[puzzle].IsPuzzleCompleted()) ShowMessage(KTRLocalization.Get(LocKey.KTR.PUZZLE_EVENTS_PUZZLE_COMPLETE), bursts: false);
        else HideMessage();
    }

    void ShowPuzzle()
    {
        // Fitting and rebuilding come before the areas are measured, or AreaOf would return those
        // of the former layout.
        ForEachLayout(static screen => screen.Fit());
        Layout.RebuildAll();
        var screen = currentlyDisplayedElement;
        jigsawProgressView.ShowPuzzleView(AreaOf(screen.puzzleAreaRect), AreaOf(screen.holdingAreaRect), screen.holdingAreaRows);
        // After ShowPuzzleView, since the pointer's place comes from the new slots.
        jigsawProgressView.ShowPointer(isPointerShown);
        ShowProgress();
        // For a puzzle area 600 high the offset is 170 - 300 = -130.
        ForEachLayout(shown => shown.message.Rect.AnchoredPosition = shown.puzzleAreaRect.AnchoredPosition + new Vector2(0, MessageRise - shown.puzzleAreaRect.Size.Y / 2));
    }

    /// <summary>From the middle of the window.</summary>
    static Rect AreaOf(UIRect element)
    {
        var root = KTRUIManager.instance.uiRoot;
        // Both corners go through world space into that of the root, so elements with different
        // parents share one system. Corners (-300, -100) and (100, 200) give a width of 400 and a
        // height of 300.
        Vector3 min = root.ToLocal(element.ToWorld(new(element.Area.Min, 0))), max = root.ToLocal(element.ToWorld(new(element.Area.Max, 0)));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    // Each thumbnail is drawn anew, so only those that are seen.
    void ShowProgress() => currentlyDisplayedElement.ShowProgress(week, jigsawProgressView.FlyingToBoard);

    void ShowPointer(bool isShown)
    {
        isPointerShown = isShown;
        jigsawProgressView.ShowPointer(isShown);
        UpdatePlayButton();
    }

    void UpdatePlayButton()
    {
        // Collecting goes before all else; a new deal is offered only while the week is unfinished
        // and no deal is open to continue.
        SetPlayButtonText(KTRLocalization.Get(
            CanCollect ? LocKey.KTR.PUZZLE_EVENTS_COLLECT : week.IsEventCompleted() || Manager.HasDealToContinue() ? LocKey.KTR.CONTINUE : LocKey.KTR.NEW_DEAL));
        // While the pointer asks for a piece, play stays disabled. The button gleams for a picture
        // to collect, or, in an unfinished week, when no game is in progress.
        UpdatePlayButton(isEnabled: steps is not { IsRunning: true } && !isPointerShown, gleams: CanCollect || !week.IsEventCompleted() && !Logic.IsGameInProgress());
    }

    static KTRJigsawFtueController ShowHelp(KTRAudioHook sound)
    {
        sound.Play();
        var help = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRJigsawFtueController>();
        KTRUIManager.instance.ShowView(help);
        // Returned so that Arrive can wait until it is closed.
        return help;
    }
}
