namespace Gildrun.Events;

/// <summary>What stands around the garden.</summary>
public sealed class KTRRoyalGardenScreenHeaderElements : BoardElements
{
    /// <summary>The flowers that hide in the garden, a place for each kind.</summary>
    public KTRRoyalGardenBoardPieceProgressView[] boardPieceProgressViews = [];
    public Group boardPieceProgressViewsCanvasGroup = null!;

    /// <summary>One for each garden of the week.</summary>
    public KTRRoyalGardenFlowerComposition[] rewardFlowerPots = [];

    /// <summary>Words over a finished garden.</summary>
    public Group eventCompleteMessageCanvasGroup = null!;
    public Label eventCompleteMessageText = null!;
    public Particles eventCompleteParticleBurst = null!;

    /// <summary>Flies from a pot to the shelf's button.</summary>
    public SceneObject sparkleEffects = null!;

    /// <summary>Say something about what the player has touched.</summary>
    public KTRRoyalGardenContextualUITooltip tooltip = null!;

    /// <summary>Lies over all but the cell to which the hand points.</summary>
    public Picture ftueDimmer = null!;

    // For which the columns are made. In narrower windows they shrink.
    const float ColumnWidth = 740;

    // In wide windows there are columns on both sides, in high ones a band above and one below.
    public SceneObject? leftSectionContainer, rightSectionContainer, headerContainer, footerContainer;

    /// <summary>Takes the room that the garden leaves.</summary>
    public void Fit(KTRRoyalGardenScreenLayoutValues values)
    {
        FitColumn(leftSectionContainer, Edge.Left, values.sidePanelAreaWidth / 2);
        FitColumn(rightSectionContainer, Edge.Right, values.sidePanelAreaWidth / 2);
        headerContainer.OrNull()?.Rect.SetInset(Edge.Top, 0, values.totalHeaderSafeAreaHeight);
        footerContainer.OrNull()?.Rect.SetInset(Edge.Bottom, 0, values.footerAreaHeight);
    }

    static void FitColumn(SceneObject? column, Edge side, float width)
    {
        if (!column.Exists()) return;

        var size = MathF.Min(1, width / ColumnWidth);
        column.Rect.Pivot = new(side == Edge.Left ? 0 : 1, 0.5f);
        column.Rect.LocalScale = new(new Vector2(size), 1);
        column.Rect.SetInset(side, 0, width / size);
    }
}
