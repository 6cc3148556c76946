/*
 * Sends removed cards off the table and carries the game on when they are gone. FlyAway starts one
 * flight for a lone card or two for a pair, to opposite sides, then plays the sounds and sets a
 * timer for cleared rows. The end of each flight calls HandleCardHasLeft, which either finishes a
 * won game or looks for moves left.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Game;

// Cards that leave the table fly off in an arc. Each pair sounds higher than the one before.
public sealed partial class GameLogic
{
    const float TABLEAU_TO_WASTE_TRAVEL_TIME = 0.625f;
    const float TABLEAU_TO_WASTE_SPIN_TIME = 0.5625f;
    const float SpinRevolutions = 2;

    // How far the arc rises, as a share of the window's height.
    const float ArcHeight = 0.3f;

    /// <summary>
    /// Index of the next match sound. It carries over from pair to pair, and the moves that bring
    /// in extra cards or a wildcard set it back to 0.
    /// </summary>
    int soundProgressionIndex;

    /// <summary>The pair has met, or a King goes.</summary>
    void FlyAway(Removal match)
    {
        if (sparklesWithNextMatch) Sparkle(match);
        FlyOffscreen(match.CardA, goLeft: true);
        if (match.CardB.Exists()) FlyOffscreen(match.CardB, goLeft: false);
        // What an expedition's level leaves in the stock brings coins first.
        if (match.WinsGame) playfield.ClearRest(keepsStock: IsExpeditionDeal());
        if (match.Earned is { } earned) Hud.expeditionTable.ShowEarnings(match.CardB.OrNull() ?? match.CardA, earned, hasRowEffect: !Settings.isReducedAnimationsEnabled);
        PlayProgressionSound();
        if (match.CardA.IsWildcard() || match.CardB.IsWildcard()) AudioManager.gameHooks.wildCardUseSound.Play();
        if (match.RowsAfter != match.RowsBefore || match.WinsGame)
            KTRTimerManager.instance.StartCountdownTimer(ROW_CLEAR_ANIM_DELAY, _ =>
            {
                if (!Settings.isReducedAnimationsEnabled) CelebrateClearedRow(match);
                TellWhatIsLeft(match);
            });
        playfield.UpdateCardHighlighting();
    }

    void FlyOffscreen(KTRCard card, bool goLeft)
    {
        var start = card.Transform.LocalPosition;
        var end = playfield.GetMatchedCardOffscreenPosition(goLeft, start.Z);
        // Middle point of the curve: with a height of 1000 it lies 300 above the start, at the x
        // of the exit.
        var top = new Vector3(end.X, start.Y + ArcHeight * playfield.positioner.cameraRect.Height, start.Z);
        new KTRBezierCurvePositionTweener(new(start, top, end), card.Transform,
            new(TABLEAU_TO_WASTE_TRAVEL_TIME, OnComplete: () => HandleCardHasLeft(card))).Start();
        // Only the spin may be left out. The flight must run even with reduced animations, since
        // its end is what carries the game on.
        if (Settings.isReducedAnimationsEnabled) return;

        new KTRSpinTween(SpinRevolutions, card.Transform, new(TABLEAU_TO_WASTE_SPIN_TIME), rotateZ: true).Start();
    }

    void HandleCardHasLeft(KTRCard card)
    {
        card.SetVisibility(false);
        card.Transform.Position = playfield.GetFoundationOffscreenPosition();
        // Only the card noted as pending ends the game; the other one of its pair goes the usual
        // way.
        if (card == gameWonPendingCardAnim) OnGameWon();
        else CheckForMovesLeft();
    }

    void PlayProgressionSound()
    {
        var sounds = AudioManager.gameHooks.matchCardsClearingProgressiveSounds;
        if (soundProgressionIndex < sounds.Length) sounds[soundProgressionIndex].Play();
        // With five sounds the index climbs from 0 to 4 and stays there, so longer rows of matches
        // repeat the last one.
        soundProgressionIndex = Math.Min(soundProgressionIndex + 1, sounds.Length - 1);
    }
}
