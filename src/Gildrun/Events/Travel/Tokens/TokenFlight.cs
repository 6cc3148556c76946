/*
 * Animates a found token from its card to the progress display in the header. Start places a
 * second coin over the card, lets the token hold the card's back in view, and runs Fly. Fly swaps
 * the two coins, releases the card and moves its own coin to the target. However the run ends, its
 * finally block releases the card, destroys the flight and calls landed, on which SouvenirTokens
 * relies for its count.
 */
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A token that was found shines on its card, rises, and flies to the task. The last one shows itself to the player before.</summary>
sealed class TokenFlight : Component
{
    // Seconds, one after the other.
    const float Shining = 0.3f, Rising = 0.12f, Showing = 0.4f, Rest = 0.3f, Flight = 0.45f;
    /// <summary>
    /// Factors of the size the coin has on its card.
    /// </summary>
    const float RisenSize = 1.25f, ShownSize = 2.6f, LandedSize = 0.5f;
    const float GlowLength = 0.3f;

    Picture coin = null!;
    GlowBurst glow = null!;

    /// <summary>From the find until the token has landed.</summary>
    public static float DurationOf(bool isLast) => Shining + Flight + (isLast ? Showing + Rest : Rising);

    /// <param name="landed">Told in any case, also when the card is turned back or the window changes.</param>
    public static TokenFlight Start(KTRTravelSouvenirCardToken token, Transform target, bool isLast, int number, Action landed)
    {
        var (hud, card) = (UIManager.instance, token.attachedCard!);
        // The coin's size on the card, as a share of the card's height, converted to canvas units
        // so that both coins look equally large.
        var size = hud.ToCanvas(new(KTRTravelSouvenirCardToken.Size * card.Transform.LocalScale.Y, 0)).X;
        var flight = hud.uiRoot.Object.AddElement("Token", static _ => { }).Add<TokenFlight>(made =>
        {
            made.Transform.LocalPosition = new(hud.ToCanvas(new(card.Transform.Position.X, card.Transform.Position.Y)), 0);
            made.glow = made.Object.AddGlow();
            made.coin = made.Object.AddPicture(KTRTravelSouvenirCardToken.Coin, size, size);
            // Hidden while the token on the card still shows its own coin.
            made.coin.Enabled = false;
        });
        // The card already lies open; this keeps its back in view until the coin leaves it.
        token.HoldCard();
        flight.Run(flight.Fly(token, target, isLast, number, landed));
        return flight;
    }

    protected override void OnCreated() => KTRUIManager.instance.onScreenSizeChanged.Subscribe(EndAtOnce);
    protected override void OnDestroyed() => KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(EndAtOnce);

    /// <summary>
    /// Ends the flight early; the finally block in Fly does the rest.
    /// </summary>
    void EndAtOnce(KTRLayout layout) => StopAllTasks();

    /// <summary>
    /// The waits have to add up to DurationOf, from which SouvenirTokens works out the time left:
    /// 0.3 + 0.12 + 0.45 = 0.87 s, or 0.3 + 0.4 + 0.3 + 0.45 = 1.45 s for the last token.
    /// </summary>
    IEnumerator<Wait> Fly(KTRTravelSouvenirCardToken token, Transform target, bool isLast, int number, Action landed)
    {
        var sounds = KTRCoreAudioHooks.instance.travelSouvenirAudioHooks;
        try
        {
            (isLast ? sounds.travelSouvenirFinalTokenReveal : sounds.travelSouvenirTokenReveal).Play();
            glow.Play(GlowLength, delay: 0);
            yield return Wait.Seconds(Shining);

            // The coins change over in one step: this one appears as LeaveCard hides the one on
            // the card and turns the card.
            coin.Enabled = true;
            if (token.Exists()) token.LeaveCard();
            KTRAudioManager.instance.PlayNextRandomAudioHook(sounds.travelSouvenirTokenFlip, reshuffleOnRestart: true);
            (isLast ? sounds.travelSouvenirFinalTokenPop : sounds.travelSouvenirTokenPop).Play();
            if (isLast)
            {
                Transform.MoveTo(Vector3.Zero, Showing, Easing.CubeInOut);
                Transform.ScaleTo(ShownSize, Showing, Easing.BackOut);
                yield return Wait.Seconds(Showing);
                sounds.travelSouvenirFinalTokenSparkle.Play();
                glow.Play(GlowLength, delay: 0);
                yield return Wait.Seconds(Rest);
            }
            else
            {
                Transform.ScaleTo(RisenSize, Rising, Easing.CubeOut);
                yield return Wait.Seconds(Rising);
            }

            (isLast ? sounds.travelSouvenirFinalTokenMove : sounds.travelSouvenirTokenMove).Play();
            // The target has another parent, so its world position is converted to the coordinates
            // of this one's parent.
            Transform.MoveTo(Transform.Parent!.ToLocal(target.Position), Flight, Easing.CubeIn);
            Transform.ScaleTo(LandedSize, Flight, Easing.CubeIn);
            yield return Wait.Seconds(Flight);
            if (isLast) sounds.travelSouvenirFinalTokenLand.Play();
            else sounds.travelSouvenirTokenLand[Math.Min(number, sounds.travelSouvenirTokenLand.Length - 1)].Play();
        }
        finally
        {
            // Needed when the run stops during the shining. After a full run the card is no longer
            // held, so it is not turned again.
            if (token.Exists()) token.LeaveCard();
            Object.Destroy();
            landed();
        }
    }
}
