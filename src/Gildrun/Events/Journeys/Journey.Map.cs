using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Maps;
using Gildrun.Progression;
using Gildrun.Services;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// The map with all levels, from which the player goes on. It is made anew for each showing.
public abstract partial class Journey
{
    const string BlockerPicture = "Images/Message Box Images/img_Popup_Gildrun_Icon_MessageBox_level-blocked";

    KTREventsHubSagaMapScreenController? sagaMapUIController;
    KTREventsHubSagaMapWorldSpaceController? sagaMap;
    ShownTime timeLeft;

    public bool IsSagaMapShowing => sagaMapUIController.Exists() && Hud.IsViewDisplayed(sagaMapUIController);

    /// <summary>After a win, until the next level is open.</summary>
    public virtual bool IsLeadingOn => sagaMap.Exists() && sagaMap.isUnlockNextLevelTransitionInProgress;

    /// <summary>Names what a video gives.</summary>
    protected abstract string videoRewardName { get; }

    /// <summary>Names where it is offered.</summary>
    protected virtual string videoPlaceName => videoRewardName;

    /// <summary>Names the map as the place from which the player went to the settings.</summary>
    protected abstract string mapName { get; }

    protected abstract MapTexts texts { get; }

    /// <summary>As the map comes.</summary>
    protected virtual KTRAudioHook? openSound => KTRCoreAudioHooks.instance.sagaMapOpen;

    /// <summary>The lock on the way; it counts also while no map shows it.</summary>
    protected abstract KTRSagaMapBlockerDefinition? blockerDefinition { get; }

    public bool IsNextLevelBlocked => blockerDefinition is { IsClosed: true };

    /// <summary>No lock keeps the player from it.</summary>
    public bool CanPlayNextLevel => IsOpen && !IsNextLevelBlocked;

    bool HasNextLevel => levelsWon < levels;

    /// <summary>Shows how far the player has come; after a win also the way on to the next level.</summary>
    public virtual void ShowSagaMap(bool unlockNextLevel)
    {
        if (Event is not { } active || IsSagaMapShowing) return;

        var map = sagaMap = new SceneObject("Level map").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(CreateSagaMapConfigData(), highestUnlockedLevel, OnSagaMapNodeClicked);
        map.onLevelBlockerStateUpdated.Subscribe(UpdatePlayButtonText);
        var screen = sagaMapUIController = Hud.InstantiateMultiLayoutUI<KTREventsHubSagaMapScreenController>();
        screen.Configure(map, active.GetDefinition()!.GetEventName().Get(), mapName);
        screen.SetSagaMapUIButtonCallback(OnSagaMapPlayButtonClicked, OnSagaMapBackButtonClicked, ShowRewards);
        OnSagaMapMade(screen, map);
        UpdatePlayButtonText();
        // A new one is still to be shown.
        screen.UpdateRewardsCollectionIconBadge(!unlockNextLevel && HasNewRewards);
        SetPlayButtonEnabled(!unlockNextLevel || !IsBadgeLevel(levelsWon) && CanPlayNextLevel);
        timeLeft = default;
        if (unlockNextLevel) map.PrepareTransitionToCurrentLevel();

        Hud.DismissPlayMenu();
        openSound.PlayNullCheck();
        Hud.ShowView(screen, onComplete: unlockNextLevel ? HandleUnlockNewLevel : null, playDefaultSound: false);
    }

    /// <summary>The player has chosen to go there.</summary>
    public virtual void GoToSagaMap() => ShowSagaMap(unlockNextLevel: false);

    public void DismissSagaMap()
    {
        if (IsSagaMapShowing) Hud.DismissView(sagaMapUIController!);
    }

    /// <summary>An occurrence is over for a player who is there. A deal that belongs to no level of it stays.</summary>
    public void LeaveOldEvent()
    {
        Hud.DismissAllViewsImmediately();
        if (Of(Logic.currDeal) == this) Logic.ClearCurrDeal();
    }

    /// <summary>Of whatever journey it is: the player has gone on to a deal.</summary>
    public static void DismissSagaMaps()
    {
        foreach (var journey in journeys.Values) journey.DismissSagaMap();
    }

