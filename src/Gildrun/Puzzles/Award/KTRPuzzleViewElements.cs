/*
 * Holds the parts of the screen on which a piece finds its place, and sizes them to the window.
 * The controller hides the buttons at first and fades them in once the board has completed. Fit
 * lays out board and buttons together from the picture's ratio, so it has to run again when the
 * window changes.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Puzzles;

public sealed class KTRPuzzleViewElements : KTRMultiLayoutElementBase
{
    const float MostOfHeight = 0.85f, MostOfWidth = 0.8f;
    const float LeastButton = 430, MostButton = 600;
    const float FadeTime = 0.25f;

    public KTRPuzzleProgressView board = null!;

    /// <summary>For a finished picture.</summary>
    public Group buttonsContainer = null!;
    public KTRDynamicGridGroupLayout buttonsGrid = null!;
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton previewButton = null!;

    public bool AreButtonsShown => buttonsContainer.Interactable;

    public void SetButtonsVisiblity(bool visible, bool animate = true)
    {
        // Input changes at once and only the look fades, so AreButtonsShown is already false when
        // a second click comes during the fade.
        buttonsContainer.Interactable = buttonsContainer.TakesHits = visible;
        buttonsContainer.FadeTo(visible ? 1 : 0, animate ? FadeTime : 0);
    }

    /// <summary>Puts the picture in the middle, and the buttons beside it; where there is no room, below.</summary>
    /// <param name="ratio">Of the picture's width to its height.</param>
    public void Fit(float ratio)
    {
        var window = Rect.Size;
        var height = MathF.Min(window.Y * MostOfHeight, window.X * MostOfWidth / ratio);
        var beside = (window.X - height * ratio) / 2;
        var isBeside = beside >= LeastButton + 2 * Style.Near;
        const float below = Style.ButtonHeight + 2 * Style.Near;
        // The picture stays in the middle, so the strip for the buttons below it costs as much
        // height again above it.
        if (!isBeside) height = MathF.Min(height, window.Y - 2 * below);
        board.Fit(new(height * ratio, height));

        (buttonsGrid.columnConstraint, buttonsGrid.rowConstraint) = isBeside ? (1, 0) : (0, 1);
        var width = isBeside ? MathF.Min(beside - 2 * Style.Near, MostButton) : MathF.Min(height * ratio, 2 * MostButton + Style.ButtonGap);
        buttonsGrid.Rect.SizeOffset = new(width, isBeside ? 2 * Style.ButtonHeight + Style.ButtonGap : Style.ButtonHeight);
        // Halfway between the picture's edge and the window's: with a window 2000 wide and a
        // picture 1000 wide, beside is 500 and x is 750.
        buttonsGrid.Rect.AnchoredPosition = isBeside ? new((window.X - beside) / 2, 0) : new(0, -(window.Y + height) / 4);
    }
}
