using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row with a figure, which is asked for each time the row is drawn.</summary>
public sealed class KTRListViewEntryModelStat : KTRListViewEntryModelSettingBase
{
    public required Func<string> stat { get; init; }

    /// <summary>Whether it stands large at the head of its section.</summary>
    public bool isHeadline { get; init; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        if (isHeadline)
        {
            var (tile, large) = ListView.AddHeadline(list, name);
            return new(this, tile, () => large.Text = Quieten(stat()));
        }
        var row = list.AddRow(name, icon, description);
        var figure = row.AddNumber("");
        return Entry(row, () => figure.Text = stat());
    }

    // What stands in brackets only explains the figure.
    static string Quieten(string figure)
    {
        var bracket = figure.IndexOf('(');
        return bracket < 0 ? figure : $"{figure[..bracket]}<size=48%>{figure[bracket..]}</size>";
    }
}
