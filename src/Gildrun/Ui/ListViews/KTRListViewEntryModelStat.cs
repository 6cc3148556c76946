using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row with a figure, which is asked for each time the row is drawn.</summary>
public sealed class KTRListViewEntryModelStat : KTRListViewEntryModelSettingBase
{
    public required Func<string> stat { get; init; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var row = list.AddRow(name, icon, description);
        var figure = row.AddNumber("");
        return Entry(row, () => figure.Text = stat());
    }
}
