/*
 * Adds a row of tabs on top of the play menu's choices, with an arrow under the selected one. The
 * play menu reads Current while it connects and calls AttachTo if there is a header, so Current
 * must be set before the menu is built.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Tabs above the choices of the play menu, for games that have more than one kind. This one has none.</summary>
public sealed record KTRPlayMenuHeader(IReadOnlyList<KTRPlayMenuHeader.Tab> Tabs, Action<string> Chosen)
{
    /// <param name="buttonName">By which the game knows it.</param>
    public sealed record Tab(string buttonName, Wording mainText, Wording subText = default, bool initiallySelected = false, bool isShowingBadge = false)
    {
        public string Text => subText.IsEmpty ? mainText.Text : $"{mainText.Text}\n<size={Style.CaptionText.Size}>{subText.Text}</size>";
    }

    const float Height = 132;
    const float ArrowSize = 48;

    static readonly TextStyle tabText = Style.RowText with { Align = TextAlign.Center, Wraps = false };

    /// <summary>What the next play menu will have.</summary>
    public static KTRPlayMenuHeader? Current { get; set; }

    public void AttachTo(SceneObject choices)
    {
        // FindIndex gives -1 when no tab is marked as selected; the first tab is taken then.
        var chosen = Math.Max(0, Tabs.ToList().FindIndex(static tab => tab.initiallySelected));
        var group = choices.AddSelector([.. Tabs.Select(static tab => (Wording)tab.Text)], chosen);
        group.Object.MoveFirst();
        group.Object.TakeSize(0, Height).FlexibleWidth = 1;
        var arrow = group.Object.AddIcon(Icons.Forward, ArrowSize, Style.Moss);
        arrow.Rect.LocalAngles = new(0, 0, -90);
        PointAt(chosen);
        // Chosen hears only of later changes. The opening tab gets its arrow from the direct call
        // above.
        group.onSelectionChanged = index =>
        {
            PointAt(index);
            Chosen(Tabs[index].buttonName);
        };
        foreach (var (i, tab) in Tabs.Index())
        {
            var toggle = group.GetToggleAtIndex(i)!;
            (toggle.label!.Style, toggle.label.Get<TextHeight>()!.Most) = (tabText, null);
            if (tab.isShowingBadge) KTRBadge.Attach(toggle.Object);
        }

        // Anchors the arrow at the middle of a tab, as a share of the row's width: of three tabs,
        // the second gives 1.5 / 3 = 0.5. This relies on tabs of equal width.
        void PointAt(int tab) => arrow.Object.Pin(new((tab + 0.5f) / Tabs.Count, 0), new(0, -Style.Close / 2));
    }
}
