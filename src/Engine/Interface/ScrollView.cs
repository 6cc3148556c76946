using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>Shows a part of its content, which can be dragged, thrown and turned with the wheel.</summary>
public sealed class ScrollView : Component, IBeforeDrag, IBeginDrag, IDrag, IEndDrag, IScroll, ILateFrame
{
    // Slower than this, in units per second, or nearer is at rest.
    const float LeastSpeed = 1;
    const float LeastWay = 0.05f;

    // The part of a turn of the wheel that is left after a second, and of the speed of thrown content.
    const float WheelRest = 1e-7f;
    const float Deceleration = 0.135f;

    // Seconds that stretched content takes to come back.
    const float Elasticity = 0.1f;

    Vector2 velocity, lastPosition, grip;
    // What the wheel has asked for and the content has not done yet.
    Vector2 wheelWay;
    Vector2 reported = new(0, 1);
    bool isDragged;

    /// <summary>What is moved: a direct child of the viewport. Smaller content lies where its pivot says.</summary>
    public UIRect Content { get; set; } = null!;

    /// <summary>Where the content is seen; the view's own rectangle unless told otherwise.</summary>
    public UIRect Viewport { get; set; } = null!;

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Whether content that is thrown goes on.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Units of the canvas for one notch of the wheel.</summary>
    public float WheelStep { get; set; } = 150;

    /// <summary>Tells the normalised position, once in every frame in which it has changed; in the first one, if it isn't the upper left.</summary>
    public WidgetEvent<Vector2> Scrolled { get; } = new();

    /// <summary>Whether it is dragged or still on its way.</summary>
    public bool IsMoving => isDragged || velocity != Vector2.Zero || wheelWay != Vector2.Zero;

    /// <summary>How far the content would still go by itself if nothing stopped it.</summary>
    public Vector2 WayToRest => Inertia ? velocity / -MathF.Log(Deceleration) : Vector2.Zero;

