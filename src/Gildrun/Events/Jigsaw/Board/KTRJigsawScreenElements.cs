using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What stands around the board of the jigsaw.</summary>
public sealed class KTRJigsawScreenElements : BoardElements
{
    // Around the board, and beside it at least.
    const float Margin = 84, LeastColumn = 460, MostColumn = 880;

    /// <summary>Square; the pictures lie there.</summary>
    public UIRect puzzleAreaRect = null!;

    /// <summary>For loose pieces, which lie in rows.</summary>
    public UIRect holdingAreaRect = null!;
    public int holdingAreaRows;

    public PuzzleBox puzzleBox = null!;

    /// <summary>The pictures of the week.</summary>
    public KTRToggleGroup puzzleToggleGroup = null!;

    /// <summary>Lets pieces find their places by themselves.</summary>
    public KTRToggle autoPlacementToggle = null!;

    // In wide windows there are columns on both sides, in high ones a band above and one below.
    public SceneObject? leftColumn, rightColumn, upperBand, lowerBand;
    public float upperHeight, lowerHeight;

    /// <summary>Gives the board all the room that the rest leaves.</summary>
    public void Fit()
    {
        var room = Rect.Size;
        var side = leftColumn.Exists()
            ? MathF.Min(room.Y - PlayBar.WideWindowReach - 2 * Margin, room.X - 2 * LeastColumn)
            : MathF.Min(room.X - Margin, room.Y - upperHeight - lowerHeight);
        puzzleAreaRect.SizeOffset = new(side);
        if (leftColumn.Exists())
        {
            puzzleAreaRect.AnchoredPosition = new(0, PlayBar.WideWindowReach / 2);
            var column = MathF.Min(MostColumn, (room.X - side) / 2);
            FitColumn(leftColumn, Edge.Left, column);
            FitColumn(rightColumn, Edge.Right, column);
            return;
        }
        puzzleAreaRect.AnchoredPosition = new(0, (lowerHeight - upperHeight) / 2);
        upperBand!.Rect.SetInset(Edge.Top, 0, upperHeight);
        lowerBand!.Rect.SetInset(Edge.Bottom, PlayBar.HighWindowReach, lowerHeight - PlayBar.HighWindowReach);
    }

    /// <summary>Shows how far each picture is.</summary>
    /// <param name="flying">Pieces that are still on their way to their places.</param>
    public void ShowProgress(KTRJigsawEventInstance week, int flying)
    {
        for (var i = 0; i < puzzleToggleGroup.GetActiveToggleSize(); i++)
        {
            var toggle = (KTRJigsawThumbnailToggle)puzzleToggleGroup.GetToggleAtIndex(i)!;
            if (i > week.currentPuzzleIndex) toggle.Object.Active = false;
            else toggle.SetProgress(week.GetPuzzleAssetsForIndex(i), week.puzzleData[i].GetPuzzleProgress(i == week.currentPuzzleIndex ? flying : 0));
        }
    }
}
