/*
 * Reports a press and the letting go that ends it. Pointer up, pointer exit, disabling and a state
 * that leaves the button unusable lead to Release, where isPressed keeps one press from being
 * released twice.
 */
namespace Gildrun.Ui;

/// <summary>A button that tells when it is pressed and when it is let go.</summary>
public class KTRPressReleaseTMPButton : KTRTMPButton
{
    public readonly WidgetEvent onPress = new();
    public readonly WidgetEvent onRelease = new();

    bool isPressed;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsInteractable) return;

        isPressed = true;
        onPress.Invoke();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        Release();
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        Release();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Release();
    }

    protected override void ShowState(ControlState state, bool instant)
    {
        base.ShowState(state, instant);
        if (!IsInteractable) Release();
    }

    void Release()
    {
        if (!isPressed) return;

        // Cleared before the event, so that a listener that disables the button comes back here
        // and finds nothing to release.
        isPressed = false;
        onRelease.Invoke();
    }
}
