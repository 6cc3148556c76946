using Gildrun.Celebrations;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Trial;

/// <summary>The large words after a win, of which this game shows the small ones: those of praise, then those for experience.</summary>
static class TrialVictory
{
    public static void Show()
    {
        var (hud, steps) = (UIManager.instance, new KTRWinningSequenceQueue());
        // As after a win.
        hud.ShowHUD(false);
        GameManager.instance.playfield.deck.SetCardsVisiblity(false);
        steps.Enqueue(
            new KTRVictoryAnimationSequence(hud.youWinVictoryAnimation,
                KTRLocalization.Get(LocKey.KTR.CONGRATULATIONS_HEADER), KTRLocalization.Get(LocKey.KTR.CONGRATULATIONS_YOU_WON), gotNewRecord: false),
            new KTRVictoryExperienceAnimationSequence(hud.youWinVictoryAnimation, KTRProgressionManager.instance.AddExpForGameWon()));
        steps.BeginSequences(() =>
        {
            hud.ShowHUD(true);
            GameManager.instance.gameLogic.DealNextGame();
        });
    }
}
