using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.CardGame;

// How cards come onto the table: a shuffle is heard, then they fly in.
public abstract partial class KTRGameLogic
{
    public enum State { Normal = 0, Dealing = 1 }

    // A deal whose end nobody tells is over after this time.
    const float FAIL_SAFE_TIMER_DURATION = 2;
    const float LongestShuffleSound = 2;

    KTRCountdownTimer? dealAnimationFailSafeTimer;
    KTRCountdownTimer? shuffleTimer;
    bool animateDealNextUpdate;

    /// <summary>While cards are dealt no move is taken.</summary>
    public State gameState { get; private set; }

    /// <summary>The cards still lie out of sight.</summary>
    protected bool cardsWaitingToAnimate => gameState == State.Dealing && dealAnimationFailSafeTimer is null;

    protected virtual void AnimateCardsIntoDealPosition() =>
        dealAnimationFailSafeTimer = KTRTimerManager.instance.StartCountdownTimer(FAIL_SAFE_TIMER_DURATION, _ => HandleDealFinished());

    protected static void AnimateCardIntoPosition(KTRCard card, float zDepth, bool showFront, float duration, float startDelay)
    {
        card.Transform.LocalPosition = card.Transform.LocalPosition with { Z = zDepth };
        card.Transform.MoveTo(card.myStack!.Transform.LocalPosition with { Z = zDepth }, duration, Easing.QuadOut, startDelay, () =>
        {
            if (showFront) card.FlipToSide(Side.Front, animate: true);
        });
    }

    /// <summary>All cards lie where they belong, and the player can begin.</summary>
    protected virtual void HandleDealFinished()
    {
        if (gameState != State.Dealing) return;

        gameState = State.Normal;
        animateDealNextUpdate = false;
        dealAnimationFailSafeTimer?.Stop();
        dealAnimationFailSafeTimer = null;
        playfieldBase.PositionAllCards();
        KTRGameManagerBase.instance.ScheduleMemoryCleanup(1);
        hintManagerBase.ScheduleAutoHints();
        KTRAnalyticsManager.instance.SendExpensiveEventsImmediate();
    }

    protected void FinishDealAnimationImmediately()
    {
        shuffleTimer?.Stop();
        HandleDealFinished();
    }

    void ResumeDeal() => PlayShuffleSound(() => animateDealNextUpdate = gameState == State.Dealing);

    void PlayShuffleSound(Action onComplete)
    {
        var hooks = KTRCoreAudioHooks.instance;
        if (!KTRGameManagerBase.instance.baseSettings.isAudioEnabled || logicStateBase.isCurrGameReplay)
        {
            onComplete();
            return;
        }
        hooks.shuffleSound.Play();
        hooks.playGameFlourish.Play();
        var length = Math.Min(hooks.shuffleSound.clip.OrNull()?.Length ?? 0, LongestShuffleSound);
        shuffleTimer = KTRTimerManager.instance.StartCountdownTimer(length, _ => onComplete());
    }
}
