/*
 * Sets up the popup that presents the cans of a win and then lets them fly. Make gives it one
 * picture for each can and a flight for the same number. MakeFlight also serves the prompt for
 * extra cans, so a change to it shows in both places.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Shows the cans that a win has filled.</summary>
public sealed class KTRRoyalGardenWateringCansEarnedController : EarningsUI
{
    protected override Wording Title => LocKey.KTR.ROYAL_GARDEN_CANS_EARNED_TITLE;
    protected override KTRAudioHook Opening => Sounds.royalGardenWateringCansEarnedSequenceStart;
    protected override KTRAudioHook Appearance => Sounds.royalGardenWateringCansEarnedAppear;

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <param name="done">Has to dismiss it.</param>
    public static KTRRoyalGardenWateringCansEarnedController Make(int cans, Action done)
    {
        var popup = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRRoyalGardenWateringCansEarnedController>();
        popup.Configure([.. Enumerable.Repeat(GardenPictures.Load("watering-can"), cans)], MakeFlight(cans), done);
        return popup;
    }

    public static EarningsFlight MakeFlight(int cans) => new(KTRRoyalGardenEventsManager.instance, cans, Sounds.royalGardenWateringCansEarnedHit);

    public override void ViewWasShown()
    {
        // Noted as soon as the popup is shown and not when the cans have landed, so one that is
        // closed early counts as seen too.
        KTRRoyalGardenEventsManager.instance.hasSeenEarnedCansAnimation = true;
        base.ViewWasShown();
    }
}
