using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Maps;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What the map of an event is called, how long it is open, and the way to play. The event that owns the map says what the buttons do.</summary>
public sealed class KTREventsHubSagaMapScreenController : SagaMapScreen<KTREventsHubSagaMapScreenElements>, KTRIEventsHubEventView
{
    /// <summary>Under which the opening of the map is reported.</summary>
    public string shownEventName { get; set; } = KTRAnalyticsKeys.EVENT_MAP_SHOWN;

    Action? playButtonClickedCallback, homeButtonClickedCallback, rewardsButtonClickedCallback;
    Action? putAway;

    protected override IReadOnlyList<Template<KTREventsHubSagaMapScreenElements>> layoutPrefabs => SagaMapScreenView.Layouts;

    /// <inheritdoc cref="SagaMapScreen{T}.Configure"/>
    public void Configure(KTREventsHubSagaMapWorldSpaceController shownMap, string title, string entryPoint, Action? dismissed = null)
    {
        ForEachLayout(screen => screen.sagaMapNameText.Text = title);
        Configure(shownMap, entryPoint, dismissed);
    }

    /// <param name="rewards">Shows what was earned.</param>
    public void SetSagaMapUIButtonCallback(Action play, Action home, Action? rewards = null) =>
        (playButtonClickedCallback, homeButtonClickedCallback, rewardsButtonClickedCallback) = (play, home, rewards);

    /// <param name="gleam">Whether the button calls for attention.</param>
    /// <param name="border">Whether it begins a challenge.</param>
    public void SetPlayButtonEnabled(bool enabled, bool gleam, bool border) => ForEachLayout(screen =>
    {
        screen.buttonPlay.Interactable = enabled;
        screen.playButtonFlasher.SetFlashing(enabled && gleam);
        screen.buttonPlayChallengeBorder.Enabled = border;
    });

    /// <param name="isLevelBlocked">Whether a video opens the level.</param>
    public void UpdatePlayButtonText(string text, bool isLevelBlocked) => ForEachLayout(screen =>
    {
        screen.buttonPlay.label.Text = text;
        KTRBadge.SetVideoMark(screen.buttonPlay.Object, isLevelBlocked);
    });

    public void UpdateTimeLeftLabel(string timeLeft) => ForEachLayout(screen => screen.textCountdownTimer.Text = timeLeft);

    /// <summary>Marks the way to the shelf when something new stands there.</summary>
    public void UpdateRewardsCollectionIconBadge(bool hasNewRewards) => ForEachLayout(screen => KTRBadge.SetShown(screen.rewardsButton.Object, hasNewRewards));

    public override void ViewWasShown()
    {
        base.ViewWasShown();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, shownEventName);
    }

    /// <summary>Something lies over the map. Its buttons put that away first, and the others rest.</summary>
    public void SetOverlay(Action? putAway)
    {
        this.putAway = putAway;
        ForEachLayout(screen => screen.settingsButton.Interactable = screen.goalsButton.Interactable = putAway is null);
    }

    protected override bool CanLeave => base.CanLeave || putAway is not null;

    protected override void GoHome() => PutAwayOr(homeButtonClickedCallback);

    protected override void Connect(KTREventsHubSagaMapScreenElements screen)
    {
        base.Connect(screen);
        screen.buttonPlay.Clicked.Add(() => PutAwayOr(playButtonClickedCallback));
        screen.rewardsButton.Clicked.Add(() => PutAwayOr(ShowRewardsScreen));
    }

    void PutAwayOr(Action? action) => (putAway ?? action).InvokeNullCheck();

    void ShowRewardsScreen()
    {
        UpdateRewardsCollectionIconBadge(hasNewRewards: false);
        rewardsButtonClickedCallback.InvokeNullCheck();
    }
}