    /// <summary>Goes on with the deal on the table if it is one of these, or deals the next one.</summary>
    /// <param name="fromBlockerPrompt">The player wants the level to be opened.</param>
    public void PlayNextLevelOnSagaMap(bool fromBlockerPrompt)
    {
        KTRCoreAudioHooks.instance.sagaMapPlayButton.Play();
        if (!IsOpen) GoBack();
        else if (!IsNextLevelBlocked) PlayNextLevel();
        else
        {
            var blocker = blockerDefinition!;
            KTRAdManager.instance.DisplayRewardedVideo(argOnAdRewarded: () => UnblockNextLevel(blocker), adEventParams: new(
                videoPlaceName + (fromBlockerPrompt ? "_more_deals_prompt" : "_level_start"), $"free_{videoRewardName}_deals", blocker.blockerLevelsDistance));
        }
    }

    /// <summary>A deal of a goal or an expedition is not given up without a question.</summary>
    public void LeaveGoalDeal(Action then)
    {
        if (Current == this) then();
        else if (KTRGoalsManager.instance.isCurrDealFromGoals) Hud.ShowDealForfeitPopup(then);
        else ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(then);
    }

    protected abstract KTREventsHubSagaMapConfigData CreateSagaMapConfigData();

    /// <summary>The map is about to be shown.</summary>
    protected virtual void OnSagaMapMade(KTREventsHubSagaMapScreenController screen, KTREventsHubSagaMapWorldSpaceController map) { }

    /// <summary>Shows what a level has brought besides the way on.</summary>
    /// <param name="completed">Leads on, in any case.</param>
    protected virtual void ShowBadgeEarnedAnimation(KTREventsHubSagaMapScreenController screen, Action completed) =>
        BadgeFlight.Start(screen.currentlyDisplayedElement.Object, Event!, screen.currentlyDisplayedElement.rewardsButton, completed);

    /// <summary>Where the player goes from the map.</summary>
    protected virtual void GoBack()
    {
        DismissSagaMap();
        KTREventsHubManager.instance.ShowEventsHub();
    }

    /// <summary>The shelf with the badges.</summary>
    protected virtual void ShowRewards() => KTREventsHubManager.instance.ShowEventsRewardCollection();

    protected virtual bool HasNewRewards => KTREventsHubManager.IsFeatureAvailable() && KTREventsHubManager.instance.ShouldBadgeRewardCollection();

    /// <summary>The last level is won, and its badge has arrived.</summary>
    protected virtual void OnAllLevelsWon()
    {
        GoBack();
        ShowRewards();
        OnBadgeSeen();
    }

    /// <summary>The player has something to keep, and time to hear how.</summary>
    protected virtual void OnBadgeSeen() { }

    /// <summary>The level is open.</summary>
    protected virtual void PlayNextLevel()
    {
        DismissSagaMap();
        if (Current != this) Logic.DealLevel(this);
    }

    /// <summary>Says how a locked level can be opened.</summary>
    void ShowEventSagaMapBlockerPopup(int level) => Hud.ShowEventsPrompt(new(
        NameOf("NoMoreObjectives"), KTRLocalization.Get(GENERAL_LEVEL_X, level), texts.Locked,
        new(texts.OpenNow, "UnlockLevels", () =>
        {
            Logic.SetLastKnownEntryPoint("BlockerPromptUnlockLevelsButton");
            LeaveGoalDeal(() => PlayNextLevelOnSagaMap(fromBlockerPrompt: true));
        }),
        new(CLOSE, "Close"))
    {
        Picture = Resources.Load<Sprite>(BlockerPicture),
    }).SetButton2VideoMark();

    void UnblockNextLevel(KTRSagaMapBlockerDefinition blocker)
    {
        // The event has ended meanwhile.
        if (blocker != blockerDefinition) return;

        Logic.SetDontShowNextInterstitial();
        if (!IsSagaMapShowing || !sagaMap.Exists())
        {
            // Whoever was asked beside the table sees no barrier break.
            blocker.blockerTimerState = KTRSagaMapBlockerDefinition.BlockerState.Completed;
            PlayNextLevel();
            return;
        }
        SetPlayButtonEnabled(false);
        sagaMap.UnblockLevel(() =>
        {
            SetPlayButtonEnabled(true);
            if (IsSagaMapShowing) PlayNextLevel();
        });
    }