    /// <summary>
    /// (0, 0) shows the left and lower end, (1, 1) the right and upper one; beyond that the content is stretched. Content
    /// that fits counts as shown from its upper left.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Layout.RebuildAll();
            return new(PositionAlong(Axis.Horizontal), PositionAlong(Axis.Vertical));
        }
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    public float HorizontalPosition { get => NormalizedPosition.X; set => MoveTo(Axis.Horizontal, value); }
    public float VerticalPosition { get => NormalizedPosition.Y; set => MoveTo(Axis.Vertical, value); }

    /// <summary>Lets moving content rest where it is.</summary>
    public void Stop() => velocity = wheelWay = Vector2.Zero;

    public void OnBeforeDrag(PointerEvent pointer) => Stop();

    public void OnBeginDrag(PointerEvent pointer)
    {
        isDragged = true;
        grip = Content.AnchoredPosition - PointIn(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDragged) return;

        var position = Content.AnchoredPosition;
        var wanted = grip + PointIn(pointer);
        if (Horizontal) position.X = wanted.X;
        if (Vertical) position.Y = wanted.Y;

        var excess = ExcessAt(position);
        if (Movement == ScrollMovement.Clamped) position -= excess;
        else if (Movement == ScrollMovement.Elastic)
            position -= excess - new Vector2(Stretched(Axis.Horizontal, excess.X), Stretched(Axis.Vertical, excess.Y));
        Content.AnchoredPosition = position;
    }

    public void OnEndDrag(PointerEvent pointer) => isDragged = false;

    public void OnScroll(PointerEvent pointer)
    {
        Layout.RebuildAll();
        velocity = Vector2.Zero;
        // A plain wheel also turns what can only move sideways: down is on.
        var notches = pointer.Wheel;
        if (!Vertical && notches.X == 0) notches.X = -notches.Y;
        wheelWay -= new Vector2(Horizontal ? notches.X : 0, Vertical ? notches.Y : 0) * WheelStep;
        if (Movement != ScrollMovement.Free) wheelWay -= ExcessAt(Content.AnchoredPosition + wheelWay);
    }

    void ILateFrame.LateFrame()
    {
        if (Clock.Delta > 0)
        {
            if (isDragged) FollowSpeed();
            else if (wheelWay != Vector2.Zero) FollowWheel();
            else Glide();
        }
        lastPosition = Content.AnchoredPosition;

        var position = new Vector2(PositionAlong(Axis.Horizontal), PositionAlong(Axis.Vertical));
        if (position.IsNear(reported)) return;

        reported = position;
        Scrolled.Invoke(position);
    }

    protected internal override void OnCreated()
    {
        Viewport ??= Rect;
        Viewport.Object.GetOrAdd<ClipArea>();
        // Between the rows there is nothing that a drag could begin on.
        if (!Get<Graphic>().Exists()) Object.Add<HitArea>();
    }

    protected internal override void OnDisabled()
    {
        isDragged = false;
        Stop();
    }

    /// <summary>Remembers how fast the pointer moves the content, so that it goes on like that when it is let go.</summary>
    void FollowSpeed()
    {
        if (!Inertia) return;

        var speed = (Content.AnchoredPosition - lastPosition) / Clock.Delta;
        velocity = Vector2.Lerp(velocity, speed, MathF.Min(1, Clock.Delta * 10));
    }

    void FollowWheel()
    {
        var left = wheelWay.Length() < LeastWay ? Vector2.Zero : wheelWay * MathF.Pow(WheelRest, Clock.Delta);
        Content.AnchoredPosition += wheelWay - left;
        wheelWay = left;
    }

    void Glide()
    {
        var position = Content.AnchoredPosition;
        var excess = Movement == ScrollMovement.Free ? Vector2.Zero : ExcessAt(position);
        if (velocity == Vector2.Zero && excess == Vector2.Zero) return;

        position = new(Glide(position.X, excess.X, ref velocity.X), Glide(position.Y, excess.Y, ref velocity.Y));
        if (Movement == ScrollMovement.Clamped) position -= ExcessAt(position);
        Content.AnchoredPosition = position;
    }

    float Glide(float position, float excess, ref float speed)
    {
        if (excess != 0 && Movement == ScrollMovement.Elastic)
        {
            var next = Spring.Approach(position, position - excess, ref speed, Elasticity, Clock.Delta);
            if (MathF.Abs(next - position + excess) > LeastWay || MathF.Abs(speed) > LeastSpeed) return next;

            speed = 0;
            return position - excess;
        }
        speed *= MathF.Pow(Deceleration, Clock.Delta);
        if (MathF.Abs(speed) < LeastSpeed) speed = 0;
        return position + speed * Clock.Delta;
    }

    float PositionAlong(Axis axis)
    {
        var (start, hidden) = PlaceAlong(axis);
        return hidden > 0 ? -start / hidden : axis == Axis.Horizontal ? 0 : 1;
    }

    void MoveTo(Axis axis, float normalized)
    {
        Layout.RebuildAll();
        var (start, hidden) = PlaceAlong(axis);
        var position = Content.AnchoredPosition;
        Content.AnchoredPosition = position.With(axis, position.Along(axis) - normalized * hidden - start);
        velocity = velocity.With(axis, 0);
    }

    /// <summary>How far the content would be beyond its end, if it were there.</summary>
    Vector2 ExcessAt(Vector2 position)
    {
        var way = position - Content.AnchoredPosition;
        return new(Horizontal ? ExcessAlong(Axis.Horizontal, way.X) : 0, Vertical ? ExcessAlong(Axis.Vertical, way.Y) : 0);
    }

    float ExcessAlong(Axis axis, float way)
    {
        var (start, hidden) = PlaceAlong(axis);
        start += way;
        return start > 0 ? start : MathF.Min(0, start + hidden);
    }

    /// <summary>Where the content begins as seen from the viewport's left or lower edge, and how much of it can't be seen.</summary>
    (float Start, float Hidden) PlaceAlong(Axis axis)
    {
        var scale = axis == Axis.Horizontal ? Content.LocalScale.X : Content.LocalScale.Y;
        var place = axis == Axis.Horizontal ? Content.LocalPosition.X : Content.LocalPosition.Y;
        var start = place + Content.Area.Min.Along(axis) * scale - Viewport.Area.Min.Along(axis);
        var hidden = Content.Size.Along(axis) * scale - Viewport.Size.Along(axis);
        return hidden > 0 ? (start, hidden) : (start + hidden * Content.Pivot.Along(axis), 0);
    }

    Vector2 PointIn(PointerEvent pointer) => new ScreenPoint(pointer.Position, pointer.Camera).In(Viewport);

    // The farther it is pulled, the less it follows. Content that fits stays where it is.
    float Stretched(Axis axis, float excess) =>
        PlaceAlong(axis).Hidden > 0 ? excess / (1 + MathF.Abs(excess) * 0.55f / Viewport.Size.Along(axis)) * 0.55f : 0;
}
