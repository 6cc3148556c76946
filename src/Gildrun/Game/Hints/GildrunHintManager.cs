/*
 * Shows hints over the table, both those asked for and those that come by themselves after a wait.
 * Both read the sorted list from GetUsefulMovesList: a single hint shows one move and asks for the
 * next when its text is done, while an automatic one shows only the best. Two flags,
 * autoHintsActive and tutorialHintShowing, protect what is on show, and ClearHints does nothing at
 * all while a set flag is not overridden by its caller.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Expedition;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>Finds the useful moves of the present table, in the order in which they are best made, and shows them.</summary>
public sealed partial class GildrunHintManager : KTRHintManager
{
    const float AUTO_HINT_FADE_IN_TIME = 0.5f;
    const float AUTO_HINT_DELAY_STANDARD = 15;
    const float AUTO_HINT_DELAY_STANDARD_EXPEDITION_DRAW = 1;
    const float AUTO_HINT_DELAY_TUTORIAL_NEWBIE = 5;
    const float AUTO_HINT_DELAY_TUTORIAL_EXPERIENCED = 8;

    // In the first deals a sentence comes first; the cards shine when that did not help.
    const float AUTO_HINT_TUTORIAL_CARD_GLOW = 5;

    const float HintFadeTime = 0.25f;
    const float HintReadingTime = 0.5f;

    // A sentence that stays until the player has done what it says.
    bool tutorialHintShowing;
    KTRTimerBase? situationalHintTimer;

    static UIManager Hud => UIManager.instance;

    public override void ClearHints() => ClearHints(forceAutoHints: true, forceTutorialHints: true);

    /// <summary>Keeps what came by itself, and what explains the game, unless told otherwise.</summary>
    public void ClearHints(bool forceAutoHints, bool forceTutorialHints)
    {
        // One protected thing keeps the rest as well: while a tutorial text shows, a call with
        // forceTutorialHints false also leaves glows and flashing buttons as they are.
        if (tutorialHintShowing && !forceTutorialHints || autoHintsActive && !forceAutoHints) return;

        EndHints();
        EndText();
        Hud.drawButton.FlashDrawButton(false);
        Hud.toolBar.FlashWildCardButton(false);
        // While a card group is touched, the glow of the wastes stays. When
        // ToggleHighlightingWasteCards calls ClearHints to switch that glow on, its flag is still
        // false, so this call returns at once and nothing recurses.
        if (!KTRTouchInputManager.instance.IsTouchingCardGroup()) ToggleHighlightingWasteCards(false);
    }

    public void ClearHintsAndGlows()
    {
        ClearHints();
        ClearCardHighlights();
        // Needed after ClearHints, which skips the wastes while cards are touched, as at the start
        // of a drag.
        ToggleHighlightingWasteCards(false);
    }

    /// <summary>Says something over the table, until hints are cleared.</summary>
    public void ShowHintText(string text) => Hud.hintBanner.ShowBannerWithText(text, HintFadeTime);

    public override void ScheduleAutoHints()
    {
        base.ScheduleAutoHints();
        if (Logic.IsExpeditionDeal() && !ExpeditionManager.instance.HasExplainedTable)
            Schedule(ref situationalHintTimer, AUTO_HINT_DELAY_STANDARD_EXPEDITION_DRAW, ExplainTable);
    }

    /// <summary>A sentence that stays until the player has done something.</summary>
    public void ShowSituationalHintText(string text) => ShowTutorialText(text, TimeOfNotice);

    protected override bool CanShowHints() =>
        Logic.gameState == KTRGameLogic.State.Normal && Logic.IsGameInProgress() && !Logic.IsGameBeingReplayed() && !Logic.IsWaitingOnAnimationForGameWon();

    protected override bool CanShowAutoHints() =>
        CanShowHints() && !ShowingHints() && !tutorialHintShowing && !AreCardsHighlighted()
        && !KTRTouchInputManager.instance.IsDraggingCardGroup() && !KTRUIManager.instance.IsViewDisplayed() && !KTRAdManager.instance.isShowingAd;

    /// <summary>
    /// A tutorial deal waits 5 seconds while fewer than two games were ever started, and 8 from
    /// then on. Other deals wait 15.
    /// </summary>
    protected override float GetAutoHintDelay() =>
        !Logic.IsTutorialDeal() ? AUTO_HINT_DELAY_STANDARD
        : Logic.stats.numGamesEverStarted < 2 ? AUTO_HINT_DELAY_TUTORIAL_NEWBIE
        : AUTO_HINT_DELAY_TUTORIAL_EXPERIENCED;

    protected override void CancelHints()
    {
        ClearHints(forceAutoHints: true, forceTutorialHints: false);
        base.CancelHints();
    }

    /// <summary>
    /// Unless the list is empty, moveIndex must lie within it. The callback of the banner asks for
    /// the next index, so hint 0 leads on to 1.
    /// </summary>
    protected override void PerformSingleHint(int moveIndex)
    {
        var moves = GetUsefulMovesList();
        // With no moves the game logic is told, and the banner below still says so. A King has no
        // partner, so its hint leads to its own pile. Other kinds of moves, purchases too, flash
        // the draw button.
        if (moves.Count == 0) Logic.OnOutOfUsefulMoves();
        else if (moves[moveIndex] is { What: UsefulMove.Kind.Match, Card: { } card } match) ShowHintCard(card, (match.Partner.OrNull() ?? card).myStack!.Transform);
        else Hud.drawButton.FlashDrawButton(true);

        Hud.hintBanner.ShowBannerWithText(TextFor(moves, moveIndex), HintFadeTime, HintReadingTime, HintFadeTime, () => DoSingleHint(moveIndex + 1));
    }

    protected override void PerformAutoHint()
    {
        // Reported before the list is read, so the report goes out even when there is no move to
        // show.
        KTRDailyChallengesManager.instance.OnHint(isAutomatic: true);
        if (GetUsefulMovesList() is not [var best, ..]) return;

        if (best.What is UsefulMove.Kind.Draw or UsefulMove.Kind.Recycle) Hud.drawButton.FlashDrawButton(true);
        else if (best.What == UsefulMove.Kind.Match)
        {
            // Old hints go first. The flag then protects the new glows from callers that do not
            // force automatic hints.
            ClearHints(forceAutoHints: true, forceTutorialHints: false);
            autoHintsActive = true;
            PulseGlow(moveGlow, best.Card!);
            if (best.Partner.OrNull() is { } partner) PulseGlow(partnerGlow, partner);
        }
        if (Logic.IsTutorialDeal()) ShowTutorialText(TutorialTextFor(best), TimeOfNotice);
    }

    void ExplainTable()
    {
        // The list is read when the timer fires, not when it was set, as the table may have
        // changed meanwhile. Only if drawing is the best move is anything explained.
        if (GetUsefulMovesList() is [{ What: UsefulMove.Kind.Draw }, ..]) ExpeditionManager.instance.AttemptShowSituationalDrawOrWildcardHint();
    }

    // What nobody has asked for waits until a notice has left the same place.
    static float TimeOfNotice => Hud.toastManager.IsAboveTable ? KTRToastController.SlideDuration : 0;

    void ShowTutorialText(string text, float delay = 0)
    {
        Hud.hintBanner.ShowBannerWithText(text, HintFadeTime, delay: delay);
        // While this is set, CanShowAutoHints refuses further automatic hints; EndText takes it
        // back. ShowHintText leaves it unset, so its text is not protected this way.
        tutorialHintShowing = true;
    }

    void EndText()
    {
        tutorialHintShowing = false;
        Hud.hintBanner.CancelHintUI();
    }

    static string TextFor(IReadOnlyList<UsefulMove> moves, int moveIndex)
    {
        if (moves.Count == 0) return KTRLocalization.Get(LocKey.KTR.NO_USEFUL_MOVES_DETECTED);

        // The first move chooses the sentence, moveIndex only the number: the second of three
        // matches passes 2 and 3. A draw listed behind a King is thus counted like a match.
        return moves[0].What switch
        {
            UsefulMove.Kind.Recycle => KTRLocalization.Get(LocKey.Game.REFRESH_STOCK_HINT),
            UsefulMove.Kind.Draw => KTRLocalization.Get(LocKey.KTR.DRAW_HINT),
            _ => KTRLocalization.Get(LocKey.KTR.MOVE_X_OF_Y, moveIndex + 1, moves.Count),
        };
    }

    /// <summary>
    /// A pair is known by its partner. A King's match has none and falls through to the last arm.
    /// </summary>
    static string TutorialTextFor(UsefulMove move) => move switch
    {
        { What: UsefulMove.Kind.Recycle } => KTRLocalization.Get(LocKey.Game.TUTORIAL_REFRESH_STOCK),
        { What: UsefulMove.Kind.Draw } => KTRLocalization.Get(LocKey.Game.TUTORIAL_DRAW),
        { Partner: { } partner } => KTRLocalization.Get(LocKey.Game.TUTORIAL_VALID_MOVE, KTRCard.GetCardRankName(move.Card!.rank), KTRCard.GetCardRankName(partner.rank)),
        _ => KTRLocalization.Get(LocKey.Game.TUTORIAL_VALID_MOVE_KING),
    };
}
