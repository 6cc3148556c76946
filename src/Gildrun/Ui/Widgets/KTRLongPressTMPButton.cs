using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A button that also knows a long press; the click that ends one does not count.</summary>
public class KTRLongPressTMPButton : KTRTMPButton
{
    public readonly WidgetEvent onLongPress = new();

    /// <summary>Seconds until a press is a long one.</summary>
    public float longPressTime = 0.75f;

    KTRCountdownTimer? timer;
    bool timedOut;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (timedOut) return;

        base.OnPointerDown(pointer);
        CancelTimer();
        if (!IsInteractable) return;

        timer = KTRTimerManager.instance.StartCountdownTimer(longPressTime, _ => LongPress());
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        // The button always has to look released; only the count ends with a press that was no long one.
        base.OnPointerUp(pointer);
        if (!timedOut) CancelTimer();
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        // The button may have moved away from a resting pointer.
        if (!timedOut && !pointer.Step.IsNear(Vector2.Zero)) CancelTimer();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!timedOut) base.OnPointerClick(pointer);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CancelTimer();
        timedOut = false;
    }

    void LongPress()
    {
        // It may have been switched off while it was held.
        if (!IsInteractable) return;

        timedOut = true;
        timer = KTRTimerManager.instance.StartCountdownTimer(longPressTime, _ => timedOut = false);
        onLongPress.Invoke();
    }

    void CancelTimer()
    {
        timer?.Stop();
        timer = null;
    }
}
