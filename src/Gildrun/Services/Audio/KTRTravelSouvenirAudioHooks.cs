/*
 * Holds the sound hooks for the event's tokens and its objective header, without logic; no field
 * starts as null.
 */
namespace Gildrun.Services;

/// <summary>The sounds of the travel-souvenir event.</summary>
public sealed class KTRTravelSouvenirAudioHooks
{
    public KTRAudioHook travelSouvenirTokenReveal = new(), travelSouvenirTokenPop = new(), travelSouvenirTokenMove = new();
    /// <summary>
    /// Empty until filled, so an element may be taken only after a look at the length.
    /// </summary>
    public KTRAudioHook[] travelSouvenirTokenLand = [], travelSouvenirTokenFlip = [];
    public KTRAudioHook travelSouvenirFinalTokenReveal = new(), travelSouvenirFinalTokenPop = new(),
        travelSouvenirFinalTokenSparkle = new(), travelSouvenirFinalTokenMove = new(), travelSouvenirFinalTokenLand = new(),
        travelSouvenirEventObjectiveHeaderIntroIn = new(), travelSouvenirEventObjectiveHeaderIntroUp = new();
}
