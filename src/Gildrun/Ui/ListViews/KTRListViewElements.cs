namespace Gildrun.Ui;

/// <summary>What a list view fills.</summary>
public sealed class KTRListViewElements : PanelElements
{
    /// <summary>The rows stand in it.</summary>
    public SceneObject content = null!;

    /// <summary>Where there are several, each heading begins in the next one.</summary>
    public IReadOnlyList<SceneObject> columns = [];
    public KTRTMPButton resetButton = null!;

    internal readonly List<KTRListViewEntry> entryViews = [];

    int headings;

    internal SceneObject NextColumn() => columns[headings++ % columns.Count];
}
