using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>
/// Shows the interface elements below its object, either on a plane of the world that fills the view of a camera, or
/// over everything, with pixels of the screen as units of the world.
/// </summary>
public sealed class Canvas : Component, IDrawn
{
    static readonly List<Canvas> live = [];
    static int changes;

    readonly CanvasContent content = new();
    int contentVersion = -1;

    /// <summary>The one camera that sees it; without one, the canvas lies over everything.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    /// <summary>How far before the camera the canvas lies.</summary>
    public float Distance
    {
        get;
        set
        {
            field = value;
            Place();
        }
    } = 100;

    /// <summary>Higher ones are drawn later.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    }

    /// <summary>Pixels per unit.</summary>
    public float Scale { get; private set; } = 1;

    public bool IsOverlay => !Camera.Exists();

    /// <summary>
    /// What its camera would show of one element alone, in an area of pixels counted from the lower left. Belongs to whoever asks.
    /// </summary>
    public RenderTexture TakePicture(SceneObject element, Rect area)
    {
        var picture = new RenderTexture((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height));
        picture.Clear(Color.Clear);
        picture.Draw(Camera!.WorldToPixels * Matrix4x4.CreateTranslation(-area.Left, area.Top - Camera.PixelHeight, 0), painter => Content.Draw(painter, element));
        return picture;
    }

    /// <summary>Fits the canvas to the view as it is now.</summary>
    internal void Place()
    {
        if (Stage == LifeStage.Building) return;

        var pixels = IsOverlay ? new(Screen.Width, Screen.Height) : new Vector2(Camera!.PixelWidth, Camera.PixelHeight);
        Scale = Get<CanvasScaler>() is { Enabled: true } scaler ? scaler.ScaleFor(pixels) : 1;
        Rect.AnchorMin = Rect.AnchorMax = Vector2.Zero;
        Rect.Pivot = new(0.5f);
        Rect.SizeOffset = pixels / Scale;
        if (IsOverlay)
        {
            Rect.LocalScale = new(Scale);
            Rect.Position = new(pixels / 2, 0);
            return;
        }
        Rect.LocalScale = new(Scale * 2 * Camera!.HalfHeight / pixels.Y);
        Rect.Rotation = Camera.Transform.Rotation;
        Rect.Position = Camera.ScreenToWorld(pixels / 2, Distance);
    }

    internal static void PlaceAll()
    {
        foreach (var canvas in live) canvas.Place();
    }

    /// <summary>To be called when a graphic, or something that shapes graphics, comes or goes.</summary>
    internal static void Outdate()
    {
        changes++;
        Redraw.Request();
    }

    /// <summary>The topmost graphic that takes the pointer at this pixel, or null.</summary>
    internal static Graphic? FindAt(Vector2 point)
    {
        SortLive();
        for (var i = live.Count - 1; i >= 0; i--)
            if (live[i].Find(point) is { } hit) return hit;
        return null;
    }

    float IDrawn.DepthBias => 0;
    bool IDrawn.IsSeenBy(Camera camera) => camera == Camera && camera.Sees(Object);

    void IDrawn.Draw(Painter painter) => Content.Draw(painter);

    protected internal override void OnCreated() => Place();

    protected internal override void OnEnabled()
    {
        live.Add(this);
        DrawList.Add(this);
    }

    protected internal override void OnDisabled()
    {
        live.Remove(this);
        DrawList.Remove(this);
    }

    CanvasContent Content
    {
        get
        {
            var version = changes + TreeOrder.InterfaceVersion;
            if (contentVersion != version) content.Collect(this);
            contentVersion = version;
            return content;
        }
    }

    Graphic? Find(Vector2 point)
    {
        if (IsOverlay) return Content.Find(new(point, null));
        // Nobody can touch what isn't on the screen.
        if (!Camera!.IsLive || Camera.Target.Exists() || !Camera.Sees(Object)) return null;
        return Content.Find(new(point, Camera));
    }

    // As they are drawn, from behind to in front. There are few canvases, and their order seldom changes.
    static void SortLive()
    {
        TreeOrder.Refresh();
        for (var i = 1; i < live.Count; i++)
            for (var k = i; k > 0 && live[k - 1].IsDrawnAfter(live[k]); k--)
                (live[k - 1], live[k]) = (live[k], live[k - 1]);
    }

    bool IsDrawnAfter(Canvas other)
    {
        if (IsOverlay != other.IsOverlay) return IsOverlay;
        if (!IsOverlay && Camera!.Depth != other.Camera!.Depth) return Camera.Depth > other.Camera.Depth;
        if (Order != other.Order) return Order > other.Order;
        if (!IsOverlay && Distance != other.Distance) return Distance < other.Distance;
        return Object.OrderInTree > other.Object.OrderInTree;
    }
}
