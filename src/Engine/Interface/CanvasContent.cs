/*
 * Flattens the object tree below a canvas into a list of graphics, each with the index of its
 * innermost group and clip area, so that drawing and hit tests need not walk the tree. The canvas
 * calls Collect when its tree has changed, then Draw or Find as often as it likes. These work out
 * opacity, clip boxes and hits afresh on each call, because such values may change without a new
 * Collect.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>The graphics of a canvas in drawing order, with what groups and clip areas do to them.</summary>
sealed class CanvasContent
{
    /// <summary>
    /// Must be less than every index: SwitchClip relies on it to pop all clips.
    /// </summary>
    const int None = -1;

    readonly record struct Item(Graphic Graphic, int Group, int Clip);

    struct GroupPlace
    {
        public Group Group;
        /// <summary>
        /// Index of the enclosing group, always lower than its own, so one forward pass finds the
        /// outer result ready.
        /// </summary>
        public int Outer;
        public float Alpha;
        public bool TakesHits;
    }

    struct ClipPlace
    {
        public ClipArea Clip;
        public int Outer;
        /// <summary>
        /// Covers this clip alone, not its outer ones, unlike IsHit.
        /// </summary>
        public Rect Box;
        public bool IsHit;
    }

    readonly List<Item> items = [];
    readonly List<GroupPlace> groups = [];
    readonly List<ClipPlace> clips = [];

    public void Collect(Canvas canvas)
    {
        items.Clear();
        groups.Clear();
        clips.Clear();
        Collect(canvas, canvas.Object, None, None);
    }

    /// <param name="only">What is to be drawn, with all below it; without it everything is.</param>
    public void Draw(Painter painter, SceneObject? only = null)
    {
        // By reference, since the list's indexer would give copies. A group of 0.5 within one of
        // 0.5 ends at 0.25.
        foreach (ref var group in CollectionsMarshal.AsSpan(groups))
            group.Alpha = group.Group.Alpha * (group.Outer == None ? 1 : groups[group.Outer].Alpha);
        foreach (ref var clip in CollectionsMarshal.AsSpan(clips)) clip.Box = BoxOf(clip.Clip.Rect, clip.Clip.Rect.Area);

        var present = None;
        foreach (var (graphic, group, clip) in items)
        {
            var alpha = group == None ? 1 : groups[group].Alpha;
            // The list may be older than the destruction of a graphic.
            if (alpha <= 0 || graphic.IsDestroyed || only is not null && !graphic.Object.IsBelow(only)) continue;
            if (clip != None && !clips[clip].Box.Overlaps(BoxOf(graphic.Rect, graphic.DrawnArea))) continue;

            SwitchClip(painter, present, clip);
            present = clip;
            World.Guard(graphic, (graphic, painter, alpha), static drawn => drawn.graphic.Draw(drawn.painter, drawn.alpha));
        }
        // Leaves the painter with as many pops as pushes.
        SwitchClip(painter, present, None);
    }

    /// <summary>The topmost graphic that takes the pointer there.</summary>
    public Graphic? Find(in ScreenPoint point)
    {
        foreach (ref var group in CollectionsMarshal.AsSpan(groups))
            group.TakesHits = group.Group.TakesHits && (group.Outer == None || groups[group.Outer].TakesHits);
        foreach (ref var clip in CollectionsMarshal.AsSpan(clips))
            clip.IsHit = point.IsOn(clip.Clip.Rect) && (clip.Outer == None || clips[clip.Outer].IsHit);

        // Backwards, because what is drawn last lies on top.
        for (var i = items.Count - 1; i >= 0; i--)
        {
            var (graphic, group, clip) = items[i];
            if (!graphic.TakesHits || graphic.IsDestroyed) continue;
            if (group != None && !groups[group].TakesHits || clip != None && !clips[clip].IsHit) continue;
            if (point.IsOn(graphic.Rect)) return graphic;
        }
        return null;
    }

    void Collect(Canvas canvas, SceneObject at, int group, int clip)
    {
        if (!at.ActiveInTree) return;

        if (at.Get<Group>() is { Enabled: true } ownGroup)
        {
            groups.Add(new() { Group = ownGroup, Outer = group });
            group = groups.Count - 1;
        }
        // After the group but before the clip area: an object's own group affects its graphics,
        // its own clip area only its children.
        for (var i = 0; i < at.Components.Count; i++)
        {
            if (at.Components[i] is not Graphic { Enabled: true } graphic) continue;

            graphic.Canvas = canvas;
            items.Add(new(graphic, group, clip));
        }
        if (at.Get<ClipArea>() is { Enabled: true } ownClip)
        {
            clips.Add(new() { Clip = ownClip, Outer = clip });
            clip = clips.Count - 1;
        }
        foreach (var child in at.Children) Collect(canvas, child, group, clip);
    }

    // Areas lie one within the other, so the way to another one leads out to what both have in common, then in again.
    void SwitchClip(Painter painter, int from, int to)
    {
        // With clips 1 and 2 both inside 0, going from 1 to 2 calls itself for 0, which pops 1,
        // then pushes 2.
        while (from > to)
        {
            painter.PopClip();
            from = clips[from].Outer;
        }
        if (to == from) return;
        if (clips[to].Outer != from) SwitchClip(painter, from, clips[to].Outer);

        Span<System.Numerics.Vector3> corners = stackalloc System.Numerics.Vector3[4];
        clips[to].Clip.Rect.GetWorldCorners(corners);
        painter.PushClip(corners);
    }

    /// <summary>
    /// Upright box around the area in world units, without depth; good enough to skip graphics, not
    /// to clip them.
    /// </summary>
    static Rect BoxOf(UIRect rect, Rect area)
    {
        var box = new Bounds(new(area.Center, 0), new(area.Size, 0)).In(rect.Matrix);
        return new(box.Min.X, box.Min.Y, box.Size.X, box.Size.Y);
    }
}
