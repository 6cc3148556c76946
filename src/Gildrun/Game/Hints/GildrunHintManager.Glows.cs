using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Game;

// Cards that shine: those of an automatic hint, the two of the wastes that wait for a second tap, and the one under a dragged card.
public sealed partial class GildrunHintManager
{
    // How long cards glow before they leap.
    const float HighlightPulseDelay = 0.35f;

    // Each of its frames draws the whole table. Who has not seen it by then is elsewhere, and finds the cards lit.
    const float PulseTime = 5;

    KTRHintCardGlow moveGlow = null!, partnerGlow = null!, wasteAGlow = null!, wasteBGlow = null!, dragGlow = null!;
    KTRHintCardGlow[] taskGlows = [];
    KTRCard? matchedDragHighlightedCard;

    /// <summary>Both waste cards glow: their pair waits for a second tap.</summary>
    public bool highlightingBothWasteCards { get; private set; }

    /// <summary>The player knows that the two waste cards can be paired. Kept by the game logic.</summary>
    public bool matchStockPileHintShown { get; set; }

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        moveGlow = AddGlow();
        partnerGlow = AddGlow();
        wasteAGlow = AddGlow();
        wasteBGlow = AddGlow();
        dragGlow = AddGlow();
        taskGlows = [AddGlow(), AddGlow()];
    }

    /// <summary>Lets two cards shine, until the table has changed for them. What they wait for comes before all other hints.</summary>
    public void HighlightCards(KTRCard first, KTRCard second)
    {
        ClearHints();
        ClearCardHighlights();
        PulseGlow(taskGlows[0], first);
        PulseGlow(taskGlows[1], second);
        KTRTimerManager.instance.StartCountdownTimer(HighlightPulseDelay, _ =>
        {
            if (!AreCardsHighlighted()) return;

            Logic.PulseCard(first);
            Logic.PulseCard(second);
        });
    }

    public void ClearCardHighlights() => Array.ForEach(taskGlows, DisableCardGlow);
    public bool AreCardsHighlighted() => taskGlows[0].Object.Active;

    public void ToggleHighlightingWasteCards(bool enable)
    {
        if (enable == highlightingBothWasteCards) return;

        if (enable) ClearHints();
        highlightingBothWasteCards = enable;
        ToggleWasteGlow(wasteAGlow, Playfield.wasteStacks[0], enable);
        ToggleWasteGlow(wasteBGlow, Playfield.wasteStacks[1], enable);
        if (!enable) EndText();
        else if (!matchStockPileHintShown)
        {
            matchStockPileHintShown = true;
            ShowTutorialText(KTRLocalization.Get(LocKey.Game.TUTORIAL_VALID_MOVE_WASTE_PILE));
        }
    }

    /// <summary>Shows on which card a dragged one would be dropped.</summary>
    public void HighlightMatchedDragCard(KTRCard card)
    {
        if (card == matchedDragHighlightedCard) return;

        matchedDragHighlightedCard = card;
        EnableCardGlow(dragGlow, card);
    }

    public void HideMatchedDragCardHighlight()
    {
        matchedDragHighlightedCard = null;
        DisableCardGlow(dragGlow);
    }

    /// <summary>Glows that can't be seen stay where they are.</summary>
    public void SetCardHighlightVisibility(bool visible)
    {
        foreach (var glow in (ReadOnlySpan<KTRHintCardGlow>)[moveGlow, partnerGlow, wasteAGlow, wasteBGlow, dragGlow, .. taskGlows]) glow.glowRenderer.Enabled = visible;
    }

    protected override void CleanupHintsObjects()
    {
        base.CleanupHintsObjects();
        DisableCardGlow(moveGlow);
        DisableCardGlow(partnerGlow);
    }

    KTRHintCardGlow AddGlow()
    {
        var glow = KTRHintCardGlow.CreateHintCardGlow(hintGlowMaterial, Playfield.gameplayFolder);
        glow.Object.Active = false;
        return glow;
    }

    static void ToggleWasteGlow(KTRHintCardGlow glow, WasteCardStack waste, bool enable)
    {
        if (!enable) DisableCardGlow(glow);
        else if (waste.GetTopCard() is { } card)
        {
            // It may still be on its way here.
            card.CancelAllAnimations(tweenValueToEnd: true, callOnComplete: true);
            EnableCardGlow(glow, card);
            Logic.PulseCard(card);
        }
    }

    static void PulseGlow(KTRHintCardGlow glow, KTRCard card)
    {
        EnableCardGlow(glow, card);
        var mesh = glow.glowRenderer.Mesh;
        var clear = Color.White.WithAlpha(0);
        var delay = Logic.IsTutorialDeal() ? AUTO_HINT_TUTORIAL_CARD_GLOW : 0;
        mesh!.Colors = [clear, clear, clear, clear];
        new KTRVertexColorTweener(clear, Color.White, mesh, new(AUTO_HINT_FADE_IN_TIME, delay, Easing.IOSEaseInOut, OnComplete: StayLit, Style: PlayStyle.PingPong))
        {
            blockFrameRateLimiter = false,
            runtimeLimit = delay + PulseTime,
        }.Start();

        void StayLit() => new KTRVertexColorTweener(clear, Color.White, mesh, new(AUTO_HINT_FADE_IN_TIME, Easing: Easing.IOSEaseInOut)).Start();
    }

    static void EnableCardGlow(KTRHintCardGlow glow, KTRCard card)
    {
        glow.AttachTo(card);
        glow.Object.Active = true;
    }

    static void DisableCardGlow(KTRHintCardGlow glow)
    {
        if (!glow.Object.Active) return;

        KTRTweenManager.instance.RemoveTweenersForTarget(glow.glowRenderer.Mesh!);
        glow.Object.Active = false;
        glow.Object.SetParent(Playfield.gameplayFolder, keepWorld: false);
    }
}
