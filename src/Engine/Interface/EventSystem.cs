using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>
/// Tells controls what the pointer does to them. While it is switched off, nothing reacts.
/// </summary>
public sealed class EventSystem : Component
{
    // In drag thresholds: a press that is further away makes no double click.
    const float DoubleClickReach = 2;

    /// <summary>Where something was pressed, or nothing that can be, and when it was let go.</summary>
    readonly record struct LastPress(SceneObject? Thing, Vector2 Place, double Time);

    static readonly List<EventSystem> live = [];

    readonly PointerEvent pointer = new();
    // The object below the pointer and all above it, from the innermost out.
    readonly List<SceneObject> entered = [];

    SceneObject? pressed, dragged;
    LastPress? lastPress;
    bool isDown;

    /// <summary>The live one, or null.</summary>
    public static EventSystem? Current => live.Count > 0 ? live[^1] : null;

    /// <summary>How many pixels the pointer must move before a press becomes a drag.</summary>
    public float DragThreshold { get; set => field = MathF.Max(1, value); } = 10;

    /// <summary>The topmost object below the pointer, or null.</summary>
    public SceneObject? Hovered => pointer.Target.OrNull();

    /// <summary>The control that was chosen last, or null.</summary>
    public Selectable? Selected
    {
        get;
        set
        {
            if (field == value) return;

            var former = field;
            field = value;
            former.OrNull()?.Refresh();
            value.OrNull()?.Refresh();
        }
    }

    /// <summary>What came or went below a resting pointer counts as well, so this is called in every frame.</summary>
    internal void Look()
    {
        pointer.Step = Vector2.Zero;
        FindTarget();
    }

    internal void Move(Vector2 position)
    {
        pointer.Step = position - pointer.Position;
        pointer.Position = position;
        FindTarget();
        if (isDown) Drag();
    }

    /// <summary>
    /// Whether a press now would be the second half of a double click whose first half has opened or closed something: it was not
    /// meant for what lies there instead.
    /// </summary>
    internal bool IsSecondHalfOfClick() =>
        lastPress is { } last && Clock.Time - last.Time < Pointer.DoubleClickTime
        && Vector2.Distance(pointer.Position, last.Place) <= DoubleClickReach * DragThreshold
        && FindPressed(FindAt(last.Place).Target) != last.Thing;

    internal void Press()
    {
        Drop();
        Look();
        isDown = true;
        pointer.PressPosition = pointer.Position;
        pointer.IsDragging = pointer.DragsAtOnce = false;

        var target = pointer.Target.OrNull() is { } hit && Group.LetsInteract(hit) ? hit : null;
        pressed = FindPressed(target);
        lastPress = new(FindPressed(pointer.Target), pointer.Position, Clock.Time);
        dragged = Handlers.Find<IDrag>(target);
        Selected = target.OrNull()?.GetInParents<Selectable>() is { CanBeSelected: true } chosen ? chosen : null;
        Handlers.Tell<IPointerDown>(pressed, pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
        Handlers.Tell<IBeforeDrag>(dragged, pointer, static (handler, pointer) => handler.OnBeforeDrag(pointer));
    }

    internal void Release()
    {
        Look();
        End(mayClick: true);
    }

    internal void Scroll(Vector2 notches)
    {
        Look();
        pointer.Wheel = notches;
        Handlers.Tell<IScroll>(Handlers.Find<IScroll>(pointer.Target), pointer, static (handler, pointer) => handler.OnScroll(pointer));
    }

    protected internal override void OnEnabled()
    {
        Current.OrNull()?.LetGo();
        live.Add(this);
        pointer.Position = Pointer.Position;
    }

    protected internal override void OnDisabled()
    {
        live.Remove(this);
        LetGo();
    }

    /// <summary>As if the pointer were gone.</summary>
    internal void LetGo()
    {
        Drop();
        pointer.Target = null;
        Leave(null);
    }

    /// <summary>Ends a press without a click, so that nothing stays pressed or held.</summary>
    void Drop() => End(mayClick: false);

    void Drag()
    {
        if (!dragged.Exists()) return;

        if (!pointer.IsDragging)
        {
            if (!pointer.DragsAtOnce && Vector2.Distance(pointer.Position, pointer.PressPosition) < DragThreshold) return;

            pointer.IsDragging = true;
            // It may have moved what lies there.
            lastPress = null;
            Handlers.Tell<IBeginDrag>(dragged, pointer, static (handler, pointer) => handler.OnBeginDrag(pointer));
        }
        if (pressed != dragged)
        {
            // A list that is dragged by one of its buttons must not press that button too.
            var released = pressed;
            pressed = null;
            Handlers.Tell<IPointerUp>(released, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
        }
        Handlers.Tell<IDrag>(dragged, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    void End(bool mayClick)
    {
        if (!isDown) return;

        isDown = false;
        if (lastPress is { } last) lastPress = last with { Time = Clock.Time };
        var (released, dropped) = (pressed, pointer.IsDragging ? dragged : null);
        pressed = dragged = null;
        Handlers.Tell<IPointerUp>(released, pointer, static (handler, pointer) => handler.OnPointerUp(pointer));
        // The handler may have switched everything off.
        if (mayClick && IsLive && released.Exists() && Group.LetsInteract(released) && released == Handlers.Find<IPointerClick>(pointer.Target))
            Handlers.Tell<IPointerClick>(released, pointer, static (handler, pointer) => handler.OnPointerClick(pointer));
        Handlers.Tell<IEndDrag>(dropped, pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        pointer.IsDragging = false;
    }

    static SceneObject? FindPressed(SceneObject? target) => Handlers.Find<IPointerDown>(target) ?? Handlers.Find<IPointerClick>(target);

    void FindTarget()
    {
        var (target, camera) = FindAt(pointer.Position);
        // A drag goes on in the view in which it began.
        if (!isDown) pointer.Camera = camera;
        if (target == pointer.Target) return;

        pointer.Target = target;
        Leave(target);
        Enter(target);
    }

    static (SceneObject? Target, Camera? Camera) FindAt(Vector2 point)
    {
        if (Canvas.FindAt(point) is { } graphic) return (graphic.Object, graphic.Canvas?.Camera);

        var (box, camera) = HitBox.FindForPointer(point);
        return (box?.Object, camera);
    }

    void Leave(SceneObject? next)
    {
        for (var i = 0; i < entered.Count;)
        {
            var left = entered[i];
            if (next is not null && next.IsBelow(left))
            {
                i++;
                continue;
            }
            entered.RemoveAt(i);
            Handlers.Tell<IPointerExit>(left, pointer, static (handler, pointer) => handler.OnPointerExit(pointer));
        }
    }

    void Enter(SceneObject? target)
    {
        var place = 0;
        for (var above = target; above is not null && !entered.Contains(above); above = above.Parent)
        {
            // An earlier handler may have switched everything off.
            if (pointer.Target != target) return;

            entered.Insert(place++, above);
            Handlers.Tell<IPointerEnter>(above, pointer, static (handler, pointer) => handler.OnPointerEnter(pointer));
        }
    }
}
