using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Maps;

namespace Gildrun.Expedition;

// The map with all levels. It is made anew for each showing.
public sealed partial class ExpeditionManager
{
    const string MapEntryPoint = "ExpeditionSagaMap";

    SagaMapMainHubController? hub;
    KTREventsHubSagaMapWorldSpaceController? sagaMap;

    // What the last win has brought. It is counted already, and is seen on the map.
    bool hasUnlockedLevel;
    CurrencyTransaction? doubledCoins;

    public bool IsSagaMapDisplayed => hub.Exists() && Hud.IsViewDisplayed(hub);

    /// <summary>Shows how far the player has come; after a win also the way on.</summary>
    public void NavigateToSagaMap()
    {
        if (IsSagaMapDisplayed) return;

        var unlocksLevel = hasUnlockedLevel;
        hasUnlockedLevel = false;
        var map = sagaMap = new SceneObject("Expedition map").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(new()
        {
            scenery = MapScenery.Expedition, totalNumLevels = KTREventsHubSagaMapConfigData.Endless, hasMarker = false, canReplayLevels = true, gift = openedGift ?? WaitingGift,
            pathFillTweenCurve = Easing.CubeIn, pathFillSound = AudioManager.gameHooks.expeditionSagaMapPathFill,
        }, highestUnlockedLevel, OnNodePressed);
        hub = Hud.InstantiateMultiLayoutUI<SagaMapMainHubController>();
        hub.Configure(map, "ExpeditionSagaMap", dismissed: LandMapCoins);
        hub.ConfigurePlayButton(LevelToPlay);
        if (unlocksLevel) map.PrepareTransitionToCurrentLevel();

        Hud.DismissPlayMenu();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "Expedition_Popup_Shown");
        Hud.ShowView(hub, onComplete: () => hub.BeginTransition(ShowNews(unlocksLevel)));
    }

    /// <summary>For a goal: on the map, or to get there.</summary>
    public void OfferNextLevel()
    {
        if (!IsSagaMapDisplayed) NavigateToSagaMap();
        else if (IsLevelInProgress) ShowLevelResume();
        else StartGame(highestUnlockedLevel, isForGoal: true);
    }

    public void DismissSagaMap()
    {
        if (IsSagaMapDisplayed) Hud.DismissView(hub!);
    }

    /// <summary>The map's large button.</summary>
    internal void OnSagaMapPlayLevelClicked()
    {
        ReportMapClick("LevelNode");
        AudioManager.gameHooks.expeditionMapPlayButton.Play();
        // What is still to be seen leads to the next level by itself.
        if (hub is { IsInTransition: true }) sagaMap!.FinishTransition();
        else if (IsLevelInProgress) ShowLevelResume();
        else StartGame(highestUnlockedLevel);
    }

    internal void OnSagaMapCloseClicked()
    {
        ReportMapClick("Close");
        AudioManager.gameHooks.expeditionMapCloseButton.Play();
        DismissSagaMap();
        Hud.ShowPlayMenuOnEmptyTable();
    }

    bool IsLevelInProgress => Logic.IsExpeditionDeal() && Logic.IsGameInProgress();

    /// <summary>That in play comes first.</summary>
    int LevelToPlay => IsLevelInProgress ? expeditionCurrentLevel : highestUnlockedLevel;

    void OnNodePressed(int level)
    {
        if (hub!.IsInTransition)
        {
            sagaMap!.FinishTransition();
            return;
        }
        if (level > highestUnlockedLevel) return;

        ReportMapClick("LevelNode");
        AudioManager.gameHooks.expeditionMapTapNode.Play();
        if (IsLevelInProgress && level == expeditionCurrentLevel) ShowLevelResume();
        else AttemptForfeitWarningBeforeAction(() => StartGame(level));
    }

    /// <summary>
    /// One thing after another: coins from the level just won, the way to the next one, its gift, the chest of the day, the next level.
    /// What there is not is passed over.
    /// </summary>
    IEnumerator<Wait> ShowNews(bool unlocksLevel)
    {
        if (doubledCoins is not null)
        {
            var hasLanded = false;
            FlyCoins(doubledCoins, sagaMap!.GetPlaceOnScreen(expeditionCurrentLevel), () => hasLanded = true);
            yield return Wait.Until(() => hasLanded || sagaMap.hasSeenEnough);

            LandCoins();
            doubledCoins = null;
        }
        if (unlocksLevel)
        {
            var hasArrived = false;
            sagaMap!.TransitionFromLastLevelToCurrentLevel(() => hasArrived = true);
            yield return Wait.Until(() => hasArrived);

            AudioManager.gameHooks.expeditionSagaMapNextLevelActive.Play();
        }
        for (var gift = OpenGift(); gift.MoveNext();) yield return gift.Current;

        // The player may look at settings or goals meanwhile.
        yield return Wait.Until(() => Hud.GetTopmostUI() == hub);

        if (unlocksLevel) ShowChestOfTheDay(then: () => StartGame(highestUnlockedLevel));
        else if (!AttemptShowExpeditionIntroPopup()) ShowChestOfTheDay(then: static () => { });
    }

    void ShowChestOfTheDay(Action then)
    {
        if (!dailyLogInBonus.AttemptToShowDailyLogInRewardPopup(then)) then();
    }

    /// <summary>The player has left the map: what still flies there is seen at once.</summary>
    void LandMapCoins()
    {
        doubledCoins?.Complete();
        giftCoins?.Complete();
        (doubledCoins, giftCoins, openedGift) = (null, null, null);
    }

    internal static void ReportMapClick(string button) =>
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "Expedition_Map_Clicked", "parameter_expedition_map_click", button);
}
