using Gildrun.CardGame;
using Gildrun.Services;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    const float STOCK_TO_WASTE_TRAVEL_TIME = 0.25f;
    const float WASTE_DELAY_BEFORE_FLIP = 0.06f;
    const float reshuffleTravelTime = 0.5f;
    const float reshuffleDelayBetween = 0.008f;
    const float reshuffleVerticalStretch = 1.5f;

    // While the waste flies back, moves come too early.
    bool isReshuffleAnimationActive;

    /// <summary>The draw button.</summary>
    public void OnMoveStockButtonPressed()
    {
        FinishRefill();
        if (CanPlayNow() && !IsRecycleToBePaid) HandleMoveMade(NewMove(MoveType.Draw, 0, 0, 0));
    }

    bool CanPlayNow() => IsGameInProgress() && gameState == State.Normal && !Hud.IsViewDisplayed() && !IsWaitingOnAnimationForGameWon();

    /// <summary>Waste A counts: its card can go on to waste B.</summary>
    public bool CanDrawCard() => !playfield.stock.IsEmpty || !WasteA.IsEmpty;

    /// <summary>Whether the stock is used up and may begin anew.</summary>
    public bool CanRefreshStock() => AreStockPileRunsAvailable() && !CanDrawCard() && !WasteB.IsEmpty;

    /// <summary>Whether the stock may begin anew once more in this deal. The first pass needs no leave.</summary>
    public bool AreStockPileRunsAvailable() => IsExpeditionDeal() || logicState.stockPileRunsMade < logicState.stockPileRunsAllowed - 1;

    public int GetStockPileRunsMade() => logicState.stockPileRunsMade;
    public int GetStockPileRunsMadeLastMatch() => logicState.runsMadeOnLastMatch;
    public int GetNumberOfWasteCardsOnLastMatch() => logicState.numWasteCardsOnLastMatch;

    void PerformMoveCardDraw()
    {
        soundProgressionIndex = 0;
        hintManager.ClearHintsAndGlows();
        if (!CanDrawCard())
        {
            StartReshuffleAnimation();
        }
        else
        {
            if (!WasteA.IsEmpty) MoveWasteAToWasteB();
            // A wildcard may have lain on another card.
            if (!playfield.stock.IsEmpty && WasteA.IsEmpty) TransferTopStockCardToWaste(WASTE_DELAY_BEFORE_FLIP);
        }
        if (IsExpeditionDeal() && !IsGameBeingReplayed()) EndRowOfPairs();
        UpdateClusterElements();
    }

    void MoveWasteAToWasteB()
    {
        if (IsExpeditionDeal() && FindBestMatchForCard(WasteA.GetTopCard()!) is not null) Expedition.AttemptShowSituationalUndoHint();
        var card = KTRCardStack.TransferTopCardAlways(WasteA, WasteB)!;
        InsertSubMove(WasteA, WasteB, 1);
        card.CancelAllAnimations();
        playfield.PositionStockCards(animated: false);
        MoveCardToWaste(card, delayBeforeFlip: 0);
        // Two cards that move at once are heard once.
        if (playfield.stock.IsEmpty || !WasteA.IsEmpty) PlayStockFlipSound();
        if (Settings.isAutoHintsEnabled) ShowMissedPartners(card);
    }

    /// <summary>A wildcard could have taken any of them.</summary>
    void ShowMissedPartners(KTRCard card)
    {
        if (!card.IsWildcard())
        {
            if (FindBestMatchForCard(card) is { myStack: not WasteCardStack } missed) ShakeCard(missed, playSound: true);
            return;
        }
        foreach (var partner in FindAllMatchesForCard(card))
            if (partner.myStack is TableauCardStack) ShakeCard(partner, playSound: true);
    }

    void TransferTopStockCardToWaste(float delayBeforeFlip)
    {
        var card = KTRCardStack.TransferTopCardAlways(playfield.stock, WasteA)!;
        InsertSubMove(playfield.stock, WasteA, 1);
        MoveCardToWaste(card, delayBeforeFlip);
        PlayStockFlipSound();
        playfield.PositionStockCards(animated: true);
    }

    void MoveCardToWaste(KTRCard card, float delayBeforeFlip)
    {
        card.FlipToSide(Side.Front, animate: true, delayBeforeFlip);
        var target = card.myStack!.GetPositionForCard(card);
        card.Transform.LocalPosition = card.Transform.LocalPosition with { Z = target.Z };
        card.Transform.MoveTo(target, STOCK_TO_WASTE_TRAVEL_TIME, Easing.QuadOut);
        CheckForMovesLeft();
    }

    /// <summary>Turns waste B over and makes it the stock again.</summary>
    void StartReshuffleAnimation()
    {
        isReshuffleAnimationActive = true;
        AudioManager.gameHooks.reshuffleSound.Play();
        var last = WasteB.cards.Count - 1;
        for (var i = 0; i <= last; i++)
        {
            // The lowest card of the waste becomes the top one of the stock.
            var target = playfield.stock.Transform.LocalPosition - new Vector3(0, 0, DepthStep * (last - i));
            FlyBackToStock(WasteB.cards[i], target, i * reshuffleDelayBetween, i == last ? FinishReshuffle : null);
        }
    }

    static void FlyBackToStock(KTRCard card, Vector3 target, float delay, Action? arrived)
    {
        const float half = reshuffleTravelTime / 2;
        card.CancelAllAnimations();
        card.SetVisibility(true);
        card.FlipToSide(Side.Back, animate: true, delay, reshuffleTravelTime, reshuffleVerticalStretch, Easing.CubeIn, Easing.CubeOut);
        var start = card.Transform.LocalPosition;
        var middle = (start + target) / 2;
        new KTRPositionTweener(start, middle, card.Transform, new(half, delay, Easing.CubeIn)).Start();
        new KTRPositionTweener(middle, target, card.Transform,
            new(half, delay + half, Easing.CubeOut, arrived)).Start();
    }

    /// <summary>Lets the player go on at once: the cards that fly back to the stock belong to it from now on.</summary>
    public void FinishRefill()
    {
        if (isReshuffleAnimationActive) WasteB.GetTopCard()?.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
    }

    void FinishReshuffle()
    {
        InsertSubMove(WasteB, playfield.stock, WasteB.cards.Count);
        KTRCardStack.TransferAllCardsAlways(WasteB, playfield.stock);
        TransferTopStockCardToWaste(delayBeforeFlip: 0);
        InsertMove(MoveType.Recycle, playfield.stock, WasteA, 0);
        logicState.stockPileRunsMade++;
        soundProgressionIndex = 0;
        isReshuffleAnimationActive = false;
        JudgeTask();
        CheckWhetherDrawWins();
        CheckForMovesLeft();
        SetUndoButtonInteraction();
        UpdateClusterElements();
        GameManager.instance.SaveSoon();
    }

    void InsertSubMove(KTRCardStack from, KTRCardStack to, int cards) => InsertMove(MoveType.SubMove, from, to, cards);

    /// <summary>For undo alone: it is not counted as a move.</summary>
    void InsertMove(MoveType type, KTRCardStack from, KTRCardStack to, int cards) =>
        logicState.moveDataStack.Push(NewMove(type, from.stackIndex, to.stackIndex, cards));

    /// <summary>The table has changed, and perhaps nothing can be done any more.</summary>
    void CheckForMovesLeft()
    {
        hintManager.ClearUsefulMovesList();
        CheckOutOfMoves();
    }

    static void PlayStockFlipSound()
    {
        var sounds = AudioManager.gameHooks.flingCardSounds;
        if (sounds.Length > 0) sounds[Dice.Next(0, sounds.Length)].Play();
    }
}
