namespace Gildrun.Ui.Kit;

/// <summary>Keeps a text whole where a column has too little room, or lets it shrink into what a control leaves.</summary>
sealed class TextHeight : Component, ILayoutElement
{
    /// <summary>Room for one line in full size or for two small ones; none for a text that stays whole.</summary>
    public float? Most { get; set; }

    int ILayoutElement.Priority => 1;

    LayoutSize ILayoutElement.GetLayoutSize(Axis axis)
    {
        if (axis == Axis.Horizontal) return new(LayoutSize.Unset, LayoutSize.Unset, LayoutSize.Unset);

        var height = Get<Label>()!.PreferredHeight(Rect.Size.X, Most ?? float.PositiveInfinity);
        return Most is { } most ? new(0, MathF.Min(height, most), 0) : new(height, height, 0);
    }
}
