/*
 * Keeps the expedition map's play button, goals badge and chest button up to date, and plays what
 * a level or a gift has brought. DoUpdate compares what is shown with the managers' state and
 * touches the layouts only on a change. BeginTransition runs its steps through Watch, which keeps
 * IsInTransition set meanwhile; dismissal stops them. Gift things rise in PlayWildUndoReward, and
 * each then passes to FlyToPlayButton. Clicks on play and the chest go on to the expedition's
 * manager.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>The expedition's home: the map under the player's coins, the way to play, and the chest of the day.</summary>
public sealed class SagaMapMainHubController : SagaMapScreen<SagaMapMainHubElements>, KTRIDealPreferenceUI
{
    const float ThingRise = 190, ThingGap = 120, RiseTime = 0.4f, StayTime = 0.7f, FlyTime = 0.5f, ThingDelay = 0.2f, LandingSize = 0.3f;

    ShownTime timeToChest;
    bool areGoalsMarked;
    FrameTask? news;

    /// <summary>The player watches what the last level has brought.</summary>
    public bool IsInTransition { get; private set; }

    protected override IReadOnlyList<Template<SagaMapMainHubElements>> layoutPrefabs => SagaMapMainHubView.Layouts;

    /// <summary>
    /// The player stays on the map while a gift is still closed, even when the base would let them
    /// go.
    /// </summary>
    protected override bool CanLeave => base.CanLeave && !Expedition.IsGiftClosed;

    static ExpeditionManager Expedition => ExpeditionManager.instance;

    public void ConfigurePlayButton(int level) => ForEachLayout(screen =>
    {
        screen.buttonPlay.label.Text = KTRLocalization.Get(LocKey.Game.EXPEDITION_PLAY_LEVEL_X, level.ToDelimitedString());
        screen.playButtonFlasher.SetFlashing(true);
    });

    /// <summary>Shows some steps to the player, until they have ended or the player leaves.</summary>
    public void BeginTransition(IEnumerator<Wait> steps) => news = Run(Watch(steps));

    public bool DealDefaultGameForScreen()
    {
        Expedition.OfferNextLevel();
        return true;
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        if (areGoalsMarked != UIManager.instance.isGoalsBadged)
        {
            // The two are booleans and differ, so a flip makes them equal, and the badge is set
            // once for each change.
            areGoalsMarked = !areGoalsMarked;
            ForEachLayout(screen => KTRBadge.SetShown(screen.goalsButton.Object, areGoalsMarked));
        }
        var left = Expedition.dailyLogInBonus.TimeToNextChest;
        if (timeToChest.IsNew(left)) ShowTimeToChest(left);
    }

    /// <summary>Wildcard and undos rise out of a gift, and go where they are needed.</summary>
    /// <param name="start">In pixels, from the middle of the window.</param>
    public void PlayWildUndoReward(Vector3 start)
    {
        AudioManager.gameHooks.expeditionSagaMapParticles.Play();
        string[] things = ["wildcard", "undo"];
        for (var i = 0; i < things.Length; i++)
        {
            var thing = SagaMapMainHubView.AddThing(Object, things[i]);
            thing.Transform.Position = start with { Z = thing.Transform.Position.Z };
            // The factor i * 2 - 1 gives -1 and then 1, so the wildcard rises 120 to the left and
            // the undo 120 to the right.
            var place = thing.Transform.LocalPosition + new Vector3((i * 2 - 1) * ThingGap, ThingRise, 0);
            // Counted from the start of the rise: 1.1 s for the first thing and 1.3 s for the
            // second. The rise has used up 0.4 s when the flight is set up, so 0.7 and 0.9 s are
            // passed on.
            var delay = RiseTime + StayTime + i * ThingDelay;
            thing.Transform.ScaleTo(1, RiseTime, Easing.BackOut);
            // A copy for the callback, which runs after the loop has ended and would find i at 2.
            var number = i;
            thing.Transform.MoveTo(place, RiseTime, Easing.CubeOut, then: () => FlyToPlayButton(thing, delay - RiseTime, number));
        }
    }

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        ForEachLayout(static screen => screen.dailyLogInButton.Object.Active = Expedition.dailyLogInBonus.IsOpen);
    }

    public override void ViewWillBeDismissed()
    {
        news?.Stop();
        base.ViewWillBeDismissed();
    }

    protected override void GoHome() => Expedition.OnSagaMapCloseClicked();

    protected override void Connect(SagaMapMainHubElements screen)
    {
        base.Connect(screen);
        screen.buttonPlay.Clicked.Add(Expedition.OnSagaMapPlayLevelClicked);
        screen.settingsButton.Clicked.Add(static () => ExpeditionManager.ReportMapClick("Settings"));
        screen.goalsButton.Clicked.Add(static () => ExpeditionManager.ReportMapClick("Goals"));
        screen.dailyLogInButton.Clicked.Add(static () =>
        {
            Expedition.dailyLogInBonus.OpenDailyLoginPopup();
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "DailyLogInEntranceButtonClicked");
        });
    }

    void ShowTimeToChest(TimeSpan left) => ForEachLayout(screen =>
    {
        // Less than a second counts as ready, and so does zero or below: 0.9 s shows the words for
        // today and the badge, 1 s still shows a time.
        var isWaiting = left.TotalSeconds < 1;
        screen.dailyLogInButton.label.Text = isWaiting ? KTRLocalization.Get(LocKey.Game.EXPEDITION_DAILY_REWARD_TODAY_LABEL) : ExpeditionManager.DescribeTime(left);
        KTRBadge.SetShown(screen.dailyLogInButton.Object, isWaiting);
    });

    void FlyToPlayButton(Picture thing, float delay, int number)
    {
        var button = currentlyDisplayedElement.buttonPlay;
        thing.Transform.ScaleTo(LandingSize, FlyTime, Easing.CubeIn, delay);
        thing.Transform.MoveTo(Transform.ToLocal(button.Transform.Position), FlyTime, Easing.CubeIn, delay, then: () =>
        {
            var hooks = AudioManager.gameHooks.expeditionMapPresentLand;
            // An empty list is skipped, since a remainder by zero would throw; a single sound
            // serves both things.
            if (hooks.Length > 0) hooks[number % hooks.Length].Play();
            button.Transform.Pulse(1.08f, 0.1f);
            thing.Object.Destroy();
        });
    }

    IEnumerator<Wait> Watch(IEnumerator<Wait> steps)
    {
        // Set at the first step, since an iterator's body does not run when Watch is called; the
        // finally clears it even when a step throws.
        IsInTransition = true;
        try
        {
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            IsInTransition = false;
        }
    }
}
