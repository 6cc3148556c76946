/*
 * Plays short effects on single cards: bursts of suit signs, and a bounce. The public methods wait
 * on a timer and look at the card only when it fires, while a match bursts at once. All signs come
 * through Burst, which keeps one particle system for each suit and moves it to where it is needed.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Game;

// Small celebrations of a single card.
public sealed partial class GameLogic
{
    const float CardEffectDelay = 0.3f;
    const int SignsOfPair = 12;
    const float BurstDepth = 6;
    const float BouncingCardDepth = 5;
    const float BounceDuration = 0.25f;

    // In card heights.
    const float BounceHeight = 0.25f;
    const float BounceGrowth = 0.15f;

    readonly Dictionary<Suit, KTRSuitParticleSystem> suitBursts = [];

    /// <summary>Signs of its suit burst from the card. Without a number there are as many as usual.</summary>
    public void PlayCardParticles(KTRCard card, float delay = CardEffectDelay, bool playSound = true, int numParticles = -1) =>
        KTRTimerManager.instance.StartCountdownTimer(delay, _ => Burst(card.suit, card.Transform.Position, playSound, numParticles));

    /// <summary>The card jumps up from its pile, and falls back.</summary>
    public void PlayCardBounceAnimation(KTRCard card, float delay = CardEffectDelay, bool showParticles = true, bool playSound = true) =>
        KTRTimerManager.instance.StartCountdownTimer(delay, _ =>
        {
            // The card may have lost its pile during the delay; then there is neither bounce nor
            // sound.
            if (card.myStack.OrNull() is not { } stack) return;

            var scale = playfield.positioner.cardScale;
            var (place, size) = (stack.GetPositionForCard(card) with { Z = BouncingCardDepth }, card.Transform.LocalScale);
            // The burst stays silent because the next line plays the sound, which is wanted
            // without particles, too.
            var burst = showParticles ? Burst(card.suit, place + new Vector3(0, scale * BounceHeight / 2, 0), playSound: false) : null;
            if (playSound) KTRCoreAudioHooks.instance.weeklyEventImportantCardRevealed.Play();
            new KTRGenericTweener(factor =>
            {
                // Reaches the top at a factor of about 0.91 and rests there until the way back. At
                // 0.5 the height is 0.55: the card is raised by 0.14 card heights and grown by
                // about 8 percent.
                var height = Math.Clamp(1.1f * factor, 0, 1);
                card.Transform.LocalPosition = place + new Vector3(0, height * BounceHeight * scale, 0);
                card.Transform.LocalScale = size * new Vector3(1 + height * BounceGrowth, 1 + height * BounceGrowth, 1);
                if (burst.Exists()) burst.Transform.Position = card.Transform.Position with { Z = BurstDepth };
            }, new(BounceDuration, 0, Easing.ExpoOut, () =>
            {
                // Restores the noted size, whichever pile the card is in by now; the position is
                // set only if the pile is still the same.
                card.Transform.LocalScale = size;
                // It may have left meanwhile.
                if (card.myStack == stack) card.Transform.LocalPosition = stack.GetPositionForCard(card);
            }, PlayStyle.PingPongOnce)).Start();
        });

    /// <summary>Signs of both suits burst where two cards have met; or those of a King.</summary>
    void PlayMatchParticles(KTRCard card, KTRCard? partner)
    {
        if (partner.OrNull() is not { Transform.Position: var place })
        {
            Burst(card.suit, card.Transform.Position, playSound: true);
            return;
        }
        // Both bursts start at the partner's place, with 12 signs each, and only the first one
        // sounds.
        Burst(card.suit, place, playSound: true, SignsOfPair);
        Burst(partner!.suit, place, playSound: false, SignsOfPair);
    }

    KTRSuitParticleSystem Burst(Suit suit, Vector3 place, bool playSound, int numParticles = -1)
    {
        // Made at the first use and then kept. Two bursts of one suit share a system, so a later
        // one also moves the earlier one's emitter.
        if (!suitBursts.TryGetValue(suit, out var burst)) burst = suitBursts[suit] = SuitEffects.AddBurst(playfield.Object, suit);
        burst.Transform.Position = place with { Z = BurstDepth };
        // Set anew each time, as the card size and the card face can change between two bursts.
        burst.SetScale(playfield.positioner.cardScale, GildrunPlayfieldPositioner.BACKGROUND_ELEMENT_Z);
        burst.SetParticleColor(suit, playCustomizationOptions.IsResourceDefinitionForDarkMode(currentCardFace));
        if (playSound) KTRCoreAudioHooks.instance.weeklyEventImportantCardRevealed.Play();
        // Zero and negative numbers leave the count to the system's own range.
        if (numParticles > 0) burst.Emit(numParticles);
        else burst.Emit();
        return burst;
    }
}
