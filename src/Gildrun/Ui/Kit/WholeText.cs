namespace Gildrun.Ui.Kit;

/// <summary>Keeps a text whole where a column has too little room, so that the list in it shrinks instead.</summary>
sealed class WholeText : Component, ILayoutElement
{
    LayoutSize ILayoutElement.GetLayoutSize(Axis axis)
    {
        var least = axis == Axis.Vertical ? Get<Label>()!.PreferredHeight(Rect.Size.X) : LayoutSize.Unset;
        return new(least, LayoutSize.Unset, LayoutSize.Unset);
    }
}
