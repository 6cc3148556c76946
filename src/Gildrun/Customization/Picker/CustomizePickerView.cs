/*
 * Builds the window in which the player picks looks: a panel with a bar and one hidden page for
 * each entry of layouts, each page with an empty grid. Every builder hands what it makes to the
 * fields of a component, and the controller and the tabs work through those fields afterwards. The
 * cells come later: CustomizeTab calls AddPhotoButton and AddCell when it first shows a tab.
 * KTRCustomizeItem then adds marks, a count or a download overlay to the cells whose look calls
 * for them. Nothing here loads the picture of a look; LookPicture does that once it is told which
 * look to show.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A tab for each type, with a grid of pictures.</summary>
static class CustomizePickerView
{
    const float Width = 1860;
    const float MostHeight = 1750;
    const float DarkModeWidth = 620;
    const float TrackerSize = 52, TrackerWidth = 320;

    // The frame of the chosen one lies in there.
    public const float CellPadding = 12;
    /// <summary>
    /// The icon on a mark is inset by the padding on each side, so it gets 72 - 2 * 14 = 44 units.
    /// </summary>
    const float MarkSize = 72, MarkPadding = 14, MarkGap = 6;
    const float PlateInset = 16, PlateIcon = 40;

    static readonly TextStyle plateText = Style.CaptionText with { Align = TextAlign.Center, Wraps = false, SmallestSize = 28 };

    /// <summary>
    /// The controller finds a tab by its type and counts on finding one, so each type that a page
    /// can show needs an entry here. A card face shows eight pictures in one cell, 8 * 181 = 1448
    /// units of cards without the gaps, and so has a single column.
    /// </summary>
    static readonly CustomizationLayoutParams[] layouts =
    [
        new(CustomizationType.Backgrounds, LocKey.KTR.SETTINGS_CUSTOMIZE_BACKGROUND, Columns: 4, new(368, 245)),
        new(CustomizationType.CardFace, LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_FACE, Columns: 1, new(181, 271), PicturesPerLook: 8),
        new(CustomizationType.CardBack, LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Columns: 6, new(229, 343)),
        new(CustomizationType.Extension, LocKey.KTR.CUSTOMIZE, Columns: 6, new(229, 343)),
    ];

    public static readonly Template<KTRCustomizePickerElements> Any = Template.For<KTRCustomizePickerElements>("Customise", static picker =>
    {
        var panel = picker.AddPanel(LocKey.KTR.CUSTOMIZE, Width);
        picker.unlockedItemsTracker = AddTracker(panel);
        var bar = panel.AddElement("Bar", static made =>
        {
            // Takes the spare width of the row, so that what is aligned to the right really ends
            // at the right edge.
            made.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            made.StandInRow(Style.Near, ChildAlignment.MiddleRight);
        });
        // Names all types for a start. Configure puts the types of the page in their place, or
        // hides the selector if there is just one, so an index in it is no index into picker.tabs.
        picker.tabView = bar.AddSelector([.. layouts.Select(static layout => (Wording)layout.TabName)]);
        picker.darkModeCheckBox = bar.AddToggleRow(LocKey.KTR.CUSTOMIZE_DARK_MODE, ImageBanks.SettingsIcons[ImageBanks.SettingsIconType.DarkMode]);
        picker.darkModeCheckBox.Object.TakeSize(DarkModeWidth, Style.RowHeight).FlexibleWidth = 0;
        picker.tabs = [.. layouts.Select(layout => AddTab(panel, layout))];
    });

    public static KTRCustomizeItem AddCell(SceneObject grid, CustomizationLayoutParams layout)
    {
        // Set inside the callback, which must have run by the time the inner AddCell returns,
        // since the button is stored in the item right after.
        KTRCustomizeItem item = null!;
        var button = AddCell(grid, cell =>
        {
            item = cell.Add<KTRCustomizeItem>();
            Func<SceneObject, Vector2, LookPicture> add = layout.PicturesPerLook > 1 ? AddCard : AddPicture;
            // LoadViewForData gives each of these a name by index, so there must be as many as
            // CustomizeTab puts into one chunk of names.
            item.pictures = [.. Enumerable.Range(0, layout.PicturesPerLook).Select(_ => add(cell, layout.PictureSize))];
            // Cards have round corners of their own.
            if (layout.Type == CustomizationType.Backgrounds) item.pictures[0].Object.AddCover("Corners", Frames.PictureCorners);
            // Visible when made. The tab calls SetSelectedItem after filling the grid, and that
            // turns it off on all cells but the chosen one.
            item.selector = cell.AddCover("Chosen", Frames.Chosen);
        });
        item.targetButton = button;
        return item;
    }

    /// <summary>As large as a cell; it leads to the player's own pictures.</summary>
    public static KTRTMPButton AddPhotoButton(SceneObject grid, CustomizationLayoutParams layout) => AddCell(grid, cell =>
    {
        // The LookPicture that comes with it never gets a look, so it draws nothing. It tints its
        // picture on creation, though, which is why the colour is set afterwards.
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
        // Keeps the column of the panel from placing it, so that the anchors below count. With the
        // pivot at half its height, it reaches from 0.5 to 1.5 times CloseInset below the upper
        // edge.
        tracker.Object.GetOrAdd<LayoutElement>().IsIgnored = true;
        (tracker.Rect.AnchorMin, tracker.Rect.AnchorMax, tracker.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 0.5f));
        (tracker.Rect.SizeOffset, tracker.Rect.AnchoredPosition) = (new(TrackerWidth, Panels.CloseInset), new(Style.PanelPadding, -Panels.CloseInset));
        tracker.Object.Active = false;
        return tracker;
    }

    /// <summary>Side by side, over the upper right corner.</summary>
    public static void AddMarks(SceneObject cell, IEnumerable<Sprite> icons)
    {
        var marks = SceneObject.ForInterface("Marks", cell);
        marks.Add<LayoutElement>(static size => size.IsIgnored = true);
        // Pinned by its upper right corner, the row grows to the left as the fitter widens it from
        // 0. Three marks take 3 * 72 + 2 * 6 = 228 units.
        marks.Rect.AnchorMin = marks.Rect.AnchorMax = marks.Rect.Pivot = Vector2.One;
        marks.Rect.SizeOffset = new(0, MarkSize);
        marks.StandInRow(MarkGap);
        marks.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
        foreach (var icon in icons)
        {
            var mark = marks.AddPicture(Resources.Load<Sprite>("Images/Interface/nine/dot"), MarkSize, MarkSize);
            mark.Color = Style.Night;
            mark.Object.AddCover("Icon", icon, MarkPadding, MarkPadding, MarkPadding, MarkPadding);
        }
    }

    public static void AddCount(SceneObject picture, string count) => AddPlate(picture).AddLine(plateText, count, Color.White);

    public static DownloadOverlay AddDownloadOverlay(SceneObject picture)
    {
        var plate = AddPlate(picture);
        var line = plate.AddElement("Line", static made => made.StandInRow(Style.Tight, ChildAlignment.MiddleCenter));
        // Sits on the plate itself, so that switching off the overlay's object hides icon, text
        // and bar together.
        return plate.Add<DownloadOverlay>(overlay =>
        {
            overlay.downloadIcon = line.AddIcon(Icons.Download, PlateIcon, Color.White);
            overlay.lblDownloadStatus = line.AddLine(plateText, "", Color.White);
            overlay.downloadProgress = plate.AddProgress(height: Style.SmallProgressHeight, isNight: true);
        });
    }

    /// <summary>A button around what fills it.</summary>
    public static KTRTMPButton AddCell(SceneObject grid, Action<SceneObject> fill) =>
        grid.AddPressable<KTRTMPButton>(Skin.Link, new(CellPadding), Style.Near, (cell, _) => fill(cell));

    static CustomizeTab AddTab(SceneObject panel, CustomizationLayoutParams layout)
    {
        var page = panel.AddColumn();
        var grid = page.AddGrid(layout.Columns);
        grid.Parent!.GetOrAdd<LayoutElement>().PreferredHeight = MostHeight;
        page.Active = false;
        // Added to the page and not to the grid, because the controller shows and hides a tab
        // through the object that this component is on.
        return page.Add<CustomizeTab>(tab => (tab.layout, tab.grid) = (layout, grid));
    }

    static LookPicture AddPicture(SceneObject cell, Vector2 size)
    {
        var picture = cell.AddPicture(null, size.X, size.Y);
        return picture.Object.Add<LookPicture>();
    }

    // One of several side by side, which lie there like a hand of cards.
    static LookPicture AddCard(SceneObject cell, Vector2 size)
    {
        var place = SceneObject.ForInterface("Card", cell);
        place.TakeSize(size.X, size.Y);
        // The shadow's height is a share of the card's height, and its width follows from its own
        // height, not from the width of the card.
        var shadow = new Vector2(KTRPlayfieldPositioner.CARD_SHADOW_WIDTH_HEIGHT_RATIO, 1) * KTRPlayfieldPositioner.CARD_SHADOW_HEIGHT * size.Y;
        // Half the difference on each side centres the shadow. It is negative where the shadow is
        // larger: 201 by 291 behind a card of 181 by 271 would give -10, and the cover then
        // reaches past the card.
        var inset = (size - shadow) / 2;
        place.AddCover("Shadow", Resources.Load<Sprite>("Images/Cards/shadow"), inset.X, inset.Y, inset.X, inset.Y);
        var picture = place.AddCover("Picture", null);
        picture.KeepsAspect = true;
        return picture.Object.Add<LookPicture>();
    }

    /// <summary>A cover along the lower edge of a picture. It is as high as what is written on it.</summary>
    static SceneObject AddPlate(SceneObject picture)
    {
        // Starts as a cover of the whole picture and is then tied to the lower edge alone. It
        // stays 2 * 16 units narrower than the picture, so 197 on a card back of 229, while the
        // fitter sets the height.
        var plate = picture.AddCover("Plate", Frames.Plate);
        plate.Color = Style.Night;
        (plate.Rect.AnchorMax, plate.Rect.Pivot) = (new(1, 0), new(0.5f, 0));
        (plate.Rect.SizeOffset, plate.Rect.AnchoredPosition) = (new(-2 * PlateInset, 0), new(0, PlateInset));
        plate.Object.StandInColumn(Style.Tight).Padding = new(Style.Tight, Style.Tight, Style.Tight, Style.Tight);
        plate.Object.Add<ContentFitter>(static fitter => fitter.Height = Fit.Preferred);
        return plate.Object;
    }
}
