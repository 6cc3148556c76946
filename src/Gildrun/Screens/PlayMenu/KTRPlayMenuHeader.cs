using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Tabs above the choices of the play menu, for games that have more than one kind. This one has none.</summary>
public sealed record KTRPlayMenuHeader(IReadOnlyList<KTRPlayMenuHeader.Tab> Tabs, Action<string> Chosen)
{
    /// <param name="buttonName">By which the game knows it.</param>
    public sealed record Tab(string buttonName, Wording mainText, bool initiallySelected = false, bool isShowingBadge = false);

    /// <summary>What the next play menu will have.</summary>
    public static KTRPlayMenuHeader? Current { get; set; }

    public void AttachTo(SceneObject choices)
    {
        var group = choices.AddSelector([.. Tabs.Select(static tab => tab.mainText)], Math.Max(0, Tabs.ToList().FindIndex(static tab => tab.initiallySelected)));
        group.Object.MoveFirst();
        group.Object.GetOrAdd<LayoutElement>().FlexibleWidth = 1;
        group.onSelectionChanged = index => Chosen(Tabs[index].buttonName);
        foreach (var (i, tab) in Tabs.Index())
            if (tab.isShowingBadge) KTRBadge.Attach(group.GetToggleAtIndex(i)!.Object);
    }
}
