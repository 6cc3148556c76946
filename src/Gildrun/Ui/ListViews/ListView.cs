/*
 * Builds the two list view templates and the headline tiles that stat rows put into a section.
 * Both templates go through Build, which makes a panel with a list and a hidden reset button and
 * lets a callback decide which objects serve as columns. The plain template hands back the list
 * itself, the wide one two columns inside it. AddHeadline returns the tile together with its
 * figure label, so that the caller can rewrite the figure at each redraw.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A panel with a long list and, where it is asked for, a button below.</summary>
static class ListView
{
    const float TwoColumnsWidth = 2720;
    const float ResetWidth = 900;
    const string Headlines = "Headlines";
    const float HeadlineHeight = 196;

    static readonly TextStyle headlineText = Style.ValueText with { Size = 84, Align = TextAlign.Center, Wraps = false, SmallestSize = 44 };

    public static readonly Template<KTRListViewElements> Any = Template.For<KTRListViewElements>("List", static view =>
        Build(view, Style.ListWidth, static list => [list]));

    /// <summary>For wide windows: the sections stand side by side.</summary>
    public static readonly Template<KTRListViewElements> TwoColumns = Template.For<KTRListViewElements>("Two lists", static view =>
    {
        view.layoutType = new(orientation: KTRLayout.LayoutOrientations.Landscape);
        Build(view, TwoColumnsWidth, static list =>
        {
            var (left, right) = list.AddColumns(Style.Wide);
            left.Get<LineGroup>()!.Spacing = right.Get<LineGroup>()!.Spacing = Style.Tight;
            return [left, right];
        });
        // This has to come after Build, which sets resetButton; without flexible width the button
        // keeps to its own width in the wide panel.
        view.resetButton.Object.TakeSize(ResetWidth, Style.ButtonHeight).FlexibleWidth = 0;
    });

    /// <summary>A large figure with its name below. Those of a section stand side by side at its head.</summary>
    public static (SceneObject Tile, Label Figure) AddHeadline(SceneObject section, Wording name)
    {
        // The first headline of a section makes this row and later ones find it by its name, so
        // three headlines give one row with three tiles.
        var row = section.Children.FirstOrDefault(static child => child.Name == Headlines) ?? section.AddElement(Headlines, static made =>
        {
            made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
            made.StandInRow(Style.Tight);
        });
        Label figure = null!;
        var tile = row.AddElement("Headline", made =>
        {
            made.TakeSize(0, HeadlineHeight).FlexibleWidth = 1;
            made.Add<Picture>(static face => (face.Sprite, face.TakesHits) = (Frames.MarkedRow, false));
            made.StandInColumn(0, ChildAlignment.MiddleCenter).Padding = new(Style.Near, 0, Style.Near, 0);
            figure = made.AddLine(headlineText, "", Style.Spruce);
            made.AddLine(Style.SecondText with { Align = TextAlign.Center }, name, Style.SoftInk);
        });
        return (tile, figure);
    }

    static void Build(KTRListViewElements view, float width, Func<SceneObject, IReadOnlyList<SceneObject>> addColumns)
    {
        var panel = view.AddPanel("", width);
        view.content = panel.AddList();
        view.columns = addColumns(view.content);
        view.resetButton = panel.AddButton(ButtonStyle.Ivory, LocKey.KTR.RESET);
        view.resetButton.Object.Active = false;
    }
}
