/*
 * Puts the button's disabled colour in place of its normal, highlighted, pressed and selected
 * ones, and restores the saved set afterwards.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Makes a button look disabled while it still takes taps.</summary>
public sealed class KTRButtonVisualDisable : Component
{
    public Button targetButton = null!;

    StateColors colorsWhenEnabled;
    bool _showDisabled;

    public bool showDisabled
    {
        get => _showDisabled;
        set
        {
            // A second true would otherwise save the replaced colours as the enabled ones, and the
            // real ones would be lost.
            if (_showDisabled == value) return;

            _showDisabled = value;
            if (targetButton.Face is ButtonFace face) face.LooksDisabled = value;
            if (value) colorsWhenEnabled = targetButton.Colors;
            var disabled = colorsWhenEnabled.Disabled;
            targetButton.Colors = value
                ? colorsWhenEnabled with { Normal = disabled, Highlighted = disabled, Pressed = disabled, Selected = disabled }
                : colorsWhenEnabled;
        }
    }
}
