/*
 * Runs the celebration as a chain in which each step starts the next. Configure fills the layouts,
 * ViewWillBeShown plays the opening clip, and Celebrate plays the main one beside a countdown to
 * today's box. Without a reward, the end of the main clip calls Finish; with one, the path goes
 * through OpenGift, FlyReward and LandReward, and Finish comes after the popup or a short wait.
 * The running clip, countdown and flying picture are kept in fields, so that a resize or a
 * dismissal can stop them.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Daily.KTRDailyStreakCalendarDay;

namespace Gildrun.Daily;

/// <summary>Celebrates the first win of a day: the streak grows, and what it brings flies to the flame in the bar.</summary>
public sealed class KTRDailyStreakEndGameController : KTRMultiLayoutUI<KTRDailyStreakEndGameElements>, KTRIDimmableViewShared
{
    const float CHECKMARK_DELAY = 2.9f, CONFETTI_DELAY = 0.85f, DISMISS_DELAY = 0.2f;
    const float RewardSize = 300, RewardGrowth = 0.35f, RewardRest = 0.35f, RewardFlight = 0.55f;

    // How far the reward comes forward before it leaves.
    const float RewardRise = 330;

    KTREngineAnimationTweener? animationTweener;
    KTRTimerBase? timer;
    Picture? earnedReward;
    Action? viewDismissCallback;

    public KTRBackgroundDimmer? dimmer => Hud.sharedBackgroundDimmer;
    public bool onlyDimTablet => false;
    public bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRDailyStreakEndGameElements>> layoutPrefabs => [StreakEndGameView.Any];

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;
    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;
    static UIManager Hud => UIManager.instance;

    KTRDailyStreakEndGameElements Elements => currentlyDisplayedElement;

    static bool IsMilestone => Streak.GetCurrentStreak() is 7 or 14 or 30 or 100 or 365;

    /// <param name="onViewDismiss">Runs once, when all has been shown. It has to dismiss the screen.</param>
    public void Configure(Action onViewDismiss)
    {
        // Today's win has to be counted by now: with a streak of 7, the badges below show 6 and
        // then 7.
        viewDismissCallback = onViewDismiss;
        ForEachLayout(static screen =>
        {
            screen.previousStreak.Show(Streak.GetCurrentStreak() - 1, isEarned: false);
            screen.newStreak.Show(Streak.GetCurrentStreak(), isEarned: true);
            screen.dailyStreakMedal.Sprite = IsMilestone ? Occasions.MonthMedal : Occasions.WeekMedal;
            // Today's box shows its gift or stays empty for now; Celebrate sets the check mark or
            // opens the gift later.
            screen.dailyStreakCalendar.MarkPreviousCompletedStreakDays();
        });
    }

    public void ViewWillBeShown()
    {
        Hud.ShowProgressionUI(withInteraction: false);
        (IsMilestone ? Sounds.dailyStreakMilestoneCelebration
            : Streak.IsPerfectWeek() ? Sounds.dailyStreakPerfectWeekCelebration : Sounds.dailyStreakNormalCelebration).Play();
        Streak.SetLastSeenWinAnimationsDay();
        Play(StreakEndGameView.TransitionIn, Celebrate);
        // The limiter gets the same method of the same object again in ViewWasDismissed, which is
        // how the entry to remove can be matched.
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(IsThere);
    }

    public void ViewWillBeDismissed()
    {
        CancelAnimationTweeners();
        // Awards are also cleared here because the screen may go before LandReward has done so.
        Streak.ClearPendingAwards();
    }

    public void ViewWasDismissed()
    {
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(IsThere);
        Object.Destroy();
    }

    public void ViewDismissedByClickingDimmer() { }
    public bool HandleBackButtonPressed() => false;
    public KTRPresentationParams? GetPresentationParams() => Elements.presentationParams;
    public Transform? GetPresentationTarget() => Elements.presentationTarget;

    /// <summary>Nothing that was on its way would arrive. What explains the reward stays until it is read.</summary>
    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        CancelAnimationTweeners();
        // While a popup explains the reward, Finish is left to that popup's callback. Otherwise
        // the rest of the show is skipped, not resumed in the new layout.
        if (!Hud.IsStreakRewardPromptShowing) Finish();
    }

    bool IsThere() => this.Exists();

    void Celebrate()
    {
        // Read once, so that the countdown and the end of the clip agree on which of the two paths
        // leads to Finish.
        var hasReward = Streak.HasRewardForToday;
        timer = KTRTimerManager.instance.StartCountdownTimer(CHECKMARK_DELAY, _ =>
        {
            if (hasReward) OpenGift();
            else Elements.dailyStreakCalendar.MarkCurrentCompletedStreakDay(animate: true);
        });
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) Elements.leaves.Play();
        Play(IsMilestone ? StreakEndGameView.Month : Streak.IsPerfectWeek() ? StreakEndGameView.Week : StreakEndGameView.Day, () =>
        {
            // With a reward, LandReward sees to the end; finishing here could cut off the gift on
            // its way.
            if (!hasReward) Finish();
        });
    }

    void OpenGift()
    {
        var day = Elements.dailyStreakCalendar.TodaysBox;
        Sounds.dailyStreakGiftOpen.Play();
        // The countdown that led here has run out, so its field is free for the confetti.
        timer = KTRTimerManager.instance.StartCountdownTimer(CONFETTI_DELAY, _ => day.confetti.Play());
        Play(day.giftBox, null, () => FlyReward(day));
    }

    void FlyReward(KTRDailyStreakCalendarDay day)
    {
        var target = Hud.progressionBarController.streakTracker;
        // A freeze has its own picture and goes first when both awards are pending; any other
        // reward flies as a closed gift.
        var reward = earnedReward = Elements.Object.AddPicture(Streak.pendingFreezeAward ? Occasions.Freeze : Occasions.GiftClosed, RewardSize, RewardSize);
        reward.Transform.Position = day.Transform.Position;
        reward.Transform.LocalScale = new(0.3f);
        reward.Transform.ScaleTo(1, RewardGrowth, Easing.BackOut);
        // The rise takes 0.35 seconds, the rest 0.35 and the flight 0.55, so the reward lands 1.25
        // seconds after it appears.
        reward.Transform.MoveTo(reward.Transform.LocalPosition + new Vector3(0, RewardRise, 0), RewardGrowth, Easing.CubeOut, then: () =>
        {
            reward.Transform.ScaleTo(0.25f, RewardFlight, Easing.CubeIn, RewardRest);
            // MoveTo works in local positions, so the tracker's place is converted into the space
            // of the layout that holds the picture.
            reward.Transform.MoveTo(Elements.Transform.ToLocal(target.Transform.Position), RewardFlight, Easing.CubeIn, RewardRest, () => LandReward(day, target));
        });
    }

    void LandReward(KTRDailyStreakCalendarDay day, KTRDailyStreakUITracker target)
    {
        // The celebration may have ended before.
        if (!earnedReward.Exists()) return;

        earnedReward.Object.Destroy();
        Sounds.dailyStreakRewardEarn.Play();
        target.PlayAwardParticles();
        day.SetState(StreakDayState.RewardCompleted, animate: true);
        // Both are read before ClearPendingAwards, as the choice of popup below still depends on
        // them.
        var (isFreeze, isTimeWithoutAds) = (Streak.pendingFreezeAward, Streak.pendingSubscriptionAward);
        Streak.ClearPendingAwards();
        Hud.progressionBarController.UpdateDailyStreakUITracker();
        // At most one popup is shown. With both awards pending and neither prompt seen, the freeze
        // is explained and the time without adverts is not.
        if (isFreeze && !Streak.seenFreezePrompt) Hud.ShowDailyStreakFreezePopup(Finish);
        else if (isTimeWithoutAds && !Streak.seenNoAdsPrompt) Hud.ShowDailyStreakNoAdsPopup(Finish);
        else timer = KTRTimerManager.instance.StartCountdownTimer(DISMISS_DELAY, _ => Finish());
    }

    void Play(string clip, Action then) => Play(Elements.dailyStreakEndGameRewardAnimation, Elements.dailyStreakEndGameRewardAnimation.Find(clip), then);

    void Play(ClipPlayer player, Clip? clip, Action then)
    {
        animationTweener = new(player, clip, new(KTREngineAnimationTweener.ClipLength, OnComplete: then));
        animationTweener.Start();
    }

    void CancelAnimationTweeners()
    {
        animationTweener?.Remove(tweenValueToEnd: true);
        timer?.Stop();
        // With the picture gone, a landing that still comes in returns at its first check and
        // gives no sound, particles or popup.
        earnedReward.OrNull()?.Object.Destroy();
        Hud.progressionBarController.UpdateDailyStreakUITracker();
    }

    // The window may change while the last step ends.
    void Finish()
    {
        var told = viewDismissCallback;
        // Emptied before the call, so that a second Finish, even one from within the callback,
        // does nothing.
        viewDismissCallback = null;
        told?.Invoke();
    }
}
