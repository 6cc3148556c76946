using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What stands around the board of any event.</summary>
public abstract class BoardElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton exitButton = null!, infoButton = null!, settingsButton = null!, badgeButton = null!, playButton = null!;
    public KTRImageFlasher playButtonGleam = null!;
    public Picture badge = null!;
    public Label headerText = null!, timerText = null!;

    /// <summary>Words over a finished board.</summary>
    public Group message = null!;
    public Label messageText = null!;
    public Particles messageBurst = null!;

    // For which columns are made. In narrower windows they shrink.
    const float ColumnWidth = 740;

    /// <summary>Gives a column beside the board this width.</summary>
    protected static void FitColumn(SceneObject? column, Edge side, float width)
    {
        if (!column.Exists()) return;

        var size = MathF.Min(1, width / ColumnWidth);
        column.Rect.Pivot = new(side == Edge.Left ? 0 : 1, 0.5f);
        column.Rect.LocalScale = new(new Vector2(size), 1);
        column.Rect.SetInset(side, 0, width / size);
    }
}
