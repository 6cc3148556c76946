/*
 * Shows a list of pictures as a row that seems endless, by repeating the list many times over in a
 * recycling scroller. Show sets the list and the starting cell, the scroller then asks for cells
 * and has them decorated, and decorating notes which cell is in the middle. That cell number,
 * taken modulo the list's length, gives the choice. Taps near either side move the row by one
 * cell.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>Pictures of people and animals in a row without end. The one in the middle is chosen.</summary>
public sealed class AvatarCarousel : Component, KTRICarouselScrollerDelegate
{
    const float CellSize = 400, PictureSize = 380;

    // So often the row comes round, half of it on either side of where it begins.
    const int Rounds = 40;

    // A tap beyond this part of the row, counted from either side, goes on by one.
    const float SideTouchArea = 0.3f;

    const float LeastScale = 0.5f;

    static readonly Template<Cell> template = Template.For<Cell>("Avatar", static cell =>
        cell.Picture = cell.Object.AddPicture(null, PictureSize, PictureSize));

    public KTRCarouselScroller scroller = null!;

    IReadOnlyList<KTRResourceDefinition> avatars = [];
    /// <summary>
    /// Counts cells over all rounds, not pictures; ChosenIndex brings it back into the list.
    /// </summary>
    int centeredCell;

    public KTRResourceDefinition? Chosen => avatars.Count > 0 ? avatars[ChosenIndex] : null;

    public int ChosenIndex => avatars.Count > 0 ? centeredCell % avatars.Count : 0;

    public void Show(IReadOnlyList<KTRResourceDefinition> shown, int chosenIndex)
    {
        avatars = shown;
        scroller.carouselDelegate = this;
        if (avatars.Count == 0) return;

        // Starts in the middle round, leaving room both ways: 24 pictures and index 5 give cell
        // 485 of 960, and 485 % 24 is 5 again. The remainder also brings an index from a longer
        // list into range. Set before the scroller moves, so that decorating the starting cell
        // makes no tick.
        centeredCell = Rounds / 2 * avatars.Count + chosenIndex % avatars.Count;
        scroller.JumpTo(centeredCell);
        scroller.DecorateActiveCells();
    }

    int IListData.GetNumberOfCells() => avatars.Count * Rounds;
    float IListData.GetCellViewSize(int dataIndex) => CellSize;

    ListCell IListData.GetCellView(RecyclingList list, int dataIndex)
    {
        var cell = list.TakeCell(template);
        var avatar = avatars[dataIndex % avatars.Count];
        cell.Picture.Sprite = Resources.Load<Sprite>($"{avatar.assetBundleName}/{avatar.resourceName}");
        return cell;
    }

    void KTRICarouselScrollerDelegate.DecorateCellView(KTRCarouselScroller list, ListCell cellView, float distance, int dataIndex, int cellIndex)
    {
        var picture = ((Cell)cellView).Picture;
        // Shrinks and fades with distance: 0.3 gives 0.7, and from 0.5 on it stays at LeastScale.
        var scale = MathF.Max(LeastScale, 1 - distance);
        picture.Rect.LocalScale = new(new(scale), 1);
        picture.Color = Color.White.WithAlpha(scale);
        // The distance is a share of the row's width, so this product is in the units of CellSize.
        var isCentered = distance * list.Rect.Size.X < CellSize;
        if (!isCentered || dataIndex == centeredCell) return;

        centeredCell = dataIndex;
        KTRCoreAudioHooks.instance.carouselScrollTick.Play();
    }

    protected override void OnCreated() => scroller.onPointerClickAction = pointer =>
    {
        if (pointer.IsDragging || avatars.Count == 0) return;

        // 0 at the left edge and 1 at the right, so 0.2 goes back, 0.8 goes on and 0.5 does
        // nothing.
        var place = (new ScreenPoint(pointer.Position, pointer.Camera).In(scroller.Rect).X - scroller.Rect.Area.Left) / scroller.Rect.Size.X;
        if (place > SideTouchArea && place < 1 - SideTouchArea) return;

        KTRCoreAudioHooks.instance.carouselArrowTap.Play();
        scroller.SnapTo(centeredCell + (place < 0.5f ? -1 : 1));
    };

    sealed class Cell : ListCell
    {
        public Picture Picture { get; set; } = null!;
    }
}
