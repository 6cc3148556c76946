using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    const float TOUCH_CARD_Z = 3;
    const float CARDS_Z_ORDER_OFFSET = 0.1f;
    const float PulseScale = 1.2f;
    const float PulseDuration = 0.075f;
    const float FullFrameRateAfterTouch = 1;

    /// <summary>Whether a touch may pick up or tap cards.</summary>
    public virtual bool CanCardsBeTouchedRightNow() =>
        gameState == State.Normal && IsGameInProgress() && !IsGameBeingReplayed() && !IsWaitingOnAnimationForGameWon() && !KTRUIManager.instance.IsViewDisplayed();

    /// <summary>From the touch input, with the place on the table; this one in each frame of a touch.</summary>
    public virtual void OnTouch(Vector3 position) => KeepFrameRate();

    public virtual void OnTouchStarted(Vector3 position)
    {
        hintManagerBase.ScheduleCancelHints();
        KTRUIManager.instance.toastManager.DismissCurrentToast();
        KeepFrameRate();
    }

    public virtual void OnTouchEnded(Vector3 position) => KeepFrameRate();

    public virtual void BringCardGroupToFront(KTRTouchCardGroup group)
    {
        for (var i = 0; i < group.cards.Count; i++)
        {
            var card = group.cards[i].Transform;
            card.LocalPosition = card.LocalPosition with { Z = TOUCH_CARD_Z - CARDS_Z_ORDER_OFFSET * i };
        }
    }

    /// <summary>Tells the player that this card can't go.</summary>
    public abstract void ShakeCard(KTRCard card, bool playSound);

    /// <summary>Points the player to a card.</summary>
    public virtual void PulseCard(KTRCard? card)
    {
        card.OrNull()?.Transform.Pulse(PulseScale, PulseDuration);
    }

    static void KeepFrameRate() => KTRGameManagerBase.instance.ResetFrameRateLimiterTimer(FullFrameRateAfterTouch);
}
