/*
 * Brings the player between table and map by aeroplane and runs the stop at a shop on the map.
 * ShowSagaMap and GoToSagaMap lead through FlyToMap to ShowMap, which sets firstShop before the
 * base class shows the map, since OnSagaMapMade reads it to place the clouds. At a shop,
 * ShowBadgeEarnedAnimation opens the Scrapbook and ties its callbacks to the map; once it has
 * closed, LeaveShop moves the clouds on to the next shop.
 */
using Gildrun.Ads;
using Gildrun.Maps;
using Gildrun.Services;

namespace Gildrun.Events;

// Shops stand beside the way, clouds hide what lies behind the next one, and an aeroplane brings the player there.
sealed partial class SouvenirJourney
{
    const float AIRPLANE_TRANSITION_GAME_WON_DELAY = 0.25f;

    static readonly Sprite shop = Resources.Load<Sprite>("Images/Maps/parts/decoration-stall")!;

    KTREventsHubSagaMapWorldSpaceController map = null!;
    Scrapbook? scrapbook;
    /// <summary>
    /// The level from which OnSagaMapMade looks for the shop that gets the clouds.
    /// </summary>
    int firstShop;

    public override bool IsLeadingOn => base.IsLeadingOn || KTRTravelSouvenirAirplane.IsFlying;

    /// <summary>The aeroplane was heard.</summary>
    protected override KTRAudioHook? openSound => null;

    public override void ShowSagaMap(bool unlockNextLevel)
    {
        // After a win the map comes by a flight; otherwise it is shown directly, unless a flight
        // is under way.
        if (unlockNextLevel) FlyToMap(AIRPLANE_TRANSITION_GAME_WON_DELAY, unlockNextLevel);
        else if (!KTRTravelSouvenirAirplane.IsFlying) ShowMap(unlockNextLevel);
    }

    public override void GoToSagaMap() => FlyToMap(delay: 0, unlockNextLevel: false);

    protected override void PlayNextLevel()
    {
        // On the map, or when this journey is the current one, play goes on directly. Otherwise an
        // ad comes first, and both of its later callbacks lead to FlyToTable, which ignores a call
        // during a flight.
        if (IsSagaMapShowing || Current == this) base.PlayNextLevel();
        else KTRAdManager.instance.DisplayAd(static () => { }, FlyToTable, FlyToTable);
    }

    protected override void OnSagaMapMade(KTREventsHubSagaMapScreenController screen, KTREventsHubSagaMapWorldSpaceController made)
    {
        base.OnSagaMapMade(screen, made);
        map = made;
        CloudWhatLiesBehindShop(firstShop);
    }

    protected override KTREventsHubSagaMapConfigData CreateSagaMapConfigData()
    {
        var (config, sounds) = (base.CreateSagaMapConfigData(), KTRCoreAudioHooks.instance);
        (config.pathFillSound, config.levelOpenSound) = (sounds.travelSouvenirSagamapMarkerMove, sounds.travelSouvenirSagamapMarkerLandsRegular);
        // The type marks shops not yet visited, which CloudWhatLiesBehindShop searches for. It
        // becomes Badge once the scrapbook has opened.
        foreach (var level in config.badgeNodeLevelConfigData.Keys) config.specialNodeLocations[level] = KTREventsHubSagaMapLevelNode.NodeType.TravelSouvenirBadge;
        return config;
    }

    protected override KTREventsHubSagaMapBadgeNodeConfigData CreateBadge(KTRHolidayEventDefinition definition, BadgeRewardsStatus status) =>
        new(((KTRTravelSouvenirEventDefinition)definition).souvenirs.GetBadgeSpriteForCustomStatusIndex(status.badgeStep).Thing, shop, null);

    protected override void ShowBadgeEarnedAnimation(KTREventsHubSagaMapScreenController screen, Action completed)
    {
        screen.UpdatePlayButtonText(KTRLocalization.Get(LocKey.KTR.PUZZLE_EVENTS_COLLECT), isLevelBlocked: false);
        scrapbook = Scrapbook.Open(screen.Object, Event!, map.GetPlaceOnScreen(levelsWon), book =>
        {
            book.opened = () =>
            {
                // What stood in the shop marks the level from now on.
                map.sagaMapConfigData.specialNodeLocations[levelsWon] = KTREventsHubSagaMapLevelNode.NodeType.Badge;
                map.Refresh();
                SetPlayButtonEnabled(true);
            };
            // The screen may be gone when the book goes with it; completed is told even then.
            book.closed = () =>
            {
                if (screen.Exists()) LeaveShop(screen);
                completed();
            };
        });
        screen.SetOverlay(() =>
        {
            // A press during the opening returns false and leaves the play button enabled, as
            // opened has just set it, so that it can be pressed again to close.
            if (scrapbook.Close(screen.currentlyDisplayedElement.rewardsButton)) SetPlayButtonEnabled(false);
        });
    }

    void LeaveShop(KTREventsHubSagaMapScreenController screen)
    {
        screen.SetOverlay(null);
        UpdatePlayButtonText();
        // After the last level no shop lies ahead, so the clouds stay as they are.
        if (levelsWon == levels) return;

        map.ClearClouds();
        CloudWhatLiesBehindShop(highestUnlockedLevel);
    }

    /// <summary>
    /// The search includes the level itself. With shops at 10, 20 and 30 of 30 levels, level 11
    /// gives 20, while 21 gives 30, which is the last level and gets no cloud.
    /// </summary>
    void CloudWhatLiesBehindShop(int level)
    {
        if (map.sagaMapConfigData.GetNextNodeOfType(level, KTREventsHubSagaMapLevelNode.NodeType.TravelSouvenirBadge, inclusive: true) is > 0 and var next && next < levels)
            map.SetCloudLevel(next);
    }

    void FlyToTable()
    {
        if (!KTRTravelSouvenirAirplane.IsFlying) Fly(delay: 0, () =>
        {
            // It came before the flight.
            Logic.SetDontShowNextInterstitial();
            // Calls the base method, as the override could show the ad again.
            base.PlayNextLevel();
        });
    }

    void FlyToMap(float delay, bool unlockNextLevel)
    {
        if (IsSagaMapShowing || KTRTravelSouvenirAirplane.IsFlying) return;

        if (Event is null) ShowMap(unlockNextLevel);
        else Fly(delay, () => ShowMap(unlockNextLevel));
    }

    void ShowMap(bool unlockNextLevel)
    {
        // The shop that was just reached still has its clouds.
        firstShop = unlockNextLevel ? levelsWon : highestUnlockedLevel;
        // Calls the base method, as the override would start from FlyToMap again after a win.
        base.ShowSagaMap(unlockNextLevel);
    }

    static void Fly(float delay, Action arrived) => KTRTravelSouvenirAirplane.Fly(delay, () =>
    {
        KTREventsHubManager.instance.DismissEventsHub(animated: false);
        arrived();
    });
}
