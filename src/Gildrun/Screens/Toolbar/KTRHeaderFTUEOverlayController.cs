/*
 * Puts the spotlight on the settings button of the toolbar layout in view, and calls dismissed
 * when the player goes on.
 */
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Shows a new player where the settings are.</summary>
public sealed class KTRHeaderFTUEOverlayController : SpotlightUI
{
    public Action? dismissed { get; set; }

    protected override UIRect Target => UIManager.instance.toolBar.GetButtonRect(KTRToolbarButtons.Settings);

    public override void ViewWillBeShown()
    {
        SetText(LocKey.KTR.UI_FTUE_OVERLAY_SETTINGS);
        base.ViewWillBeShown();
    }

    protected override void LeadOn()
    {
        // The base ends the spotlight first, so dismissed finds it already done.
        base.LeadOn();
        dismissed?.Invoke();
    }
}
