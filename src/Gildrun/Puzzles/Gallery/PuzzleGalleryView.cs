/*
 * Builds the gallery's panel and fills its grid, with cells borrowed from the picker of
 * backgrounds so that both look alike. Any makes the empty panel; for each showing the controller
 * calls FitTo with the number of pictures, then AddItem for each of them.
 */
using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Puzzles;

/// <summary>A grid of pictures.</summary>
static class PuzzleGalleryView
{
    const float PictureSize = 368, CellWidth = PictureSize + 2 * CustomizePickerView.CellPadding + Style.Near;

    static readonly CustomizationLayoutParams layout = new(CustomizationType.Backgrounds, LocKey.KTR.PUZZLE_GALLERY, Columns: 4, new(PictureSize));
    static readonly Color darkened = new(0.45f, 0.5f, 0.5f);

    public static readonly Template<KTRPuzzleGalleryElements> Any = Template.For<KTRPuzzleGalleryElements>("Puzzle gallery", static gallery =>
    {
        var panel = gallery.panel = gallery.AddPanel(LocKey.KTR.PUZZLE_GALLERY);
        gallery.inProgressText = panel.AddBody("", Style.SoftInk);
        gallery.optionsLayout = panel.AddGrid(layout.Columns);
    });

    /// <summary>Makes the panel no wider than its pictures.</summary>
    public static void FitTo(this KTRPuzzleGalleryElements gallery, int pictures)
    {
        // At least one column, even without pictures, and at most four: 3 pictures give 3 columns,
        // 9 give 4.
        var columns = Math.Clamp(pictures, 1, layout.Columns);
        // CellWidth includes the gap after a cell, and the last column has none.
        var width = columns * CellWidth - Style.Near;
        gallery.optionsLayout.Get<KTRDynamicGridGroupLayout>()!.columnConstraint = columns;
        // The width is set two levels above the grid, and no flexible width keeps that object from
        // stretching beyond its columns.
        var list = gallery.optionsLayout.Parent!.Parent!.Get<LayoutElement>()!;
        (list.PreferredWidth, list.FlexibleWidth) = (width, 0);
        gallery.panel.Get<LayoutElement>()!.PreferredWidth = MathF.Max(Style.MessageWidth, width + 2 * Style.PanelPadding);
    }

    public static KTRCustomizeItem AddItem(SceneObject grid, KTRBackgroundDefinition picture)
    {
        var item = CustomizePickerView.AddCell(grid, layout);
        item.LoadViewForData(picture, picture.GetCustomizationUIAssetNames(), isForDarkMode: false);
        item.IsSelected = false;
        // After loading, so that the tint applies to the picture just set.
        if (picture.IsLocked) item.SetImageTextureColor(darkened);
        return item;
    }
}
