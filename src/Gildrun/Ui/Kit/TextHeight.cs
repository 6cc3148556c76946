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

        var whole = Get<Label>()!.PreferredHeight(Rect.Size.X);
        return Most is { } most ? new(0, MathF.Min(whole, most), 0) : new(whole, whole, 0);
    }
}
