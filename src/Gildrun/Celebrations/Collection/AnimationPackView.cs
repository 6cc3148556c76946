/*
 * Builds the objects of a pack and of its items, and hands the parts to their view components,
 * which fill them later. AddPack makes the name, the note and an empty grid. AddItem makes one
 * cell for such a grid, with nothing in it yet that depends on an animation.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Celebrations;

/// <summary>The look of a pack: its name, and a grid of pictures.</summary>
static class AnimationPackView
{
    /// <summary>Of a panel with packs.</summary>
    public const float PanelWidth = 1860;

    const int Columns = 3;
    /// <summary>
    /// Three pictures with padding on both sides take 3 * (496 + 2 * 12) = 1560 of the 1860 of the
    /// panel. What is left has to hold the gaps and margins.
    /// </summary>
    const float PictureWidth = 496, PictureHeight = 310;
    const float CellPadding = 12;
    const float IconSize = 110;
    const float NameHeight = 64;

    // Begins below the name of the pack.
    static readonly TextStyle noteText = Style.SecondText with { Margins = new(Style.Tight, 0, 0, 0) };

    public static KTRAnimationCollectionPackView AddPack(SceneObject parent) => parent.AddElement("Pack", static made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInColumn(Style.Tight);
        made.Add<KTRAnimationCollectionPackView>(pack =>
        {
            pack.packHeaderLabel = made.AddSection("");
            pack.packSubheaderLabel = made.AddText(noteText, LocKey.KTR.WINNING_ANIMATION_COLLECTION_PACK_LOCKED_SUBHEADER, Style.SoftInk);
            pack.itemCollectionContainer = made.AddElement("Animations", static grid =>
            {
                grid.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
                grid.Add<KTRDynamicGridGroupLayout>(static cells => (cells.columnConstraint, cells.spacing) = (Columns, new(Style.Near, Style.Tight)));
            });
        });
    }).Get<KTRAnimationCollectionPackView>()!;

    public static KTRAnimationCollectionPackItemView AddItem(SceneObject grid)
    {
        // Set while AddPressable builds the cell, and used again right after it.
        KTRAnimationCollectionPackItemView item = null!;
        var button = grid.AddPressable<KTRTMPButton>(Skin.Link, new(CellPadding), 0, (cell, _) =>
        {
            item = cell.Add<KTRAnimationCollectionPackItemView>();
            var column = cell.AddColumn(Style.Tight);
            var frame = column.AddPicture(Frames.Felt, PictureWidth, PictureHeight);
            frame.KeepsAspect = false;
            // The icon and the picture share one place in the frame. SetItemData turns on what
            // suits the state of the item.
            item.stateIcon = frame.Object.AddIcon(Icons.Help, IconSize, Style.PaleInk);
            item.collectedItemImage = frame.Object.AddCover("Animation", null);
            frame.Object.AddCover("Corners", Frames.PictureCorners);
            item.itemNameLabel = column.AddLine(Style.RowText with { Align = TextAlign.Center }, "", Style.Ink);
            // An item that is not yet collected keeps an empty name, and the fixed height keeps
            // its cell as tall as the others.
            item.itemNameLabel.Object.TakeSize(0, NameHeight);
        });
        // The button is known only when AddPressable has returned, so it can't be set with the
        // other parts.
        item.collectedButton = button;
        return item;
    }
}
