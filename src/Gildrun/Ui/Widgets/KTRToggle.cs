/*
 * Keeps the icon and the coloured graphics of a toggle in step with its value and usability.
 * Creation, new contents, state changes and value changes end in UpdateColorTargets, which reads
 * IsOn and Interactable afresh and so can be repeated at will.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A toggle with pictures and colours for its states.</summary>
public class KTRToggle : Toggle
{
    public Picture? targetIcon;
    public Sprite? iconOff;
    public Sprite? iconOn;
    public Label? label;
    public KTRToggleColorTarget[] colorTargets = [];

    /// <summary>Hears the toggle and its new value.</summary>
    public Action<KTRToggle, bool>? onToggleValueChanged { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Changed.Add(HandleValueChanged);
        UpdateColorTargets();
    }

    public void SetIsOn(bool value)
    {
        IsOn = value;
        UpdateColorTargets();
    }

    public void InitializeDynamicToggle(string optionText, Sprite? onIcon, Sprite? offIcon)
    {
        if (label.Exists()) label.Text = optionText;
        (iconOn, iconOff) = (onIcon, offIcon);
        UpdateColorTargets();
    }

    protected override void ShowState(ControlState state, bool instant)
    {
        base.ShowState(state, instant);
        UpdateColorTargets();
    }

    protected void UpdateColorTargets()
    {
        // With one of the three missing the picture keeps its sprite, while the colours still
        // follow.
        if (targetIcon.Exists() && iconOff.Exists() && iconOn.Exists()) targetIcon.Sprite = IsOn ? iconOn : iconOff;
        foreach (var target in colorTargets) target.SetColorForState(Interactable, IsOn);
    }

    void HandleValueChanged(bool value)
    {
        // Listeners go first: KTRToggleGroup changes Interactable in its handler, and the colours
        // must show the result.
        onToggleValueChanged.InvokeNullCheck(this, value);
        UpdateColorTargets();
    }
}
