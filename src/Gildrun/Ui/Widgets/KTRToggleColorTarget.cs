namespace Gildrun.Ui;

/// <summary>A graphic whose colour tells whether a toggle is on and whether it can be used.</summary>
public sealed class KTRToggleColorTarget
{
    public required Graphic graphic;
    public Color activeOnColor = Color.White;
    public Color activeOffColor = Color.White;
    public Color inactiveOnColor = Color.White;
    public Color inactiveOffColor = Color.White;

    public Color GetColorForState(bool interactable, bool isOn) => (interactable, isOn) switch
    {
        (true, true) => activeOnColor,
        (true, false) => activeOffColor,
        (false, true) => inactiveOnColor,
        (false, false) => inactiveOffColor,
    };

    public void SetColorForState(bool interactable, bool isOn) => graphic.Color = GetColorForState(interactable, isOn);
}
