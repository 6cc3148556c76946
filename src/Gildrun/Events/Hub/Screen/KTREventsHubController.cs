/*
 * Keeps the hub's layouts filled with the sorted events and handles the way out of the hub.
 * UpdateEvents asks the manager for the list and gives the same list to each layout, then brings
 * the shelf's badge up to date; DoUpdate repeats this whenever more than a second of real time has
 * passed. Presses on a card or on the shelf button go straight to the manager.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Shows all events: those that run, and the next one to come.</summary>
public sealed class KTREventsHubController : PopupUI<KTREventsHubElements>
{
    const float UPDATE_INTERVAL = 1;

    float secondsSinceUpdate;
    bool isShelfBadged;

    /// <summary>When the player closes it.</summary>
    public Action? closed { get; set; }

    protected override IReadOnlyList<Template<KTREventsHubElements>> layoutPrefabs => [EventsHubView.Any];

    static KTREventsHubManager Hub => KTREventsHubManager.instance;

    public void UpdateEvents()
    {
        // Reset here and not in DoUpdate, so a call from elsewhere also puts off the next timed
        // update by a full interval.
        secondsSinceUpdate = 0;
        var events = Hub.GetSortedListOfEventsForEventsHub();
        ForEachLayout(hub => hub.Configure(events));
        UpdateRewardsCollectionIconBadge();
    }

    /// <summary>Calls for a look at what is new on the shelf.</summary>
    public void UpdateRewardsCollectionIconBadge()
    {
        // The field holds what was last applied, so the badge is attached or removed only on a
        // change, although this runs with each update.
        if (isShelfBadged == Hub.ShouldBadgeRewardCollection()) return;

        isShelfBadged = !isShelfBadged;
        ForEachLayout(hub =>
        {
            if (isShelfBadged) KTRBadge.Attach(hub.buttonRewardScreen.Object, useDefaultText: false);
            else KTRBadge.Remove(hub.buttonRewardScreen.Object);
        });
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        secondsSinceUpdate += timeVals.deltaRealTime;
        if (secondsSinceUpdate > UPDATE_INTERVAL) UpdateEvents();
    }

    protected override void Connect(KTREventsHubElements hub)
    {
        hub.eventSelected = Hub.HandleEventSelected;
        hub.buttonRewardScreen.Clicked.Add(() => Hub.ShowEventsRewardCollection());
    }

    protected override void Close()
    {
        Hub.DismissEventsHub();
        KTRCoreAudioHooks.instance.eventHubClosed.Play();
        Hub.HandleEventsHubClosed();
        closed.InvokeNullCheck();
    }
}
