using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row that leads somewhere. Its description stands at the right end: the present choice.</summary>
public sealed class KTRListViewEntryModelLink : KTRListViewEntryModelSettingBase
{
    public Action? onSelected { get; set; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        if (onSelected is null)
        {
            var row = list.AddRow(name, icon);
            row.AddValue(description);
            return new(this, row, static () => { });
        }
        var link = list.AddLinkRow(name, icon, description);
        link.Clicked.Add(() => onSelected());
        return new(this, link.Object, static () => { });
    }
}
