namespace Gildrun.Ui.Kit;

/// <summary>Keeps a text whole where a column has too little room, or lets it shrink into what a control leaves.</summary>
sealed class TextHeight : Component, ILayoutElement
{
    /// <summary>
    /// How many times as high as the letters of its style a text may get: room for one line in full size or for two small ones.
    /// None for a text that stays whole.
    /// </summary>
    public float? Most { get; set; }

    /// <summary>How many times as much that is for the moment.</summary>
    public float Growth { get; set; } = 1;

    int ILayoutElement.Priority => 1;

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis)
    {
        if (axis == Axis.Horizontal) return new(LayoutSize.Unset, LayoutSize.Unset, LayoutSize.Unset);

        var label = Get<Label>()!;
        var most = Most * Growth * label.Style.Size ?? float.PositiveInfinity;
        var height = MathF.Min(label.PreferredHeight(Rect.Size.X, most), most);
        return new(Most is null ? height : 0, height, 0);
    }
}
