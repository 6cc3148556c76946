using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Names the rows that follow, and folds them away when it is clicked.</summary>
public sealed class KTRListViewEntryModelHeader : KTRListViewEntryModelBase
{
    public Wording header { get; init; }
    public bool isCollapsed { get; set; }
    public bool isCollapsible { get; init; } = true;

    /// <summary>Hears whether the rows are folded away now.</summary>
    public Action<bool>? collapsibleStatusChanged { get; init; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var heading = list.AddSection(header).Object.Parent!;
        var section = list.AddElement("Section rows", static made => made.Add<KTRListViewCollapsibleContainer>()).Get<KTRListViewCollapsibleContainer>()!;
        if (isCollapsible) section.FoldBy(heading, this);
        return new(this, heading, static () => { }) { Section = section };
    }
}
