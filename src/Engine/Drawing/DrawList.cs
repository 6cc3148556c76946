/*
 * Keeps the cameras and drawn things that have registered, and paints them back to front. A frame
 * sorts the cameras by depth, draws each one's view to its target or the screen, and ends with the
 * overlays. For each view, the visible things are gathered into one shared array, sorted, painted
 * and cleared away again. Cameras with an angle of view get a second sorting, by which flat thing
 * covers which.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Program;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Everything that can be seen, and the cameras that look at it.</summary>
static class DrawList
{
    /// <summary>The place of something in the order in which a camera draws.</summary>
    readonly record struct Place(IDrawn Thing, int Order, float Distance, int InTree, int Index) : IComparable<Place>
    {
        public int CompareTo(Place other)
        {
            // The lower order is drawn first. Within one order the farther thing comes first: of
            // distances 10 and 4, the one at 10 is painted, then the one at 4 over it.
            if (Order != other.Order) return Order.CompareTo(other.Order);
            if (Distance != other.Distance) return other.Distance.CompareTo(Distance);
            // Two on one object are drawn as they came: without this, sorting could swap them from frame to frame.
            return InTree != other.InTree ? InTree.CompareTo(other.InTree) : Index.CompareTo(other.Index);
        }
    }

    static readonly Painter painter = new();
    static readonly List<Camera> cameras = [];
    static readonly List<IDrawn> things = [];

    /// <summary>
    /// Shared by all views and the overlays, and valid only from sorting to the clearing after the
    /// last draw. Only the first count entries mean anything, so one view must be finished before
    /// the next begins.
    /// </summary>
    static Place[] seen = new Place[256];
    static readonly PanelOrder cover = new();
    static Place[] seenByDistance = [];

    /// <summary>All live ones, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> Cameras
    {
        get
        {
            SortCameras();
            return cameras;
        }
    }

    public static void Add(Camera camera) => cameras.Add(camera);
    public static void Remove(Camera camera) => cameras.Remove(camera);

    public static void Add(IDrawn thing)
    {
        things.Add(thing);
        Redraw.Request();
    }

    public static void Remove(IDrawn thing)
    {
        things.Remove(thing);
        Redraw.Request();
    }

    /// <summary>Draws one frame: what all cameras see by their depth, then what lies over everything.</summary>
    public static void Draw(SKCanvas screen)
    {
        SortCameras();
        // The screen is wiped here unless the first camera does it itself, which takes both a
        // color clear and the screen as its target. Otherwise the last frame would show through.
        if (cameras.Count == 0 || cameras[0] is not { Clear: CameraClear.Color, Target: null }) screen.Clear(SKColors.Black);
        foreach (var camera in cameras) Draw(camera, camera.Target.Exists() ? camera.Target.Canvas : screen);
        DrawOverlays(screen);
    }

    /// <summary>Draws what one camera sees.</summary>
    public static void Draw(Camera camera, SKCanvas canvas)
    {
        if (camera.Clear == CameraClear.Color) canvas.Clear(camera.ClearColor.ToSkia());

        var count = Sort(camera);
        painter.Begin(canvas, camera.WorldToPixels, camera.Transform.Position);
        // Needs the array already sorted by distance, since things that aren't flat keep their
        // place from it.
        if (camera.AngleOfView > 0) SortByCover(camera, count);
        for (var i = 0; i < count; i++) Draw(seen[i].Thing);
        painter.End();
        // Drops the references, so that the array doesn't keep removed things alive.
        Array.Clear(seen, 0, count);
    }

    static void DrawOverlays(SKCanvas screen)
    {
        var count = 0;
        TreeOrder.Refresh();
        foreach (var thing in things)
            if (thing.IsOverlay) See(new(thing, thing.Order, 0, thing.Object.OrderInTree, count), ref count);
        Array.Sort(seen, 0, count);
        // Overlays count y upward from the lower edge, the canvas downward from the upper one. On
        // a screen 800 high, y = 100 becomes -100 + 800 = 700.
        painter.Begin(screen, Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(0, Screen.Height, 0));
        for (var i = 0; i < count; i++) Draw(seen[i].Thing);
        painter.End();
        Array.Clear(seen, 0, count);
    }

    static int Sort(Camera camera)
    {
        TreeOrder.Refresh();
        var count = 0;
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Transform.Rotation);
        var nearest = Vector3.Dot(camera.Transform.Position, forward);
        foreach (var thing in things)
        {
            if (thing.IsOverlay || !thing.IsSeenBy(camera)) continue;

            // Measured along the line of sight, not straight to the object. A camera at z = -10
            // looking along z sees an object at z = 5 at distance 5 - (-10) = 15, however far it
            // is to the side.
            var distance = Vector3.Dot(thing.Object.Transform.Position, forward) - nearest;
            if (distance >= camera.Near && distance <= camera.Far)
                See(new(thing, thing.Order, distance + thing.DepthBias, thing.Object.OrderInTree, count), ref count);
        }
        Array.Sort(seen, 0, count);
        return count;
    }

    static void SortByCover(Camera camera, int count)
    {
        if (seenByDistance.Length < count) seenByDistance = new Place[seen.Length];
        var toPixels = camera.WorldToPixels;
        cover.Begin(count);
        // Every thing gets a panel, even an empty one, so that the indices that come back match
        // the places in the array.
        for (var i = 0; i < count; i++) cover.Add(PanelOf(seen[i].Thing, camera.Transform.Position, toPixels));
        // The new order refers to the old places, so they are copied first; writing within one
        // array would overwrite entries still to be read.
        Array.Copy(seen, seenByDistance, count);
        var order = cover.Sort();
        for (var i = 0; i < count; i++) seen[i] = seenByDistance[order[i]];
        Array.Clear(seenByDistance, 0, count);
    }

    /// <summary>Anything that isn't flat keeps the place that its distance gives it.</summary>
    static Panel PanelOf(IDrawn thing, Vector3 eye, in Matrix4x4 toPixels)
    {
        if (thing is not MeshRenderer { Mesh: { Bounds: { Size: { Z: 0 } size } bounds } }) return default;

        ref readonly var place = ref thing.Object.Transform.Matrix;
        // The corner is moved with the object, while the two edges are directions and only turn
        // and scale with it.
        var corner = Vector3.Transform(bounds.Min, place);
        return new(corner, Vector3.TransformNormal(new(size.X, 0, 0), place), Vector3.TransformNormal(new(0, size.Y, 0), place), eye, toPixels);
    }

    static void See(in Place place, ref int count)
    {
        if (count == seen.Length) Array.Resize(ref seen, count * 2);
        seen[count++] = place;
    }

    static void Draw(IDrawn thing)
    {
        // One thing that fails is logged, and the rest of the frame is still drawn.
        try
        {
            thing.Draw(painter);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{thing.Object.Path} could not be drawn");
        }
    }

    // There are few cameras, and their order seldom changes. The built-in sort would change the order of equal ones.
    static void SortCameras()
    {
        // Each camera moves forward past those with a greater depth and stops at an equal one.
        // Depths 2, 0, 1 become 0, 2, 1 and then 0, 1, 2.
        for (var i = 1; i < cameras.Count; i++)
            for (var k = i; k > 0 && cameras[k - 1].Depth > cameras[k].Depth; k--)
                (cameras[k - 1], cameras[k]) = (cameras[k], cameras[k - 1]);
    }
}
