namespace Gildrun.Ui.Kit;

/// <summary>Frames for many things of a kind.</summary>
public static class Lists
{
    const float GripOutset = 24;
    const float EmptyPlace = 0.45f;

    /// <summary>
    /// A column that scrolls when it is too long. Rows go into the object that is returned. On a ground other than ivory,
    /// name its colour.
    /// </summary>
    public static SceneObject AddList(this SceneObject parent, Color? ground = null) => parent.AddScrolling(ground, static content =>
        content.StandInColumn(Style.Tight));

    /// <summary>A grid of equal cells that scrolls when it is too high; each cell is as high as its content wants.</summary>
    public static SceneObject AddGrid(this SceneObject parent, int columns, Color? ground = null) => parent.AddScrolling(ground, content =>
        content.Add<KTRDynamicGridGroupLayout>(grid => (grid.columnConstraint, grid.spacing) = (columns, new(Style.Near))));

    /// <summary>A cell of a grid for something that is still to come.</summary>
    public static SceneObject AddEmptyPlace(this SceneObject grid) => grid.AddElement("Empty", static made =>
        made.Add<Picture>(static place => (place.Sprite, place.Color, place.TakesHits) = (Frames.Row, Color.White.WithAlpha(EmptyPlace), false)));

    static SceneObject AddScrolling(this SceneObject parent, Color? ground, Action<SceneObject> arrange)
    {
        SceneObject content = null!;
        parent.AddElement("List", made =>
        {
            made.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            made.StandInColumn(0);
            var viewport = SceneObject.ForInterface("Viewport", made);
            viewport.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            content = AddContent(viewport);
            arrange(content);
            var above = viewport.AddCover("More above", Frames.Fade);
            var below = viewport.AddCover("More below", Frames.Fade);
            above.Rect.LocalScale = new(1, -1, 1);
            above.Color = below.Color = ground ?? Style.Ivory;
            var view = viewport.Add<ScrollView>(view => (view.Content, view.Horizontal) = (content.Rect, false));
            var (thumb, grip) = AddThumb(made, view);
            viewport.Add<ListFrame>(frame => (frame.View, frame.Above, frame.Below, frame.Thumb, frame.Grip) = (view, above, below, thumb, grip));
        });
        return content;
    }

    static (Picture Thumb, Graphic Grip) AddThumb(SceneObject list, ScrollView view)
    {
        var thumb = list.AddCover("Thumb", Frames.ScrollThumb);
        thumb.Color = Style.ScrollThumb;
        thumb.Object.Add<ScrollThumb>(handle => (handle.View, handle.CanBeSelected) = (view, false));
        // Easier to hit than it is to see.
        var grip = SceneObject.ForInterface("Grip", thumb.Object);
        grip.Rect.Fill(-GripOutset, 0, -GripOutset);
        return (thumb, grip.Add<HitArea>());
    }

    static SceneObject AddContent(SceneObject viewport)
    {
        var content = SceneObject.ForInterface("Content", viewport);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.Rect.SizeOffset = default;
        return content;
    }
}
