/*
 * Lights up the streak meter and explains it in words, with one sound as it opens and another as
 * it closes.
 */
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Explains the streak meter.</summary>
public sealed class ExpeditionStreakMeterFTUE : SpotlightUI
{
    /// <summary>
    /// The outline also takes in the reward's plate, which hangs out of the meter.
    /// </summary>
    protected override UIRect Target => UIManager.instance.inGameHeader.StreakMeter.outline;

    public override void ViewWillBeShown()
    {
        SetText(LocKey.Game.EXPEDITION_STREAK_METER_HELP);
        base.ViewWillBeShown();
        AudioManager.gameHooks.streakMeterFTUEShown.Play();
    }

    public override void ViewWillBeDismissed() => AudioManager.gameHooks.streakMeterFTUEClosed.Play();

    public override bool HandleBackButtonPressed()
    {
        LeadOn();
        return true;
    }
}
