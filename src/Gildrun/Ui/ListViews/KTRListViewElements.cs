namespace Gildrun.Ui;

/// <summary>What a list view fills.</summary>
public sealed class KTRListViewElements : PanelElements
{
    /// <summary>The rows stand in it.</summary>
    public SceneObject content = null!;
    public KTRTMPButton resetButton = null!;

    internal readonly List<KTRListViewEntry> entryViews = [];
}
