using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A menu of rows that are given as data: settings, statistics and the like.</summary>
public class KTRListViewController : PanelUI<KTRListViewElements>
{
    /// <summary>Runs when the player leaves the menu.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    /// <summary>Runs when the menu goes, whoever sends it away.</summary>
    public Action? delOnViewWillBeDismissed { get; set; }

    /// <summary>Runs once, when the player first looks further down.</summary>
    public Action? delOnFirstScrolled { get; set; }

    /// <summary>Which rows are in sight: the first at 1, the last at 0.</summary>
    public float ScrollPosition { get => List.VerticalPosition; set => List.VerticalPosition = value; }

    protected override IReadOnlyList<Template<KTRListViewElements>> layoutPrefabs => [ListView.Any];

    ScrollView List => currentlyDisplayedElement.content.GetInParents<ScrollView>()!;

    public void SetTitle(Wording title) => ForEachLayout(view => view.title.Text = title.Text);

    /// <summary>Rows that follow a heading stand in its section.</summary>
    public void AddEntries(IEnumerable<KTRListViewEntryModelBase> entries) => ForEachLayout(view =>
    {
        var place = view.columns[0];
        foreach (var model in entries)
        {
            var entry = model.AddTo(model is KTRListViewEntryModelHeader ? view.NextColumn() : place, Refresh);
            entry.Refresh();
            view.entryViews.Add(entry);
            if (entry.Section.OrNull() is { } section) place = section.Object;
        }
    });

    public void ConfigureResetButton(Action reset) => ForEachLayout(view =>
    {
        view.resetButton.Clicked.Add(reset);
        view.resetButton.Object.Active = true;
    });

    /// <summary>Shows in all rows what is true now.</summary>
    public void Refresh() => ForEachLayout(static view =>
    {
        foreach (var entry in view.entryViews) entry.Refresh();
    });

    /// <summary>Lets the rows of this name say or do something else.</summary>
    public void UpdateEntry<T>(string id, Action<T> change) where T : KTRListViewEntryModelBase => ForEachEntryWithID(id, entry =>
    {
        if (entry.dataModel is not T model) return;

        change(model);
        entry.Refresh();
    });

    /// <summary>Folds the rows below all headings away, or back.</summary>
    public void SetAllHeadersCollapseState(bool isCollapsed) => ForEachLayout(view =>
    {
        foreach (var entry in view.entryViews) entry.SetCollapsed(isCollapsed);
    });

    public void ForEachEntryWithID(string id, Action<KTRListViewEntry> action) => ForEachLayout(view =>
    {
        foreach (var entry in view.entryViews)
            if (entry.dataModel.ID == id) action(entry);
    });

    public override void ViewWillBeDismissed() => delOnViewWillBeDismissed?.Invoke();

    protected override void Connect(KTRListViewElements view) => view.content.GetInParents<ScrollView>()!.Scrolled.Add(place =>
    {
        if (place.Y >= 1 || !KTRUIManager.instance.IsViewDisplayed(this)) return;

        var tell = delOnFirstScrolled;
        delOnFirstScrolled = null;
        tell?.Invoke();
    });

    protected override void Close()
    {
        base.Close();
        delOnDoneButtonPressed?.Invoke();
    }
}
