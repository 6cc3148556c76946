namespace Gildrun.Ui;

/// <summary>What a carousel shows, and how it looks on the way.</summary>
public interface KTRICarouselScrollerDelegate : IListData
{
    /// <summary>The distance is 0 in the middle of the view and 1 at its ends or beyond.</summary>
    void DecorateCellView(KTRCarouselScroller scroller, ListCell cellView, float distance, int dataIndex, int cellIndex);
}
