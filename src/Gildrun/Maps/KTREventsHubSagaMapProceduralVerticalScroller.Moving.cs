using Gildrun.Core;

namespace Gildrun.Maps;

public sealed partial class KTREventsHubSagaMapProceduralVerticalScroller : IPointerClick, IBeforeDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>How soon the map is where it goes by itself, in seconds.</summary>
    const float autoScrollTime = 0.2f;

    /// <summary>What is left of the speed after a second without a push.</summary>
    const float scrollDeceleration = 0.1f;

    // In units, and units in a second: nobody sees less.
    const float LeastWay = 1, LeastSpeed = 30;

    // The full rate, a little longer than the movement.
    const float FullRateTime = 0.1f;

    // What the middle of the window shows, counted from the first level upwards.
    float height;

    // The same before the map's ends have limited it. They lie elsewhere in a window of another shape.
    float wantedHeight;

    float speed, lastHeight, grip;
    float? target;
    int? targetLevel;
    bool isHeld;

    public bool IsInteractable { get; private set; } = true;

    /// <summary>Whether the map is on its way to a level.</summary>
    public bool autoScrolling => targetLevel is not null;

    public void SetInteractable(bool argInteractable)
    {
        IsInteractable = argInteractable;
        isHeld = false;
    }

    /// <summary>Goes to a level by itself.</summary>
    public void SetUpAutoScrollToLevel(int level) => (targetLevel, target) = (level, Limit(GetRestingHeight(level)));

    public void OnPointerClick(PointerEvent pointer) => map.FinishTransition();

    public void OnBeforeDrag(PointerEvent pointer)
    {
        if (IsInteractable) StopMoving();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        isHeld = IsInteractable;
        grip = height + pointer.Position.Y * pixel;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (isHeld) MoveTo(grip - pointer.Position.Y * pixel);
    }

    public void OnEndDrag(PointerEvent pointer) => isHeld = false;

    public void OnScroll(PointerEvent pointer)
    {
        if (!IsInteractable || isHeld) return;

        targetLevel = null;
        target = Limit((target ?? height) + pointer.Wheel.Y * MapPlan.LevelDistance);
    }

    void IEachFrame.EachFrame()
    {
        if (Clock.Delta <= 0) return;

        if (isHeld) speed = float.Lerp(speed, (height - lastHeight) / Clock.Delta, MathF.Min(1, Clock.Delta * 10));
        else if (target is { } end) GoTo(end);
        else if (speed != 0) Glide();
        lastHeight = height;
    }

    protected override void OnDisabled() => StopMoving();

    void StopMoving()
    {
        (isHeld, speed, target, targetLevel) = (false, 0, null, null);
        lastHeight = height;
    }

    void GoTo(float end)
    {
        MoveTo(Spring.Approach(height, end, ref speed, autoScrollTime, Clock.Delta));
        if (MathF.Abs(height - end) > LeastWay || MathF.Abs(speed) > LeastSpeed) return;

        MoveTo(end);
        StopMoving();
    }

    void Glide()
    {
        var wanted = height + speed * Clock.Delta;
        MoveTo(wanted);
        speed *= MathF.Pow(scrollDeceleration, Clock.Delta);
        // At an end it stands at once.
        if (height != wanted || MathF.Abs(speed) < LeastSpeed) speed = 0;
    }

    void MoveTo(float wanted)
    {
        wantedHeight = height = Limit(wanted);
        ShowElements();
        KTRFrameRateLimiter.Current?.ResetTimer(FullRateTime);
    }
}
