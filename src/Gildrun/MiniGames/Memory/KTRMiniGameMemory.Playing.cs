/*
 * Plays the memory game by touch. A touched card goes to TurnUp, which keeps the first of two in
 * firstCardChosen and compares the second with it. A pair is marked in cardDataList by
 * OnMatchMade, while other cards are turned back after a delay. The last pair clears the board and
 * starts a countdown, whose end reports the win through onGameCompleteCallback.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.MiniGames;

public abstract partial class KTRMiniGameMemory
{
    const float TIME_TO_WAIT_AFTER_GAME_WON = 2.25f;

    // Seconds in which two cards that don't match can be seen.
    const float incorrectMatchFlipOverDelay = 1;
    const float cardSoundDelay = 0.2f;

    KTRCard? firstCardChosen;
    KTRTimerBase? winCountdown;
    /// <summary>
    /// Grows with each call and is capped only when read: with 5 sounds, the sixth call still plays
    /// index 4.
    /// </summary>
    int nextAudioClipIndexForMatchedCards;

    /// <summary>They rise with each pair that is found.</summary>
    public override KTRAudioHook? GetBrainPointAnimationEndedSound() =>
        Sounds.celebrationPoints.GetIndexOrDefault(Math.Min(nextAudioClipIndexForMatchedCards++, Sounds.celebrationPoints.Length - 1));

    public override void OnTouchStarted(Vector2 screenPoint)
    {
        // A card that shows its front is ignored.
        if (uiController.OrNull()?.TakesTouches == true && board!.FindCard(screenPoint) is { sideShown: Side.Back } card) TurnUp(card);
    }

    void TurnUp(KTRCard card)
    {
        // The flag keeps the timer start and the report to one per game, and HandleMiniGameLost
        // does nothing until it is set.
        if (!miniGameFirstMove) HandleMiniGameFirstMove();
        miniGameFirstMove = true;
        card.FlipToSide(Side.Front, animate: true);
        if (firstCardChosen.OrNull() is not { } first)
        {
            firstCardChosen = card;
            PlayTurn(card, Sounds.cardSoundsWithNoMatch);
            return;
        }
        // Emptied before the outcome is handled, so that the next touch begins a new pair.
        firstCardChosen = null;
        var isMatch = card.Equals(first.rank, first.suit);
        PlayTurn(card, isMatch ? Sounds.cardSoundsWithMatch : Sounds.cardSoundsWithNoMatch);
        if (isMatch) OnMatchMade(first, card);
        else board!.Run(TurnBack(first, card));
    }

    // The player may turn another card meanwhile.
    static IEnumerator<Wait> TurnBack(KTRCard first, KTRCard second)
    {
        yield return Wait.Seconds(incorrectMatchFlipOverDelay);

        first.FlipToSide(Side.Back, animate: true);
        second.FlipToSide(Side.Back, animate: true);
        Sounds.cardFlipOverSounds.SelectRandom()?.Play();
    }

    void OnMatchMade(KTRCard first, KTRCard second)
    {
        // Both cards share rank and suit, so comparing with the first marks both entries.
        for (var i = 0; i < cardDataList.Count; i++)
            if (first.Equals(cardDataList[i].Card.rank, cardDataList[i].Card.suit)) cardDataList[i] = cardDataList[i] with { IsFacingFront = true };
        KTRGameManagerBase.instance.SaveSoon();
        onMatchMade.InvokeNullCheck(first, second);
        if (!AreAllMatchesMade()) return;

        board!.Clear();
        winCountdown = KTRTimerManager.instance.StartCountdownTimer(TIME_TO_WAIT_AFTER_GAME_WON, _ =>
        {
            // Goes before the callback, because it empties cardDataList and would otherwise take
            // cards that the callback had dealt.
            StopWinCountdown();
            onGameCompleteCallback!();
        });
    }

    /// <summary>Its cards are done with. False when no game was won.</summary>
    bool StopWinCountdown()
    {
        if (winCountdown is not { } running) return false;

        running.Stop();
        winCountdown = null;
        cardDataList.Clear();
        return true;
    }

    static void PlayTurn(KTRCard card, KTRAudioHook[] soundsOfRanks)
    {
        Sounds.cardFlipUpSounds.SelectRandom()?.Play();
        // Rank value 1 plays entry 0, so the array needs an entry for each rank in play.
        soundsOfRanks[(int)card.rank - 1].Play(delay: cardSoundDelay);
    }
}
