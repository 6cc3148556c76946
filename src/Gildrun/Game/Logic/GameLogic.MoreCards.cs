/*
 * Brings extra cards under the stock and wildcards onto WasteA, and takes them back on undo. A
 * card changes its stack first and is animated afterwards, so the rules already see it in its new
 * place while it flies. Every such change is also logged as a movement, and UndoMovement reads the
 * type, source stack and count from there to reverse it. Purchased cards and those from the streak
 * meter share AddExtraCards, but only the latter fly in from the meter.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Services;

namespace Gildrun.Game;

// Cards that join a game: wildcards, and those of the second deck. What the streak meter brings belongs to the pair that filled it.
public sealed partial class GameLogic
{
    const float DOUBLE_CARD_AWARD_DELAY = 0.25f;
    const float extraCardRewardAnimationDuration = 1.5f, wildCardRewardAnimationDuration = 0.45f;
    const float extraCardPerpendicularCurveOffset = 300, rewardAnimationStartingScaleFactor = 0.333f;

    void PerformMoveAddExtraCard(int count)
    {
        soundProgressionIndex = 0;
        hintManager.ClearHintsAndGlows();
        // Counts one draw, however many cards it brings.
        logicState.extraCardDraws++;
        AddExtraCards(count);
        UpdateClusterElements();
        CheckForMovesLeft();
    }

    void PerformMoveWildcardPurchase()
    {
        soundProgressionIndex = 0;
        hintManager.ClearHintsAndGlows();
        logicState.wildCardsUsed++;
        // The wildcard stack must not be empty here; the caller has to see to that.
        var card = playfield.wildcardStack.GetTopCard()!;
        MoveCardBetweenStacks(card, WasteA, playfield.GetMatchedCardOffscreenPosition(IsLeftHanded, ReturningDepth), setZAtEnd: true);
        UpdateClusterElements();
        CheckForMovesLeft();
    }

    /// <summary>Puts cards of the second deck under the stock. When nothing lies open, the first of them is turned over.</summary>
    List<KTRCard> AddExtraCards(int count)
    {
        var added = new List<KTRCard>();
        // Ends early when the second deck runs out, so the returned list may be shorter than
        // count.
        while (added.Count < count && playfield.extraCardsStack.GetTopCard() is { } card)
        {
            playfield.extraCardsStack.RemoveAlways(card);
            playfield.stock.AddToBottom(card);
            card.CancelAllAnimations();
            card.Transform.LocalPosition = playfield.stock.GetPositionForCard(card);
            added.Add(card);
        }
        // Undo relies on this number. If A and then B went under the stock, B lies lowest and is
        // taken back first, then A, which restores their order in the second deck.
        InsertSubMove(playfield.extraCardsStack, playfield.stock, added.Count);
        playfield.stock.SetMaxCardsVisible();
        playfield.PositionStockCards(animated: false);
        if (WasteA.IsEmpty) TransferTopStockCardToWaste(WASTE_DELAY_BEFORE_FLIP);
        return added;
    }

    /// <summary>They are in play at once, and fly there from the streak meter.</summary>
    void GiveCards(EarnedReward reward)
    {
        var hooks = AudioManager.gameHooks;
        if (reward.Type == ExpeditionRewardType.ExtraCard)
        {
            var cards = AddExtraCards(reward.Amount);
            foreach (var (i, card) in cards.Index()) FlyInFromMeter(card, i, extraCardRewardAnimationDuration);
            PlayLandingSound(extraCardRewardAnimationDuration, reward.IsDoubled ? hooks.streakEarnCardBonus03Land : hooks.streakEarnCard03Land);
        }
        else
        {
            for (var i = 0; i < reward.Amount && playfield.wildcardStack.GetTopCard() is { } card; i++)
            {
                KTRCardStack.TransferTopCardAlways(playfield.wildcardStack, WasteA);
                // One entry for each wildcard, as undoing such an entry takes back a single card.
                InsertMove(MoveType.WildcardReward, playfield.wildcardStack, WasteA, 1);
                FlyInFromMeter(card, i, wildCardRewardAnimationDuration);
            }
            PlayLandingSound(wildCardRewardAnimationDuration, reward.IsDoubled ? hooks.streakEarnWildCardBonus03Land : hooks.streakEarnWildCard03Land);
        }
        UpdateClusterElements();
    }

    void FlyInFromMeter(KTRCard card, int number, float duration)
    {
        // Ends whatever still moves the card and runs its callbacks now, so that none of them
        // disturbs the new flight later.
        card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
        card.SetVisibility(true);
        // The stack decides the side, so the card must have been transferred before. An extra card
        // already turned over to the waste flies in face up.
        card.FlipToSide(card.myStack is WasteCardStack ? Side.Front : Side.Back);
        var target = card.myStack!.GetPositionForCard(card);
        var start = Hud.inGameHeader.StreakMeter.rewardIcon.Transform.Position;
        // Cards set out one after another: number 0 at RewardTime, number 2 half a second later.
        var delay = ExpeditionStreakMeter.RewardTime + number * DOUBLE_CARD_AWARD_DELAY;
        var size = card.GetNormalScale();
        // It waits unseen within the meter.
        card.Transform.LocalScale = new(0, 0, 1);
        card.Transform.LocalPosition = start with { Z = target.Z };
        new KTRScaleTweener(rewardAnimationStartingScaleFactor * size, size, card.Transform, new(duration, delay, Easing.QuarticOut)).Start();
        start = card.Transform.LocalPosition;
        // A sideways push at right angles to the flight, of the same size however far the card
        // goes. A card starting straight above its target swings out towards positive x.
        var aside = Vector3.Normalize(Vector3.Cross(start - target, Vector3.UnitZ)) * extraCardPerpendicularCurveOffset * Hud.GetCanvasScaleFactor().Y;
        var flight = new KTRBezierCurvePositionTweener(new(start, (start + target) / 2 + aside, target), card.Transform, new(duration, delay, Easing.BackOut, () =>
        {
            card.myStack.OrNull()?.SetMaxCardsVisible();
            UpdateClusterElements();
        }));
        // BackOut runs a little past the end before it settles; clamping would cut that off.
        flight.clampPointAlongCurve = false;
        flight.Start();
    }

    /// <summary>
    /// Sounds once, as the first card lands, even when more follow.
    /// </summary>
    static void PlayLandingSound(float flight, KTRAudioHook sound) =>
        KTRTimerManager.instance.StartCountdownTimer(ExpeditionStreakMeter.RewardTime + flight, _ => sound.Play());

    /// <summary>Undoes one of the movements that belong to a move.</summary>
    void UndoMovement(KTRMoveData movement)
    {
        // The type is asked first, then the stack the cards came from. What matches none of these
        // goes from WasteB back to WasteA.
        if (movement.type == (int)MoveType.WildcardReward) TakeBack(WasteA.GetTopCard(), playfield.wildcardStack);
        else if (movement.fromStackIdx == playfield.extraCardsStack.stackIndex)
            for (var i = 0; i < movement.numCards; i++) TakeBack(playfield.stock.GetBottomCard(), playfield.extraCardsStack);
        else if (movement.fromStackIdx == playfield.stock.stackIndex) UndoTopWasteACardToStock();
        else if (WasteB.GetTopCard() is { } card) MoveCardBetweenStacks(card, WasteA, card.Transform.LocalPosition, setZAtEnd: true);
    }

    void TakeBack(KTRCard? card, KTRCardStack to)
    {
        if (card is null) return;

        // The stacks are put right before the flight, because its end looks for moves left and
        // must find the card gone from play.
        card.myStack!.RemoveAlways(card);
        to.AddAlways(card);
        card.CancelAllAnimations();
        card.SetVisibility(true);
        FlyOffscreen(card, IsLeftHanded);
    }

    static bool IsLeftHanded => KTRGameManagerBase.instance.baseSettings.handedness.value == KTRHandedness.Left;
}
