using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Expedition;

/// <summary>Shows the pairs since the last draw by their colours, and what they will bring.</summary>
public sealed class ExpeditionStreakMeter : Component
{
    /// <summary>How long the reward shakes before it leaves the meter.</summary>
    public const float RewardTime = 0.8f;

    const float NextRewardDelay = 0.35f, NextRewardTime = 0.3f, NextRewardDistance = 90;
    const float ShakeReach = 8, GrownSize = 1.25f;
    const int Shakes = 5;

    public readonly List<Picture> pips = [];
    public SceneObject room = null!;
    public Picture rewardIcon = null!;

    /// <summary>With all that hangs out of it.</summary>
    public UIRect outline = null!;
    public Label amount = null!;

    bool isGiving;

    static ExpeditionStreakMeterController Controller => ExpeditionManager.instance.rewardMeterController;
    static GildrunAudioHooks Hooks => AudioManager.gameHooks;

    /// <summary>As it stands, at once.</summary>
    public void Refresh()
    {
        StopAllTasks();
        // In wide windows it has a tab for itself.
        room.Active = Controller.currentMeterReward is not null && GameManager.instance.gameLogic.IsExpeditionDeal();
        if (Controller.currentMeterReward is not { } reward) return;

        ShowPips([.. Controller.StreakColors], reward.requiredStreak);
        ShowReward(reward.rewardType, reward.rewardAmount);
    }

    /// <summary>A pair has left the table. What it has brought comes out of the meter.</summary>
    public void ShowMatch(MatchEarnings earned)
    {
        PlayStepSound(earned.Reward?.Colors ?? [.. Controller.StreakColors]);
        if (earned.Reward is not { } reward || !Object.ActiveInTree)
        {
            // The next pair is seen once the last reward has left.
            if (!isGiving) Refresh();
            return;
        }
        StopAllTasks();
        // After a quick next pair another reward is waiting already.
        ShowPips(reward.Colors, reward.Colors.Length);
        ShowReward(reward.Type, reward.Amount);
        Run(GiveReward(reward, earned));
    }

    IEnumerator<Wait> GiveReward(EarnedReward reward, MatchEarnings earned)
    {
        isGiving = true;
        try
        {
            GetShakeSound(reward).Play();
            rewardIcon.Transform.ScaleTo(GrownSize, RewardTime, Easing.BackOut);
            rewardIcon.Transform.Shake(new Vector3(ShakeReach, 0, 0), Shakes, RewardTime);
            yield return Wait.Seconds(RewardTime);

            (reward.IsDoubled ? Hooks.streakEarnItemMoveDoubled : Hooks.streakEarnItemMoveNormal).Play();
            if (earned.RewardFlight is { } coins) ExpeditionManager.instance.FlyCoins(coins, rewardIcon.Transform.Position);
            rewardIcon.Object.Active = false;
            yield return Wait.Seconds(NextRewardDelay);
        }
        finally
        {
            isGiving = false;
            // Cut short, the coins are seen at once.
            if (rewardIcon.Object.Active) earned.RewardFlight?.Complete();
            rewardIcon.Transform.ScaleTo(1, 0);
        }
        UIManager.instance.inGameHeader.UpdateStreakMeter();
        Hooks.streakRewardSlideIn.Play();
        // The next one has waited beyond the end of the bar.
        var place = rewardIcon.Rect.AnchoredPosition;
        rewardIcon.Rect.AnchoredPosition = place + new Vector2(NextRewardDistance, 0);
        rewardIcon.Rect.MoveTo(place, NextRewardTime, Easing.BackOut);
        rewardIcon.Transform.LocalScale = new(0, 0, 1);
        rewardIcon.Transform.ScaleTo(1, NextRewardTime, Easing.BackOut);
    }

    void ShowPips(KTRCard.SuitColor[] colors, int count)
    {
        for (var i = 0; i < pips.Count; i++)
        {
            pips[i].Object.Active = i < count;
            pips[i].Sprite = i < colors.Length ? MarkFor(colors[i]) : EmptyMark;
        }
        // The tab is as wide as what it holds.
        if (room != Object) room.Rect.SetInset(Edge.Right, 0, ExpeditionHeaderView.WidthFor(count) + 2 * HeaderView.TabPadding);
    }

    void ShowReward(ExpeditionRewardType type, int count)
    {
        rewardIcon.Object.Active = true;
        rewardIcon.Sprite = ExpeditionPictures.Load(type switch
        {
            ExpeditionRewardType.ExtraCard => "extra-cards",
            ExpeditionRewardType.Wildcard => "wildcard",
            _ => "coin-stack",
        });
        amount.Text = Describe(type, count);
        amount.Object.Parent!.Active = amount.Text.Length > 0;
    }

    static Sprite EmptyMark => ExpeditionPictures.Load("streak-mark-empty");
    static Sprite MarkFor(KTRCard.SuitColor color) => ExpeditionPictures.Load(color == KTRCard.SuitColor.Red ? "streak-mark-red" : "streak-mark-black");

    static string Describe(ExpeditionRewardType type, int amount) =>
        type == ExpeditionRewardType.Wildcard && amount == 1 ? "" : "+" + amount.ToDelimitedString();

    static KTRAudioHook GetShakeSound(EarnedReward reward) => reward.Type switch
    {
        ExpeditionRewardType.ExtraCard => reward.IsDoubled ? Hooks.streakEarnCardBonus01Shake : Hooks.streakEarnCard01Shake,
        ExpeditionRewardType.Wildcard => reward.IsDoubled ? Hooks.streakEarnWildCardBonus01Shake : Hooks.streakEarnWildCard01Shake,
        _ => reward.IsDoubled ? Hooks.streakEarnGemsBonus01Shake : Hooks.streakEarnGems01Shake,
    };

    // Each pair sounds higher, and more so while all have one colour.
    static void PlayStepSound(KTRCard.SuitColor[] streak)
    {
        if (streak.Length == 0) return;

        var sounds = streak.Distinct().Count() == 1 ? Hooks.expeditionStreakMeterMatchingColorSounds : Hooks.expeditionStreakMeterRegularSounds;
        if (streak.Length == 1) Hooks.expeditionStreakMeterStart.Play();
        else if (sounds.Length > 0) sounds[Math.Min(streak.Length - 2, sounds.Length - 1)].Play();
    }
}
