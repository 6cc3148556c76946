using System.Numerics;
using Engine.Maths;

namespace Engine.Objects;

/// <summary>
/// The placement of an interface element: a rectangle tied to its parent's by two anchors.
/// Every value can be set, the others follow at once.
/// </summary>
public sealed class UIRect : Transform
{
    static readonly Vector2 Middle = new(0.5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle;
    Vector2 anchoredPosition;
    Vector2 sizeOffset = new(100);
    float depth;
    Vector2 size, place;
    // Size and place depend on the parent's size only, not on its placement in the world.
    bool isPlaced;

    internal UIRect(SceneObject owner) : base(owner) { }

    /// <summary>The lower left anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>The upper right anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point, as fractions of its own size, by which the rectangle is placed, turned and scaled.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>From the parent's point between the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>What the rectangle measures beyond the distance of its anchors.</summary>
    public Vector2 SizeOffset { get => sizeOffset; set => Set(ref sizeOffset, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - pivot * sizeOffset;
        set
        {
            var grown = OffsetMin - value;
            AnchoredPosition -= grown * (Vector2.One - pivot);
            SizeOffset += grown;
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => OffsetMin + sizeOffset;
        set
        {
            var grown = value - OffsetMax;
            AnchoredPosition += grown * pivot;
            SizeOffset += grown;
        }
    }

    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }
    }

    /// <summary>The rectangle as seen from its own pivot.</summary>
    public Rect Area
    {
        get
        {
            Settle();
            return new(-pivot * size, size);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            Settle();
            return new(place, depth);
        }
        set
        {
            var moved = new Vector2(value.X, value.Y) - new Vector2(LocalPosition.X, LocalPosition.Y);
            if (depth != value.Z)
            {
                depth = value.Z;
                MarkMoved();
            }
            AnchoredPosition += moved;
        }
    }

    /// <summary>Gives the rectangle this size along one axis and leaves its anchors alone.</summary>
    public void SetSize(Axis axis, float length)
    {
        var change = length - Along(Size, axis);
        SizeOffset += axis == Axis.Horizontal ? new(change, 0) : new(0, change);
    }

    public void SetSize(Vector2 newSize) => SizeOffset += newSize - Size;

    /// <summary>Ties the rectangle to an edge of its parent, with this distance and this size.</summary>
    public void SetInset(Edge edge, float inset, float length)
    {
        var axis = edge is Edge.Left or Edge.Right ? Axis.Horizontal : Axis.Vertical;
        var far = edge is Edge.Right or Edge.Top;
        var anchor = far ? 1 : 0;
        var at = far ? -inset - length * (1 - Along(pivot, axis)) : inset + length * Along(pivot, axis);
        AnchorMin = With(anchorMin, axis, anchor);
        AnchorMax = With(anchorMax, axis, anchor);
        SizeOffset = With(sizeOffset, axis, length);
        AnchoredPosition = With(anchoredPosition, axis, at);
    }

    /// <summary>Covers the whole parent, less these distances from its edges.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(left, bottom);
        OffsetMax = new(-right, -top);
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = ToWorld(new(area.Left, area.Bottom, 0));
        corners[1] = ToWorld(new(area.Left, area.Top, 0));
        corners[2] = ToWorld(new(area.Right, area.Top, 0));
        corners[3] = ToWorld(new(area.Right, area.Bottom, 0));
    }

    private protected override void MarkOutdated()
    {
        if (isPlaced)
        {
            isPlaced = false;
            foreach (var child in Object.Children)
                if (child.Transform is UIRect rect) rect.Unsettle();
        }
        base.MarkOutdated();
    }

    void Unsettle()
    {
        if (!isPlaced) return;

        isPlaced = false;
        foreach (var child in Object.Children)
            if (child.Transform is UIRect rect) rect.Unsettle();
    }

    private protected override void Place() => Settle();

    void Settle()
    {
        if (isPlaced) return;

        var outer = (Parent as UIRect)?.Area ?? default;
        size = (anchorMax - anchorMin) * outer.Size + sizeOffset;
        place = outer.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * outer.Size + anchoredPosition;
        isPlaced = true;
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkMoved();
    }

    static float Along(Vector2 v, Axis axis) => axis == Axis.Horizontal ? v.X : v.Y;
    static Vector2 With(Vector2 v, Axis axis, float value) => axis == Axis.Horizontal ? new(value, v.Y) : new(v.X, value);
}
