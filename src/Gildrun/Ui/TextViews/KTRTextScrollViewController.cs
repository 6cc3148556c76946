/*
 * Collects strings in a list and turns them into body texts when the view is about to be shown.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Shows lines that are known beforehand.</summary>
public sealed class KTRTextScrollViewController : LinesUI<KTRScrollViewElements>
{
    static readonly Template<KTRScrollViewElements> view = Template.For<KTRScrollViewElements>("Lines", static lines => lines.AddPage());

    readonly List<string> viewEntries = [];

    protected override IReadOnlyList<Template<KTRScrollViewElements>> layoutPrefabs => [view];

    /// <summary>To be called before it is shown.</summary>
    public void AddEntry(string toAdd) => viewEntries.Add(toAdd);
    /// <summary>
    /// Empties only the list; labels that were already built from it stay.
    /// </summary>
    public void ClearEntries() => viewEntries.Clear();

    public override void ViewWillBeShown() => ForEachLayout(lines =>
    {
        // Labels are added without clearing, which fits a view that is destroyed on dismissal.
        foreach (var entry in viewEntries) lines.scrollViewLayout.AddText(Style.BodyText, entry);
    });
}
