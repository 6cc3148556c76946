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
    // From the parent's pivot to the point between the anchors, and the own size. They depend on the parent's size
    // only, so a move leaves them alone. Where they are out of date, they are so for all rectangles below.
    Vector2 anchorPoint, size;
    bool isSettled;

    internal UIRect(SceneObject owner) : base(owner) => Changes++;

    /// <summary>Grows whenever any rectangle may have another size.</summary>
    internal static int Changes { get; private set; }

    /// <summary>Whether the rectangle waits for the next layout; see <see cref="Interface.Layout"/>.</summary>
    internal bool AwaitsLayout { get; set; }

    /// <summary>The lower left anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Reshape(ref anchorMin, value); }

    /// <summary>The upper right anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Reshape(ref anchorMax, value); }

    /// <summary>The point, as fractions of its own size, by which the rectangle is placed, turned and scaled.</summary>
    public Vector2 Pivot { get => pivot; set => Reshape(ref pivot, value); }

    /// <summary>From the parent's point between the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    /// <summary>What the rectangle measures beyond the distance of its anchors.</summary>
    public Vector2 SizeOffset { get => sizeOffset; set => Reshape(ref sizeOffset, value); }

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
            return new(anchorPoint + anchoredPosition, depth);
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
    public void SetSize(Axis axis, float length) => SetSize(Size.With(axis, length));

    public void SetSize(Vector2 newSize) => SizeOffset = newSize - (anchorMax - anchorMin) * Outer.Size;

    /// <summary>Ties the rectangle to an edge of its parent, with this distance and this size.</summary>
    public void SetInset(Edge edge, float inset, float length)
    {
        var axis = edge is Edge.Left or Edge.Right ? Axis.Horizontal : Axis.Vertical;
        var far = edge is Edge.Right or Edge.Top;
        var anchor = far ? 1 : 0;
        var at = far ? -inset - length * (1 - pivot.Along(axis)) : inset + length * pivot.Along(axis);
        AnchorMin = anchorMin.With(axis, anchor);
        AnchorMax = anchorMax.With(axis, anchor);
        SizeOffset = sizeOffset.With(axis, length);
        AnchoredPosition = anchoredPosition.With(axis, at);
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

    /// <summary>The box around this rectangle and all active ones below it, as seen from another object.</summary>
    public Bounds BoundsIn(Transform space)
    {
        Vector3 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        Include(space, ref min, ref max);
        return Bounds.FromCorners(min, max);
    }

    internal override void MarkMovedTree()
    {
        Unsettle();
        MarkMoved();
    }

    Rect Outer => (Parent as UIRect)?.Area ?? default;

    void Settle()
    {
        if (isSettled) return;

        var outer = Outer;
        size = (anchorMax - anchorMin) * outer.Size + sizeOffset;
        anchorPoint = outer.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * outer.Size;
        isSettled = true;
    }

    void Unsettle()
    {
        if (!isSettled) return;

        isSettled = false;
        Changes++;
        foreach (var child in Object.Children)
            if (child.Transform is UIRect rect) rect.Unsettle();
    }

    void Reshape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Unsettle();
        MarkMoved();
    }

    void Include(Transform space, ref Vector3 min, ref Vector3 max)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        GetWorldCorners(corners);
        foreach (var corner in corners)
        {
            var seen = space.ToLocal(corner);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
        foreach (var child in Object.Children)
            if (child.Active && child.Transform is UIRect rect) rect.Include(space, ref min, ref max);
    }
}
