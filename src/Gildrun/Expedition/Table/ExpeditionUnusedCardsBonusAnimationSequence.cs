/*
 * Plays the bonus for cards left in the stock after a won expedition level. StartSequence opens
 * one transaction for the whole bonus, then RaiseNext calls itself through a timer, lifting a card
 * and paying its part each time. When no card is left, a longer pause leads to Finish, which
 * clears the cards away, plays the victory sound and reports completion. Three cards take 0.6 + 3
 * × 0.15 + 1.3 = 2.35 seconds.
 */
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Expedition;

/// <summary>The cards that a won level leaves in the stock rise one after another, and each brings its coins.</summary>
/// <param name="remainingCards">The next one to be drawn comes last.</param>
public sealed class ExpeditionUnusedCardsBonusAnimationSequence(IReadOnlyList<KTRCard> remainingCards) : KTRIWinningSequence
{
    const float Pause = 0.6f, CARD_ANIMATION_DURATION = 0.15f, CARD_ANIMATION_DELAY = 0.15f, EndPause = 1.3f;

    const float CARD_MOVE_UP_Y_AMOUNT = 0.5f;

    CurrencyTransaction? coins;
    Action? done;
    /// <summary>
    /// Only one wait runs at a time, so stopping this timer halts the whole chain.
    /// </summary>
    KTRTimerBase? timer;
    int next;

    public bool canBeSkipped => true;
    public bool canBeAutoSkipped => true;

    static ExpeditionManager Expedition => ExpeditionManager.instance;

    public void StartSequence(Action? onComplete)
    {
        done = onComplete;
        if (remainingCards.Count == 0)
        {
            // With no cards the callback runs before StartSequence returns, and no transaction is
            // ever made.
            Finish();
            return;
        }
        if (UIManager.instance.IsTapToSkipWinAnimEnabled()) UIManager.instance.SetTapToSkipVisibility(true, forceTopLayer: true, aboveToolbar: true);
        // Counts down to 0, so the card to be drawn next, last in the list, rises first.
        next = remainingCards.Count - 1;
        coins = Expedition.coinPurse.CreateTransaction(remainingCards.Count * Expedition.coinConfiguration.GetCoinsRewardedForRemainingStockpile());
        Wait(Pause, RaiseNext);
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        timer?.Stop();
        UIManager.instance.SoftenCut();
        UIManager.instance.SetTapToSkipVisibility(false);
        PutCardsAway();
        // Without the callback it is dropped, so nothing can report completion later.
        if (performCallback) Finish();
        else done = null;
    }

    public void SkipSequence() => PutCardsAway();

    public float GetDuration() => 0;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    void RaiseNext()
    {
        if (next < 0)
        {
            UIManager.instance.SetTapToSkipVisibility(false);
            Wait(EndPause, Finish);
            return;
        }
        var card = remainingCards[next--];
        var place = card.Transform.LocalPosition;
        var rise = card.GetHitRect().Height * CARD_MOVE_UP_Y_AMOUNT;
        card.SetVisibility(true);
        card.Transform.MoveTo(place + new Vector3(0, rise, 0), CARD_ANIMATION_DURATION, Easing.CubeOut, then: () =>
        {
            card.SetShadowVisibility(false);
            new KTRVertexColorTweener(Color.White, Color.White.WithAlpha(0), card.cardComponents!.Mesh, new(CARD_ANIMATION_DURATION)).Start();
        });
        var worth = Expedition.coinConfiguration.GetCoinsRewardedForRemainingStockpile();
        coins!.AddCurrency(worth);
        // The label gets a transaction of its own whose callback does nothing, since the coins
        // above have already been added to the real one.
        UIManager.instance.expeditionTable.ShowFloatingCoins(new(worth, static _ => { }), UIManager.instance.ToCanvas(new(place.X, place.Y + 2 * rise)));
        Wait(CARD_ANIMATION_DELAY, RaiseNext);
    }

    void Finish()
    {
        PutCardsAway();
        KTRCoreAudioHooks.instance.victorySound.Play();
        done?.Invoke();
        done = null;
    }

    /// <summary>
    /// Can run twice, from CancelSequence and again from Finish, so each step here has to bear
    /// repetition.
    /// </summary>
    void PutCardsAway()
    {
        coins?.Complete();
        foreach (var card in remainingCards)
        {
            card.CancelAllAnimations();
            card.SetVisibility(false);
            // The fade targets the mesh, not the card, so it is removed separately; the colour is
            // then reset, as the fade may have left the card transparent.
            KTRTweenManager.instance.RemoveTweenersForTarget(card.cardComponents!.Mesh!);
            card.SetVertexColor(Color.White);
            card.Transform.Position = GameManager.instance.playfield.GetFoundationOffscreenPosition();
        }
    }

    void Wait(float seconds, Action then) => timer = KTRTimerManager.instance.StartCountdownTimer(seconds, _ => then());
}
