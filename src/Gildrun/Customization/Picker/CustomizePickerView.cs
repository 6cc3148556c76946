using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A tab for each type, with a grid of pictures.</summary>
static class CustomizePickerView
{
    const float Width = 1860;
    const float MostHeight = 1750;
    const float DarkModeWidth = 500;
    const float TrackerSize = 52, TrackerWidth = 320;

    // The frame of the chosen one lies in there.
    const float CellPadding = 12;
    const float MarkSize = 72, MarkPadding = 14;

    static readonly CustomizationLayoutParams[] layouts =
    [
        new(CustomizationType.Backgrounds, LocKey.KTR.SETTINGS_CUSTOMIZE_BACKGROUND, Columns: 4, new(368, 245)),
        new(CustomizationType.CardFace, LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_FACE, Columns: 1, new(181, 271), PicturesPerLook: 8),
        new(CustomizationType.CardBack, LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Columns: 6, new(229, 343)),
    ];

    public static readonly Template<KTRCustomizePickerElements> Any = Template.For<KTRCustomizePickerElements>("Customise", static picker =>
    {
        var panel = picker.AddPanel(LocKey.KTR.CUSTOMIZE, Width);
        picker.unlockedItemsTracker = AddTracker(panel);
        var bar = panel.AddElement("Bar", static made =>
        {
            made.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            made.StandInRow(Style.Near);
        });
        picker.tabView = bar.AddSelector([.. layouts.Select(static layout => (Wording)layout.TabName)]);
        picker.darkModeCheckBox = bar.AddToggleRow(LocKey.KTR.CUSTOMIZE_DARK_MODE, Icons.Moon);
        picker.darkModeCheckBox.Object.TakeSize(DarkModeWidth, Style.RowHeight).FlexibleWidth = 0;
        picker.tabs = [.. layouts.Select(layout => AddTab(panel, layout))];
    });

    public static KTRCustomizeItem AddCell(SceneObject grid, CustomizationLayoutParams layout)
    {
        KTRCustomizeItem item = null!;
        var button = AddCell(grid, cell =>
        {
            item = cell.Add<KTRCustomizeItem>();
            item.pictures = [.. Enumerable.Range(0, layout.PicturesPerLook).Select(_ => AddPicture(cell, layout.PictureSize))];
            // Cards have round corners of their own.
            if (layout.Type == CustomizationType.Backgrounds) item.pictures[0].Object.AddCover("Corners", Frames.PictureCorners);
            item.selector = cell.AddCover("Chosen", Frames.Chosen);
            item.darkModeIcon = AddMark(cell, Icons.Moon);
        });
        item.targetButton = button;
        return item;
    }

    /// <summary>As large as a cell; it leads to the player's own pictures.</summary>
    public static KTRTMPButton AddPhotoButton(SceneObject grid, CustomizationLayoutParams layout) => AddCell(grid, cell =>
    {
        var face = AddPicture(cell, layout.PictureSize).Get<Picture>()!;
        face.Sprite = Frames.Field;
        face.KeepsAspect = false;
        face.Color = Color.White;
        var icon = SceneObject.ForInterface("Icon", face.Object);
        icon.Rect.SizeOffset = new(Style.LargeIcon * 1.4f);
        icon.Add<Picture>(static picture => (picture.Sprite, picture.Color, picture.TakesHits) = (Icons.Photo, Style.Moss, false));
    });

    // In the corner opposite the cross, as high as that.
    static Label AddTracker(SceneObject panel)
    {
        var tracker = panel.AddLine(Style.NumberText with { Size = TrackerSize, Align = TextAlign.Left }, "", Style.GoldInk);
        tracker.Object.GetOrAdd<LayoutElement>().IsIgnored = true;
        (tracker.Rect.AnchorMin, tracker.Rect.AnchorMax, tracker.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 0.5f));
        (tracker.Rect.SizeOffset, tracker.Rect.AnchoredPosition) = (new(TrackerWidth, Panels.CloseInset), new(Style.PanelPadding, -Panels.CloseInset));
        tracker.Object.Active = false;
        return tracker;
    }

    static KTRTMPButton AddCell(SceneObject grid, Action<SceneObject> fill) =>
        grid.AddPressable<KTRTMPButton>(Skin.Link, new(CellPadding), Style.Near, (cell, _) => fill(cell));

    static CustomizeTab AddTab(SceneObject panel, CustomizationLayoutParams layout)
    {
        var page = panel.AddColumn();
        var grid = page.AddGrid(layout.Columns);
        grid.Parent!.GetOrAdd<LayoutElement>().PreferredHeight = MostHeight;
        page.Active = false;
        return page.Add<CustomizeTab>(tab => (tab.layout, tab.grid) = (layout, grid));
    }

    static LookPicture AddPicture(SceneObject cell, Vector2 size)
    {
        var picture = cell.AddPicture(null, size.X, size.Y);
        return picture.Object.Add<LookPicture>();
    }

    static Picture AddMark(SceneObject cell, Sprite icon)
    {
        var mark = cell.AddCover("Mark", Resources.Load<Sprite>("Images/Interface/nine/dot"));
        mark.Color = Style.Night;
        (mark.Rect.AnchorMin, mark.Rect.AnchorMax) = (Vector2.One, Vector2.One);
        (mark.Rect.SizeOffset, mark.Rect.AnchoredPosition) = (new(MarkSize), new(-MarkSize / 2));
        mark.Object.AddCover("Icon", icon, MarkPadding, MarkPadding, MarkPadding, MarkPadding);
        return mark;
    }
}
