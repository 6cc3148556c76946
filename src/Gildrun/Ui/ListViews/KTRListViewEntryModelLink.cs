using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row that leads somewhere, or only says something. Its description stands at the right end: the present choice.</summary>
public sealed class KTRListViewEntryModelLink : KTRListViewEntryModelSettingBase
{
    public Action? onSelected { get; set; }
    public Action? onLongPressed { get; init; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var link = AddLink(list);
        link.Clicked.Add(() => onSelected?.Invoke());
        var arrow = link.Object.Get<Row>()!.Arrow!;
        return Entry(link.Object, () => arrow.Object.Active = link.Enabled = onSelected is not null);
    }

    KTRTMPButton AddLink(SceneObject list)
    {
        // Elsewhere a slow click must count, too.
        if (onLongPressed is null) return list.AddLinkRow(name, icon, description);

        var link = list.AddLinkRow<KTRLongPressTMPButton>(name, icon, description);
        link.onLongPress.Add(onLongPressed);
        return link;
    }
}