    /// <summary>The new level is reached once the player has seen what the last one brought.</summary>
    void HandleUnlockNewLevel()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, popupPrefix + (HasNextLevel ? "Progress" : "Complete"));
        if (IsBadgeLevel(levelsWon)) ShowBadgeEarnedAnimation(sagaMapUIController!, GoOn);
        else GoOn();
    }

    void GoOn()
    {
        if (!sagaMap.Exists()) return;

        UpdateRewardsBadge();
        // Whoever can play need not wait until the marker is there.
        SetPlayButtonEnabled(CanPlayNextLevel);
        sagaMap.TransitionFromLastLevelToCurrentLevel(() =>
        {
            SetPlayButtonEnabled(true);
            if (!IsSagaMapShowing) return;

            if (!HasNextLevel) OnAllLevelsWon();
            else if (IsNextLevelBlocked) ShowEventSagaMapBlockerPopup(highestUnlockedLevel);
            else if (IsBadgeLevel(levelsWon)) OnBadgeSeen();
        });
    }

    void OnSagaMapPlayButtonClicked()
    {
        Report("ClickedEventMapPlay");
        Logic.SetLastKnownEntryPoint(IsNextLevelBlocked ? "PlayLevelXButtonHasRVIcon" : "PlayLevelXButtonNoRVIcon");
        LeaveGoalDeal(() => PlayNextLevelOnSagaMap(fromBlockerPrompt: false));
    }

    void OnSagaMapNodeClicked(int level)
    {
        if (level != highestUnlockedLevel) return;

        Report("ClickedEventCurrentLevelNode");
        Logic.SetLastKnownEntryPoint("CurrentActiveLevelNode");
        if (IsNextLevelBlocked) ShowEventSagaMapBlockerPopup(level);
        else LeaveGoalDeal(() => PlayNextLevelOnSagaMap(fromBlockerPrompt: false));
    }

    protected virtual void OnSagaMapBackButtonClicked()
    {
        KTRCoreAudioHooks.instance.sagaMapHomeButton.Play();
        GoBack();
    }

    /// <summary>A press on the map, by the name under which it is known.</summary>
    protected virtual void Report(string click) => KTRAnalyticsManager.instance.LogEvent(
        AnalyticsServices.FlurryAndTD, click, "parameter_if_has_rv_icon", IsNextLevelBlocked.ToString(CultureInfo.InvariantCulture));

    protected void SetPlayButtonEnabled(bool isEnabled) =>
        sagaMapUIController.OrNull()?.SetPlayButtonEnabled(isEnabled, gleam: HasNextLevel, border: TypeOf(highestUnlockedLevel) == NodeType.Challenge);

    protected void UpdatePlayButtonText() => sagaMapUIController.OrNull()?.UpdatePlayButtonText(
        !HasNextLevel ? KTRLocalization.Get(texts.AllDone)
        : IsNextLevelBlocked ? KTRLocalization.Get(texts.OpenWay)
        : KTRLocalization.Get(texts.PlayLevel, highestUnlockedLevel), IsNextLevelBlocked);

    protected void UpdateRewardsBadge() => sagaMapUIController.OrNull()?.UpdateRewardsCollectionIconBadge(HasNewRewards);

    void UpdateTimeLeft()
    {
        if (!IsSagaMapShowing || Event is not { } active) return;

        var left = active.GetTimeRemainingInEvent();
        if (timeLeft.IsNew(left)) sagaMapUIController!.UpdateTimeLeftLabel(EventTimes.Describe(left));
    }

    bool IsBadgeLevel(int level) => sagaMap!.sagaMapConfigData.badgeNodeLevelConfigData.ContainsKey(level);

    NodeType TypeOf(int level) => sagaMap!.sagaMapConfigData.specialNodeLocations.GetValueOrDefault(level);
}
