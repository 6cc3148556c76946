namespace Gildrun.Ui;

/// <summary>A row of a list view as data: what it says, what it reads and what it does.</summary>
public abstract class KTRListViewEntryModelBase
{
    /// <summary>By which the row can be found, and under which it is reported.</summary>
    public string ID { get; init; } = "";

    /// <summary>Asked each time the row is drawn.</summary>
    public Func<bool>? visible { get; set; }

    /// <summary>Adds the row to a list.</summary>
    /// <param name="changed">To be called when the player has changed what the row shows.</param>
    internal abstract KTRListViewEntry AddTo(SceneObject list, Action changed);
}
