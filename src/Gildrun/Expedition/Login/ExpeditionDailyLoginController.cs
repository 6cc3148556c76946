/*
 * Runs the popup of the daily chests from the choice to the flight of the coins. Configure must
 * come first, as updates and drawing read the manager it brings. Until the player collects, coins
 * is null and DoUpdate keeps the countdown current; Collect sets it and starts OpenChest, which
 * leads to ShowCoins and finally to Dismiss. Close reads coins and isOpen to tell these stages
 * apart. The reward is in the purse before the chest moves, so cutting the sequence short costs
 * the player nothing.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Expedition;

/// <summary>Shows the chests of seven days. The one of today opens before the player's eyes, at once with a tap; another one ends that.</summary>
public sealed class ExpeditionDailyLoginController : PopupUI<ExpeditionDailyLoginElements>
{
    const float TREASUE_BOX_ANIM_DURATION = 3.8f;
    const float FadeTime = 0.2f, GrowTime = 0.5f, ShakeTime = 0.9f, RestTime = 0.4f;
    /// <summary>
    /// What remains for the open chest: 3.8 - 0.5 - 2 * (0.9 + 0.4) = 0.7 seconds. Longer growing
    /// or shaking takes from it.
    /// </summary>
    const float OpenTime = TREASUE_BOX_ANIM_DURATION - GrowTime - 2 * (ShakeTime + RestTime);
    const float ShakeReach = 14, GrownSize = 1.12f;
    const int Shakes = 7;

    DailyLogInBonusManager bonus = null!;
    Action? then;
    CurrencyTransaction? coins;
    /// <summary>
    /// 1 to 7, set by ShowDays. It stays that of the opening chest, since DoUpdate draws no new day
    /// once coins is set.
    /// </summary>
    int day;
    /// <summary>
    /// No real countdown is negative, so the first update writes the timer even when it is zero.
    /// </summary>
    long secondsShown = -1;
    bool isOpen;

    protected override IReadOnlyList<Template<ExpeditionDailyLoginElements>> layoutPrefabs => [DailyLoginView.Any];

    /// <param name="dismissed">When the player has left the chests.</param>
    public void Configure(DailyLogInBonusManager shown, Action? dismissed)
    {
        (bonus, then) = (shown, dismissed);
        ShowDays();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        // Rounded up, so that only a new day brings the zero.
        var left = (long)Math.Ceiling(bonus.TimeToNextChest.TotalSeconds);
        if (left == secondsShown || coins is not null) return;

        // Midnight passed while the popup was open: the next chest becomes today's and the buttons
        // work again.
        if (secondsShown > 0 && left == 0) ShowDays();
        secondsShown = left;
        ShowTime();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        // A running sequence keeps the elements it took at its start, so it ends here. Before
        // collecting, nothing happens.
        EndSequence();
    }

    public override void ViewWillBeDismissed()
    {
        base.ViewWillBeDismissed();
        StopAllTasks();
        // Completes the transaction on every way out, even when the coins never flew.
        coins?.Complete();
    }

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        then?.Invoke();
    }

    protected override void Connect(ExpeditionDailyLoginElements popup)
    {
        KTRBadge.SetVideoMark(popup.collect2XButton.Object, isShown: true);
        popup.collectButton.Clicked.Add(() => Collect(isDoubled: false));
        popup.collect2XButton.Clicked.Add(OfferDouble);
    }

    // A tap on the dark around the chest, or Escape.
    protected override void Close()
    {
        if (coins is null) base.Close();
        else if (isOpen) EndSequence();
        else
        {
            // Without this, OpenChest would go on shaking and start ShowCoins a second time.
            StopAllTasks();
            Run(ShowCoins());
        }
    }

    void ShowTime() => ForEachLayout(popup =>
    {
        popup.timerValue.Object.Active = secondsShown > 0;
        popup.timerValue.Text = $"{KTRLocalization.Get(EXPEDITION_DAILY_REWARD_TIMER_LABEL)} {ExpeditionManager.DescribeTime(TimeSpan.FromSeconds(secondsShown))}";
    });

    void ShowDays()
    {
        day = bonus.GetCurrentLoginBonusDay();
        var isClaimed = bonus.IsTodayClaimed;
        ForEachLayout(popup =>
        {
            foreach (var (i, shown) in popup.dailyRewards.Index())
            {
                var isToday = i + 1 == day;
                shown.Highlight.Enabled = isToday;
                shown.Day.Text = isToday ? KTRLocalization.Get(EXPEDITION_DAILY_REWARD_TODAY_LABEL) : KTRLocalization.Get(EXPEDITION_DAILY_REWARD_DAY_LABEL, i + 1);
                // With day 3 unclaimed, 1 and 2 are open and 3 is closed. After the seventh is
                // claimed all are open, and the next day, being day 1 again, closes them all.
                shown.Chest.Sprite = LoadChest(i + 1, isOpen: i + 1 < day || isToday && isClaimed);
                shown.Amount.Text = DailyLogInBonusManager.GetRewardForDayNumber(i + 1).ToDelimitedString();
            }
            popup.todaysReward.Text = DailyLogInBonusManager.GetRewardForDayNumber(day).ToDelimitedString();
            popup.collectButton.Interactable = popup.collect2XButton.Interactable = !isClaimed;
        });
    }

    void OfferDouble()
    {
        AudioManager.gameHooks.doubleCoinsButtonSound.Play();
        // Only the reward callback collects, so a video without a reward leaves the chest waiting.
        // The event names the doubled sum, 1000 on day 7.
        KTRAdManager.instance.DisplayRewardedVideo(
            argOnAdRewarded: () => Collect(isDoubled: true),
            adEventParams: new("DailyLogin2x", "DailyLogin", 2 * DailyLogInBonusManager.GetRewardForDayNumber(day)));
    }

    void Collect(bool isDoubled)
    {
        // The first check stops a second collection during the sequence. CollectBonus gives 0 when
        // today's chest is already claimed, and then no sequence starts.
        if (coins is not null || bonus.CollectBonus(isDoubled) is not (> 0 and var amount)) return;

        coins = ExpeditionManager.instance.coinPurse.CreateTransaction(amount);
        AudioManager.gameHooks.dailyRewardScreenCollectButton.Play();
        Run(OpenChest());
    }

    IEnumerator<Wait> OpenChest()
    {
        var popup = currentlyDisplayedElement;
        var box = popup.treasureBox;
        popup.panel.FadeTo(0, FadeTime);
        // A tap where it was ends the sequence, too.
        popup.panel.Interactable = popup.panel.TakesHits = false;
        box.Sprite = LoadChest(day, isOpen: false);
        box.Object.Active = true;
        box.Transform.LocalScale = new(0, 0, 1);
        box.Transform.ScaleTo(1, GrowTime, Easing.BackOut);
        var hooks = AudioManager.gameHooks;
        var isLastDay = day == DailyLogInBonusManager.MAX_DAILY_LOGIN_BONUS_DAYS;
        (isLastDay ? hooks.dailyRewardChestTriple : hooks.dailyRewardChestSingle).Play();
        yield return Wait.Seconds(GrowTime);

        // The second shake reaches twice as far, 28 after 14.
        for (var i = 1; i <= 2; i++)
        {
            box.Rect.Shake(new Vector2(ShakeReach * i, 0), Shakes, ShakeTime);
            yield return Wait.Seconds(ShakeTime + RestTime);
        }
        Run(ShowCoins());
    }

    /// <summary>
    /// Needs coins to be set. It is reached from OpenChest when the shaking is over, or from Close
    /// when a tap skips it.
    /// </summary>
    IEnumerator<Wait> ShowCoins()
    {
        isOpen = true;
        var popup = currentlyDisplayedElement;
        var box = popup.treasureBox;
        box.Sprite = LoadChest(day, isOpen: true);
        box.Transform.Pulse(GrownSize, 0.12f);
        popup.light.Play(1, 0);
        popup.sum.Text = "+" + coins!.InFlight.ToDelimitedString();
        popup.sum.Get<Group>()!.FadeTo(1, FadeTime);
        yield return Wait.Seconds(OpenTime);

        var isLastDay = day == DailyLogInBonusManager.MAX_DAILY_LOGIN_BONUS_DAYS;
        ExpeditionManager.instance.FlyCoins(coins, box.Transform.Position, Dismiss, isLastDay ? AudioManager.gameHooks.expeditionCoinsDoneDayLast : null);
    }

    void EndSequence()
    {
        if (coins is not null) Dismiss();
    }

    /// <summary>
    /// Each day needs an open and a closed picture, such as login-3-closed, because Load throws
    /// when one is missing.
    /// </summary>
    static Sprite LoadChest(int day, bool isOpen) => ExpeditionPictures.Load($"login-{day}-{(isOpen ? "open" : "closed")}");
}
