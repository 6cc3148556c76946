/*
 * Fills the popup from the streak's manager and its two inventories, in one of two ways. From the
 * play menu it shows the week as it stands and what can be earned next. At the opening it first
 * shows the state before the freeze was spent; ViewWasShown then starts a countdown,
 * StartFreezeUsedAnimation sends a picture to yesterday's box, and LandFreeze shows the real
 * state. The field hasFreezeLanded tells which of the two states to draw, so it has to be set
 * before anything is refreshed.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>
/// Shows the streak and what keeps it. It opens by itself after a day that was frozen; then the freeze flies to that day before
/// the player's eyes.
/// </summary>
public sealed class KTRDailyStreakHubController : PopupUI<KTRDailyStreakHubElements>
{
    public enum EntryPoint { Opening, PlayMenu }

    const float SecondsToFreeze = 1.5f;
    const float GrowthDuration = 0.3f, FlightDelay = 0.35f, FlightDuration = 0.35f, FadeDelay = 0.8f, FadeDuration = 0.5f;
    const float LargestFreeze = 1.35f, SmallestFreeze = 0.6f;
    const float WordsPulse = 1.1f, CountPulse = 1.2f, PulseDuration = 0.15f;

    /// <summary>
    /// Static, so the view is logged once while the game runs, however often the hub is opened.
    /// </summary>
    static bool hasViewedStreakHub;

    EntryPoint entryPoint;
    KTRTimerBase? countdownToFreeze;
    Picture? flyingFreeze;
    bool hasFreezeLanded;

    public Action? onDismissed { get; set; }

    protected override IReadOnlyList<Template<KTRDailyStreakHubElements>> layoutPrefabs => [StreakHubView.Any];

    static KTRDailyStreakManager Streak => KTRDailyStreakManager.instance;
    static KTRStreakFreezeInventory Freezes => Streak.streakFreezeInventory;
    static KTRStreakSubscriptionInventory TimeWithoutAds => Streak.streakSubscriptionInventory;

    public void Configure(EntryPoint entryPoint)
    {
        this.entryPoint = entryPoint;
        // From the play menu nothing flies, so the freeze counts as landed from the start. Refresh
        // reads both fields and has to come after them.
        hasFreezeLanded = entryPoint == EntryPoint.PlayMenu;
        Refresh();
        Streak.HideUITrackerBadge();
        if (hasViewedStreakHub) return;

        hasViewedStreakHub = true;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.DAILY_STREAK_VIEWED_HUB);
    }

    public void Refresh() => ForEachLayout(ShowStreak);

    public override void ViewWasShown()
    {
        // The countdown waits until the popup is up, so the flight isn't missed while it comes in.
        if (!hasFreezeLanded) countdownToFreeze = KTRTimerManager.instance.StartCountdownTimer(SecondsToFreeze, _ => StartFreezeUsedAnimation());
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave);
    }

    /// <summary>What was on its way is there.</summary>
    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // Without a picture, either the flight has not begun, and the countdown will start it in
        // the new layout, or it is over.
        if (!flyingFreeze.Exists()) return;

        flyingFreeze.Object.Destroy();
        hasFreezeLanded = true;
        Refresh();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        // The timer returns whole seconds, so with 0.9 left it gives 0 and the text about the next
        // reward takes its place.
        if (Streak.IsSubscriptionItemActive()) ForEachLayout(popup => ShowTimeWithoutAds(popup, isRunning: popup.noAdsTimer.DoUpdateAndUpdateTimer(timeVals) > 0));
    }

    /// <summary>
    /// Otherwise the flight could start in a hub that is closing.
    /// </summary>
    public override void ViewWillBeDismissed() => countdownToFreeze?.Stop();

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        onDismissed?.Invoke();
    }

    protected override void Connect(KTRDailyStreakHubElements popup) =>
        Bind(popup.remindersToggle, static () => Streak.areRemindersEnabled, Streak.SetRemindersEnabled);

    protected override void Close()
    {
        KTRCoreAudioHooks.instance.dailyStreakHubClosed.Play();
        Dismiss();
    }

    void ShowStreak(KTRDailyStreakHubElements popup)
    {
        popup.badge.Show(Streak.GetCurrentStreak(), Streak.IsActivityLogged(KTRDateTime.Today));
        // The opening leaves today's win out and, on a Sunday, shows last week, so that
        // yesterday's box is in the strip.
        if (entryPoint == EntryPoint.PlayMenu) popup.dailyStreakCalendar.UpdateCalendarStatus();
        else popup.dailyStreakCalendar.MarkPreviousCompletedStreakDays(isYesterdayShown: true, isYesterdayToFreeze: !hasFreezeLanded);
        ShowFreezes(popup);
        popup.nextEarnedFreeze.Text = Freezes.CanAwardFreeze()
            ? GetNextEarnedText(Freezes.GetNextAwardStreak(Streak.GetCurrentStreak())) : KTRLocalization.Get(LocKey.KTR.DAILY_STREAK_NEXT_EARNED_MAX);
        popup.nextEarnedFreeze.Object.Active = entryPoint == EntryPoint.PlayMenu;

        var nextTime = TimeWithoutAds.GetNextAwardStreak(Streak.GetCurrentStreak());
        // The next length is -1 when the schedule has no more to give; the box then shows only
        // while time is running.
        popup.noAdsBox.Active = entryPoint == EntryPoint.PlayMenu && (Streak.IsSubscriptionItemActive() || nextTime > 0);
        popup.nextEarnedNoAds.Text = GetNextEarnedText(nextTime);
        ShowTimeWithoutAds(popup, Streak.IsSubscriptionItemActive());
    }

    /// <summary>Before the freeze has landed, nothing of it is told.</summary>
    void ShowFreezes(KTRDailyStreakHubElements popup)
    {
        // The words about protection fit only until today is won, for then the streak no longer
        // rests on the freeze.
        var isProtected = entryPoint == EntryPoint.Opening && hasFreezeLanded && !Streak.IsActivityLogged(KTRDateTime.Today);
        popup.textDayStreak.Text = KTRLocalization.Get(isProtected ? LocKey.KTR.DAILY_STREAK_HUB_DAY_STREAK_PROTECTED : LocKey.KTR.DAILY_STREAK_HUB_DAY_STREAK);
        // The freeze is already taken from the inventory when the hub opens. With 1 of 2 left, the
        // text reads 2/2 until the landing and 1/2 after it.
        popup.freezesUsed.Text = hasFreezeLanded ? Freezes.GetFreezesAvailableDescription() : Freezes.GetFreezesAvailableExcludeYesterdayDescription();
    }

    static void ShowTimeWithoutAds(KTRDailyStreakHubElements popup, bool isRunning) =>
        (popup.noAdsTimerContainer.Active, popup.nextEarnedNoAds.Object.Active) = (isRunning, !isRunning);

    /// <summary>From today on, which may still be won.</summary>
    static string GetNextEarnedText(int nextStreak)
    {
        // With a streak of 5 and the next reward at 7, this gives 1 if today is still to be won
        // and 2 if it is won. With a streak of 6 and today open it gives 0, and no text is shown,
        // as is also the case for a next length of -1.
        var days = nextStreak - Streak.GetCurrentStreak() - (Streak.IsActivityLogged(KTRDateTime.Today) ? 0 : 1);
        return days < 1 ? "" : KTRLocalization.Get(days == 1 ? LocKey.KTR.DAILY_STREAK_NEXT_EARNED : LocKey.KTR.DAILY_STREAK_NEXT_EARNED_PLURAL, days);
    }

    /// <summary>The freeze that was spent flies to the day that it kept.</summary>
    void StartFreezeUsedAnimation()
    {
        KTRCoreAudioHooks.instance.dailyStreakFreezeUsedStart.Play();
        var popup = currentlyDisplayedElement;
        var icon = popup.freezeIcon;
        // A copy flies, so the icon itself stays in its place.
        var freeze = flyingFreeze = popup.Object.AddPicture(icon.Sprite, icon.Rect.Size.X, icon.Rect.Size.Y);
        freeze.Transform.Position = icon.Transform.Position;
        freeze.Transform.ScaleTo(LargestFreeze, GrowthDuration, Easing.QuadOut, then: () => freeze.Transform.ScaleTo(SmallestFreeze, FlightDuration));
        var target = popup.Transform.ToLocal(popup.dailyStreakCalendar.YesterdaysBox.Transform.Position);
        // The flight starts at 0.35 seconds, just after the growth ends at 0.3, and lands at 0.7.
        freeze.Transform.MoveTo(target, FlightDuration, Easing.SineInOut, FlightDelay, LandFreeze);
        // The fade runs from 0.8 to 1.3 seconds and then destroys the picture. It has to end after
        // the landing, because LandFreeze does nothing once the picture is gone.
        freeze.FadeTo(0, FadeDuration, delay: FadeDelay, then: freeze.Object.Destroy);
    }

    void LandFreeze()
    {
        // The window may have changed or the hub gone before.
        if (!flyingFreeze.Exists()) return;

        // Set before ShowFreezes, which reads it to choose the words and the count.
        hasFreezeLanded = true;
        KTRCoreAudioHooks.instance.dailyStreakFreezeUsedLands.Play();
        var popup = currentlyDisplayedElement;
        popup.dailyStreakCalendar.YesterdaysBox.SetState(KTRDailyStreakCalendarDay.StreakDayState.Frozen, animate: true);
        ShowFreezes(popup);
        popup.freezesUsed.Transform.Pulse(CountPulse, PulseDuration);
        popup.textDayStreak.Transform.Pulse(WordsPulse, PulseDuration);
    }
}
