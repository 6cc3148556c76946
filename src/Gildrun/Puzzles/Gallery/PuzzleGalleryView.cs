using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Puzzles;

/// <summary>A grid of pictures.</summary>
static class PuzzleGalleryView
{
    const float Width = 1860;

    static readonly CustomizationLayoutParams layout = new(CustomizationType.Backgrounds, LocKey.KTR.PUZZLE_GALLERY, Columns: 4, new(368));
    static readonly Color darkened = new(0.45f, 0.5f, 0.5f);

    public static readonly Template<KTRPuzzleGalleryElements> Any = Template.For<KTRPuzzleGalleryElements>("Puzzle gallery", static gallery =>
    {
        var panel = gallery.AddPanel(LocKey.KTR.PUZZLE_GALLERY, Width);
        gallery.inProgressText = panel.AddBody("", Style.SoftInk);
        gallery.optionsLayout = panel.AddGrid(layout.Columns);
    });

    /// <summary>Keeps few pictures as small as many.</summary>
    public static void FillRow(SceneObject grid)
    {
        while (grid.Children.Count < layout.Columns) SceneObject.ForInterface("Empty", grid);
    }

    public static KTRCustomizeItem AddItem(SceneObject grid, KTRBackgroundDefinition picture)
    {
        var item = CustomizePickerView.AddCell(grid, layout);
        item.LoadViewForData(picture, picture.GetCustomizationUIAssetNames(), isForDarkMode: false);
        item.IsSelected = false;
        if (picture.IsLocked) item.SetImageTextureColor(darkened);
        return item;
    }
}
