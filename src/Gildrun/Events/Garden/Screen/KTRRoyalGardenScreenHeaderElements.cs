namespace Gildrun.Events;

/// <summary>What stands around the garden.</summary>
public sealed class KTRRoyalGardenScreenHeaderElements : BoardElements
{
    /// <summary>The flowers that hide in the garden, a place for each kind.</summary>
    public KTRRoyalGardenBoardPieceProgressView[] boardPieceProgressViews = [];
    public Group boardPieceProgressViewsCanvasGroup = null!;

    /// <summary>One for each garden of the week.</summary>
    public KTRRoyalGardenFlowerComposition[] rewardFlowerPots = [];

    /// <summary>Flies from a pot to the shelf's button.</summary>
    public SceneObject sparkleEffects = null!;

    /// <summary>Say something about what the player has touched.</summary>
    public KTRRoyalGardenContextualUITooltip tooltip = null!;

    /// <summary>Lies over all but the cell to which the hand points.</summary>
    public Picture ftueDimmer = null!;

    // In wide windows there are columns on both sides, in high ones a band above.
    public SceneObject? leftSectionContainer, rightSectionContainer, headerContainer;

    /// <summary>Takes the room that the garden leaves.</summary>
    public void Fit(KTRRoyalGardenScreenLayoutValues values)
    {
        FitColumn(leftSectionContainer, Edge.Left, values.sidePanelAreaWidth / 2);
        FitColumn(rightSectionContainer, Edge.Right, values.sidePanelAreaWidth / 2);
        headerContainer.OrNull()?.Rect.SetInset(Edge.Top, 0, values.totalHeaderSafeAreaHeight);
    }
}
