using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row with a name, perhaps an icon, and a line that says more.</summary>
public abstract class KTRListViewEntryModelSettingBase : KTRListViewEntryModelBase
{
    public Wording name { get; set; }
    public Wording description { get; set; }
    public Sprite? icon { get; init; }

    /// <summary>Asked each time the row is drawn: as long as it says something, that takes the place of the description.</summary>
    public Func<Wording>? note { get; init; }

    /// <summary>The row as it stands in a list, with what shows its value.</summary>
    private protected KTRListViewEntry Entry(SceneObject row, Action show)
    {
        var words = row.Get<Row>()!;
        return new(this, row, () =>
        {
            words.Say(name, note?.Invoke() is { Text.Length: > 0 } said ? said : description);
            show();
        });
    }
}
