using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row as it stands in a list view.</summary>
public sealed class KTRListViewEntry(KTRListViewEntryModelBase dataModel, SceneObject row, Action show)
{
    public KTRListViewEntryModelBase dataModel { get; } = dataModel;

    /// <summary>Where the rows below a heading stand.</summary>
    internal KTRListViewCollapsibleContainer? Section { get; init; }

    /// <summary>Shows what the model says now. The rows of a hidden heading are hidden, too.</summary>
    public void Refresh()
    {
        row.Active = dataModel.visible?.Invoke() ?? true;
        if (Section.OrNull() is { } section) section.Object.Active = row.Active;
        show();
    }

    /// <summary>Folds away what stands below a heading, or back.</summary>
    public void SetCollapsed(bool isCollapsed) => Section.OrNull()?.SetCollapsed(isCollapsed);

    /// <summary>Calls for attention, so the row is not left folded away. 0 stands for a mere dot.</summary>
    public void AddBadgeToButton(int badgeCount)
    {
        row.GetInParents<KTRListViewCollapsibleContainer>().OrNull()?.SetCollapsed(false);
        // Beside the name: the list would cut it off at the corner of the row.
        var name = row.Get<Row>()!.Text;
        var badge = KTRBadge.Attach(name.Object);
        badge.SetContent(badgeCount == 0 ? "•" : badgeCount.ToString());
        badge.SetPositionWithPreferredValues(name, KTRBadge.Location.MiddleRight, PivotPreset.MiddleLeft, new(Style.Near, 0));
    }

    public void RemoveBadgeFromButton() => KTRBadge.Remove(row);
}
