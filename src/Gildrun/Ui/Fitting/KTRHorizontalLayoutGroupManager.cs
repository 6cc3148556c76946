namespace Gildrun.Ui;

/// <summary>Shares its width equally between its children. How high they are and stand is up to them.</summary>
public sealed class KTRHorizontalLayoutGroupManager : LayoutGroup
{
    protected override void MeasureWidth() { }
    protected override void MeasureHeight() { }
    protected override void PlaceAlongHeight() { }

    protected override void PlaceAlongWidth()
    {
        var width = Rect.Size.X / Children.Length;
        for (var i = 0; i < Children.Length; i++) Place(Children[i], Axis.Horizontal, i * width, width);
    }
}
