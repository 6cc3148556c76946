/*
 * Fills a horizontal carousel and acts as its delegate: the scroller asks it for the number, width
 * and content of cells, and lets it decorate them by their distance. AddTo sets the delegate
 * before it jumps and decorates, because the cells come from there.
 */
namespace Gildrun.Ui.Kit;

/// <summary>Card backs that grow towards the middle.</summary>
sealed class GalleryCarousel : KTRICarouselScrollerDelegate
{
    const float CellWidth = 360;
    const int Backs = 6;

    static readonly Template<Cell> template = Template.For<Cell>("Back", static cell =>
        cell.Back = cell.Object.AddPicture(Resources.Load<Sprite>("Images/Cards/backs/b0"), 360, 540));

    public static void AddTo(SceneObject parent)
    {
        var view = SceneObject.ForInterface("Carousel", parent);
        view.Add<LayoutElement>(size => (size.PreferredHeight, size.FlexibleWidth) = (600, 1));
        var content = SceneObject.ForInterface("Content", view);
        view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        var carousel = view.Add<KTRCarouselScroller>(list => (list.Direction, list.Padding) = (Axis.Horizontal, CellWidth * 2));
        carousel.carouselDelegate = new GalleryCarousel();
        // Starts with the second of three runs of the same six backs, so there are cells on both
        // sides.
        carousel.JumpTo(Backs);
        carousel.DecorateActiveCells();
    }

    public int GetNumberOfCells() => Backs * 3;
    public float GetCellViewSize(int dataIndex) => CellWidth;

    public ListCell GetCellView(RecyclingList scroller, int dataIndex)
    {
        var cell = scroller.TakeCell(template);
        // Set on every call, as a cell may have shown another back: index 13 gives b1.
        cell.Back.Sprite = Resources.Load<Sprite>($"Images/Cards/backs/b{dataIndex % Backs}");
        return cell;
    }

    public void DecorateCellView(KTRCarouselScroller scroller, ListCell cellView, float distance, int dataIndex, int cellIndex)
    {
        var back = ((Cell)cellView).Back;
        // At distance 0 full size and opaque; at 0.5 scale 0.75 and alpha 0.875; at 1 half size
        // and invisible.
        back.Rect.LocalScale = new(new(1 - distance / 2), 1);
        back.Color = Color.White.WithAlpha(1 - distance * distance * distance);
    }

    sealed class Cell : ListCell
    {
        public Picture Back { get; set; } = null!;
    }
}
