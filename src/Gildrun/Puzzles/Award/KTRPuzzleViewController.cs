using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Puzzles;

/// <summary>Lies over the table while a piece finds its place. A finished picture stays until the player goes on, or takes it as the background.</summary>
public sealed class KTRPuzzleViewController : KTRMultiLayoutUI<KTRPuzzleViewElements>, KTRIDimmableView
{
    KTRPuzzleProgress progress = null!;
    Action? onComplete;

    public KTRBackgroundDimmer? dimmer { get; private set; }
    public bool onlyDimTablet => false;
    public bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRPuzzleViewElements>> layoutPrefabs => [PuzzleView.Any];

    /// <param name="onDone">Called once, whatever ends the screen, unless it is cancelled.</param>
    public void Configure(KTRPuzzleUpdateResult result, Action? onDone)
    {
        (progress, onComplete) = (result.puzzleProgress!, onDone);
        Fit();
        ForEachLayout(screen => screen.board.StartPieceAwardAnimationSequence(result));
    }

    public void AdvanceAnimation() => ForEachLayout(static screen => screen.board.AdvanceAnimation());

    /// <summary>Another deal has begun.</summary>
    public void Cancel()
    {
        onComplete = null;
        KTRUIManager.instance.DismissViewImmediately(this);
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Fit();
    }

    public void ViewDismissedByClickingDimmer() { }

    public void ViewWasDismissed()
    {
        Object.Destroy();
        Complete();
    }

    public bool HandleBackButtonPressed() => true;
    public KTRPresentationParams? GetPresentationParams() => Presentations.Cover;
    public Transform? GetPresentationTarget() => null;

    // First, so that all else lies over it.
    protected override void OnCreated() => dimmer = Object.AddNight();

    protected override void Connect(KTRPuzzleViewElements screen)
    {
        screen.SetButtonsVisiblity(false, animate: false);
        screen.board.Completed = () => screen.SetButtonsVisiblity(true);
        screen.board.Ended = Leave;
        screen.cancelButton.Clicked.Add(() => SlideOut(screen, Leave));
        screen.previewButton.Clicked.Add(() => SlideOut(screen, () => ShowCustomizePreview(screen)));
    }

    void Fit() => ForEachLayout(screen => screen.Fit((float)progress.puzzleShape.numPuzzlePieceCols / progress.puzzleShape.numPuzzlePieceRows));

    void Leave()
    {
        KTRUIManager.instance.DismissView(this);
        // What comes next comes meanwhile: else the table would light up in between.
        Complete();
    }

    void Complete()
    {
        var done = onComplete;
        onComplete = null;
        done?.Invoke();
    }

    static void SlideOut(KTRPuzzleViewElements screen, Action then)
    {
        // The second half of a double click.
        if (!screen.AreButtonsShown) return;

        KTRCoreAudioHooks.instance.puzzleCompleteDone.Play();
        screen.SetButtonsVisiblity(false);
        screen.board.StartPuzzleSlideOutAnimations(reverseAnimation: false, then);
    }

    void ShowCustomizePreview(KTRPuzzleViewElements screen) =>
        UIManager.instance.PreviewPuzzle(PuzzlePicture.BackgroundOf(progress.puzzleDescriptor), Leave, () =>
        {
            screen.board.StartPuzzleSlideOutAnimations(reverseAnimation: true);
            screen.SetButtonsVisiblity(true);
        });
}
