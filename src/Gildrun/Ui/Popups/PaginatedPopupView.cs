/*
 * Lays out a paged popup: a panel, a stack of pages lying on one another, and a navigation row
 * below. Build fills the fields of KTRPaginatedPopupElements and must run before that class's
 * Init, which makes the dots and shows the first page from them. Page makes the usual kind of
 * content for Build, which calls it once the page object exists.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The look of popups that explain something page by page.</summary>
public static class PaginatedPopupView
{
    const float DotSize = 24;
    const float NavigationHeight = 160;

    /// <param name="pictureHeight">The same for all pages.</param>
    public static void Build(KTRPaginatedPopupElements popup, Wording title, float pageHeight, float pictureHeight, params Action<SceneObject>[] fillPages)
    {
        var panel = popup.AddPanel(title, Style.MenuWidth);
        var stack = SceneObject.ForInterface("Pages", panel);
        stack.TakeSize(0, pageHeight).FlexibleWidth = 1;
        // Pages can be dragged where they are empty, too.
        stack.Add<HitArea>();
        // The felt comes before the pages, so that they are drawn over it.
        AddFelt(stack, pictureHeight);
        popup.pages = [.. fillPages.Select(fill => AddPage(stack, fill))];
        AddNavigation(popup, panel);
    }

    /// <summary>A page with a picture, which lies on dark felt, and words below it.</summary>
    public static Action<SceneObject> Page(float pictureHeight, Action<SceneObject> draw, Wording text, Wording heading = default) => page =>
    {
        page.AddElement("Table", table =>
        {
            table.TakeSize(0, pictureHeight).FlexibleWidth = 1;
            draw(table);
        });
        if (!heading.IsEmpty) page.AddText(Style.SectionText with { Align = TextAlign.Center }, heading, Style.GoldInk);
        page.AddBody(text);
    };

    // One for all pages: it would grow pale while one of them gives way to the next.
    static void AddFelt(SceneObject stack, float height)
    {
        // Held at the top edge and as wide as the stack, the felt reaches down by exactly the
        // height given.
        var felt = stack.AddCover("Felt", Frames.Felt).Rect;
        (felt.AnchorMin, felt.Pivot, felt.SizeOffset) = (new(0, 1), new(0.5f, 1), new(0, height));
    }

    static KTRPaginatedPopupPage AddPage(SceneObject stack, Action<SceneObject> fill)
    {
        var page = SceneObject.ForInterface("Page", stack);
        // Each page fills the stack, so two can overlap while one fades into the other.
        page.Rect.Fill();
        page.StandInColumn(Style.Gap);
        fill(page);
        // The group is what ShowPage and TurnBy change the alpha of, so a page needs one before it
        // is first shown.
        return page.Add<KTRPaginatedPopupPage>(made => made.group = page.Add<Group>());
    }

    static void AddNavigation(KTRPaginatedPopupElements popup, SceneObject panel)
    {
        var row = SceneObject.ForInterface("Navigation", panel);
        row.TakeSize(0, NavigationHeight).FlexibleWidth = 1;
        row.StandInRow(Style.Gap, ChildAlignment.MiddleCenter);
        popup.prevButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Back);
        var middle = SceneObject.ForInterface("Place", row);
        middle.StandInColumn(Style.Near, ChildAlignment.MiddleCenter);
        // The middle takes all width left over, which pushes the arrows to the sides.
        middle.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        popup.pageDotGroup = SceneObject.ForInterface("Dots", middle);
        popup.pageDotGroup.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        (popup.pageDotActiveColor, popup.pageDotInactiveColor) = (Style.Moss, Style.Line);
        // SetPages calls this once for each page, and again for new dots whenever the pages
        // change.
        popup.pageDotPrefab = static group => group.AddPicture(Resources.Load<Sprite>("Images/Interface/nine/dot"), DotSize, DotSize);
        popup.pageCount = middle.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
        popup.nextButton = row.AddRoundButton(ButtonStyle.Green, Icons.Forward);
        // Shares its place with the way on: UpdateNavigation never leaves both active.
        popup.doneButton = row.AddRoundButton(ButtonStyle.Green, Icons.Check);
    }
}
