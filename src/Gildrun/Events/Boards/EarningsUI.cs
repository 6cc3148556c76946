using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Shows what a win has brought for an event, and lets it fly into the event's button. Each event has its words and sounds.</summary>
public abstract class EarningsUI : KTRMultiLayoutUI<EarningsElements>, KTRIDimmableViewShared
{
    const float EndDelay = 0.3f;

    Action? viewDismissCallback;
    EarningsFlight flight = null!;

    public KTRBackgroundDimmer? dimmer => UIManager.instance.sharedBackgroundDimmer;
    public bool onlyDimTablet => false;
    public bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<EarningsElements>> layoutPrefabs => [EarningsView.Any];

    protected abstract Wording Title { get; }

    /// <summary>When it is about to come.</summary>
    protected abstract KTRAudioHook? Opening { get; }

    /// <summary>When it is there.</summary>
    protected abstract KTRAudioHook Appearance { get; }

    public virtual void ViewWillBeShown()
    {
        flight.Prepare();
        UIManager.instance.BringEventsPlayfieldButtonToFront();
        Opening?.Play();
    }

    public virtual void ViewWasShown()
    {
        Appearance.Play();
        flight.Start([.. currentlyDisplayedElement.ShownThings], Finish);
    }

    public virtual void ViewWillBeDismissed()
    {
        flight.Stop();
        UIManager.instance.SendEventsPlayfieldButtonToBack();
    }

    public void ViewWasDismissed() => Object.Destroy();
    public void ViewDismissedByClickingDimmer() { }

    /// <summary>What has just been won goes its way; the key is used up.</summary>
    public bool HandleBackButtonPressed() => true;
    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    /// <param name="onDone">Runs once, when all has landed. It has to dismiss the view.</param>
    protected void Configure(IReadOnlyList<Sprite> pictures, EarningsFlight way, Action onDone)
    {
        (viewDismissCallback, flight) = (onDone, way);
        ForEachLayout(popup =>
        {
            popup.title.Text = Title.Text;
            popup.Show(pictures);
        });
    }

    void Finish() => KTRTimerManager.instance.StartCountdownTimer(EndDelay, _ =>
    {
        var done = viewDismissCallback;
        viewDismissCallback = null;
        done?.Invoke();
    });
}
