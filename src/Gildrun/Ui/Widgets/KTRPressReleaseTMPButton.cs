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

    void Release()
    {
        if (!isPressed) return;

        isPressed = false;
        onRelease.Invoke();
    }
}
