/*
 * Fills the general prompt for extra earnings with the garden's words, picture and sounds. One
 * button goes on to the garden through waterGarden, and the other stands for getting more cans,
 * which Award requests from the events manager. HandleAwarded then passes the news on to
 * extraCansAwarded.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Offers as many cans again as a win has filled.</summary>
/// <param name="extraCans">How many there are to get.</param>
/// <param name="waterGarden">The player is content with what there is.</param>
/// <param name="extraCansAwarded">The player has got them.</param>
sealed class KTRRoyalGardenExtraCansPromptController(int extraCans, Action waterGarden, Action extraCansAwarded) : ExtraEarningsPrompt
{
    const string Location = "DoubleWateringCansResultsScreen";

    protected override string PopupName => "ExtraWateringCansPopup";
    protected override Wording Title => LocKey.KTR.ROYAL_GARDEN_EXTRA_CANS_TITLE;
    protected override Wording Text => LocKey.KTR.ROYAL_GARDEN_EXTRA_CANS_BODY;
    protected override Sprite Picture => GardenPictures.Load("watering-can");

    protected override PromptButton GoOn => new(LocKey.KTR.ROYAL_GARDEN_EVENT_WATER_THE_GARDEN, "Water", () =>
    {
        Sounds.royalGardenRVPopupWater.Play();
        waterGarden();
    });

    /// <summary>
    /// The action only plays a sound. The cans themselves are requested in Award.
    /// </summary>
    protected override PromptButton GetMore => new(
        KTRLocalization.Get(LocKey.KTR.ROYAL_GARDEN_EVENT_EXTRA_WATERING_CANS, extraCans), "WatchRV", () => Sounds.royalGardenRVPopupDoubleWateringCans.Play());

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <summary>
    /// The manager adds the cans to the event before it answers, so the pictures only stand for
    /// them. With 3 extra cans, a grant gives three pictures and a refusal an empty list.
    /// </summary>
    protected override bool Award(Action<IReadOnlyList<Sprite>> done) => KTRRoyalGardenEventsManager.instance.AttemptToAwardExtraWateringCansFromRV(
        extraCans, Location, isAwarded => done([.. Enumerable.Repeat(Picture, isAwarded ? extraCans : 0)]));

    /// <summary>
    /// The same flight as after a win, so landing cans use the same manager and the same hit
    /// sounds.
    /// </summary>
    protected override EarningsFlight MakeFlight(int count) => KTRRoyalGardenWateringCansEarnedController.MakeFlight(count);
    protected override void HandleAwarded() => extraCansAwarded();
}
