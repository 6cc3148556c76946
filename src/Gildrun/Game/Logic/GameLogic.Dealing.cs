/*
 * Moves the cards of a new deal to their places and then opens the table for play.
 * AnimateCardsIntoDealPosition gives each flight its own delay, and the last step, the flight of
 * the open waste card or a timer in its stead, calls HandleDealFinished. That method refreshes the
 * buttons, asks for a save and offers toasts and prompts. On a first deal it also leads to the
 * rules, which wait a moment and for the loading screen to go.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Services;
using Gildrun.Trial;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    const float CardDealDuration = 0.2f;
    const float CardDealDelay = 0.02f;

    const float HowToPlayDelay = 0.25f;

    /// <summary>A new player is about to be shown the rules. Until then the buttons rest.</summary>
    public bool waitingForHowToPlayToShow { get; private set; }

    /// <summary>
    /// Set when the rules are closed, not when they are shown, so IsHowToPlayDue stays true for a
    /// player who leaves in between.
    /// </summary>
    bool hasReadHowToPlay;

    /// <summary>A player who has left before the end of the rules gets them once more.</summary>
    public bool IsHowToPlayDue => IsFirstDeal && !hasReadHowToPlay;

    // Whoever asks for a certain deal, or agrees to all beforehand, only tries the game.
    bool IsFirstDeal => stats.numGamesEverStarted <= 1 && !IsPlayingMultiplayerMatch()
        && TrialDeal.Wanted is null && !TrialDeal.IsFromServer && App.Arguments["agree"] is null;

    // The cards of the layout come one after another, then the stock, and from it the card that lies open.
    protected override void AnimateCardsIntoDealPosition()
    {
        playfield.RemoveCardHighlighting();
        base.AnimateCardsIntoDealPosition();
        AudioManager.gameHooks.dealSound.Play();
        Journey.Of(currDeal)?.OnCardsDealt();
        Hud.ShowDailyChallengeToast();
        Hud.AttemptShowDailyStreakToast();
        var tableaus = playfield.tableaus;
        // Each place must hold a card by now, as its top card is used without a test.
        for (var i = 0; i < tableaus.Length; i++)
            AnimateCardIntoPosition(tableaus[i].GetTopCard()!, tableaus[i].Transform.LocalPosition.Z, tableaus[i].layoutCardData.showingFront, CardDealDuration, CardDealDelay * i);

        // The stock starts one step after the last place. With 28 places that one leaves at 0.54
        // s, the stock at 0.56 s, and it lands at 0.76 s.
        var stockDelay = CardDealDelay * tableaus.Length;
        foreach (var card in playfield.stock.cards)
        {
            AnimateCardIntoPosition(card, playfield.stock.GetPositionForCard(card).Z, showFront: false, CardDealDuration, stockDelay);
            SpreadInStock(card, stockDelay + CardDealDuration);
        }
        // Both ways must end in HandleDealFinished, so a deal without an open card gets there by a
        // timer.
        if (WasteA.GetTopCard() is { } open) TurnFirstWasteCard(open, stockDelay + CardDealDuration);
        else KTRTimerManager.instance.StartCountdownTimer(stockDelay + CardDealDuration, _ => HandleDealFinished());
    }

    protected override void HandleDealFinished()
    {
        // The tween or timer may come late, when the deal has been finished early or cleared. The
        // steps below are then left out.
        if (gameState != State.Dealing) return;

        base.HandleDealFinished();
        UpdateClusterElements();
        SetUndoButtonInteraction();
        SetHintButtonInteraction(true);
        if (IsExpeditionDeal()) Expedition.AttemptToShowStreakMeterFTUE();
        GameManager.instance.SaveSoon();
        if (Journey.Current is { ShouldPlayObjectiveIntroAnimation: true }) Hud.inGameHeader.PlayObjectiveIntroAnimation();
        Hud.AttemptToShowDealNumberToast();
        foreach (var played in Events) played.AttemptToShowPlayfieldButtonToast();
        // The stuck prompt gets its turn only if the tap prompt is missing or did not show.
        if (GameManager.instance.tapMovePrompt?.AttemptToShow() is not true) Days.AttemptToShowStuckPromptOnDeal();
        if (IsFirstDeal) ShowHowToPlaySoon();
    }

    void ShowHowToPlaySoon()
    {
        waitingForHowToPlayToShow = true;
        KTRTimerManager.instance.StartCountdownTimer(HowToPlayDelay, _ =>
        {
            waitingForHowToPlayToShow = false;
            // Another deal may have begun during the delay, so the condition is tested again.
            if (!IsFirstDeal) return;
            if (KTRLoadingScreenController.isLoadingScreenVisible)
            {
                // Tries again after another delay, and the flag is set anew within this same call,
                // so the buttons go on resting.
                ShowHowToPlaySoon();
                return;
            }

            var help = Hud.ShowTutorialView(keepOpenUntilEnd: true, startingPage: 0);
            help.SetOnCloseButtonPressed(() =>
            {
                hasReadHowToPlay = true;
                GameManager.instance.SaveSoon();
                KTRAnalyticsManager.instance.LogEvent(
                    AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.HOW_TO_PLAY_FIRST_RUN_HID, "Last page viewed", (help.GetCurrentPageIndex() + 1).ToString());
            });
        });
    }

    void SpreadInStock(KTRCard card, float delay)
    {
        var target = playfield.stock.GetPositionForCard(card);
        // Starts at the depth of the target, so that only the place within the plane changes
        // during the slide.
        var start = playfield.stock.Transform.LocalPosition with { Z = target.Z };
        new KTRPositionTweener(start, target, card.Transform,
            new(DEFAULT_CARD_TRAVEL_TIME, delay, Easing.IOSEaseInOut)).Start();
    }

    void TurnFirstWasteCard(KTRCard card, float delay)
    {
        var target = WasteA.GetPositionForCard(card);
        var start = playfield.stock.Transform.LocalPosition with { Z = target.Z };
        var tweener = new KTRPositionTweener(start, target, card.Transform,
            new(DEFAULT_CARD_TRAVEL_TIME, delay, Easing.QuadOut, HandleDealFinished));
        // Turns the card when its flight begins, not when the tween is made, so it stays covered
        // through the delay.
        tweener.onTweenBegan += () => card.FlipToSide(Side.Front, animate: true);
        tweener.Start();
    }
}
