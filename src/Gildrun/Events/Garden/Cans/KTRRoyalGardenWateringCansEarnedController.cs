using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Shows the cans that a win has filled, and lets them fly into the event's button.</summary>
public sealed class KTRRoyalGardenWateringCansEarnedController : KTRMultiLayoutUI<KTRRoyalGardenWateringCansEarnedElements>, KTRIDimmableViewShared
{
    const float EndDelay = 0.3f;

    Action? viewDismissCallback;
    CansFlight flight = null!;

    public KTRBackgroundDimmer? dimmer => UIManager.instance.sharedBackgroundDimmer;
    public bool onlyDimTablet => false;
    public bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRRoyalGardenWateringCansEarnedElements>> layoutPrefabs => [CansEarnedView.Any];

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <param name="onDone">Runs once, when all cans have landed. It has to dismiss the view.</param>
    public void Configure(int cans, Action onDone)
    {
        (viewDismissCallback, flight) = (onDone, new(cans));
        ForEachLayout(popup => popup.ShowCans(cans));
    }

    public void ViewWillBeShown()
    {
        flight.Prepare();
        UIManager.instance.BringEventsPlayfieldButtonToFront();
        Sounds.royalGardenWateringCansEarnedSequenceStart.Play();
    }

    public void ViewWasShown()
    {
        KTRRoyalGardenEventsManager.instance.hasSeenEarnedCansAnimation = true;
        Sounds.royalGardenWateringCansEarnedAppear.Play();
        flight.Start([.. currentlyDisplayedElement.ShownCans], Finish);
    }

    public void ViewWillBeDismissed()
    {
        flight.Stop();
        UIManager.instance.SendEventsPlayfieldButtonToBack();
    }

    public void ViewWasDismissed() => Object.Destroy();
    public void ViewDismissedByClickingDimmer() { }
    public bool HandleBackButtonPressed() => false;
    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    void Finish() => KTRTimerManager.instance.StartCountdownTimer(EndDelay, _ =>
    {
        var done = viewDismissCallback;
        viewDismissCallback = null;
        done?.Invoke();
    });
}
