using System.Text;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Expedition;

// What the expedition asks and tells. A reward can be had for a short break; before the first one of each kind the player hears what that is.
public sealed partial class ExpeditionManager
{
    /// <summary>What a video gives. Saved games know the numbers, which are single bits.</summary>
    [Flags]
    enum RewardVideoPrompts { LevelStartFreePlay = 2, LevelEndDoubleCurrency = 4, InGameRecycle = 8, NotEnoughCurrency = 16 }

    // From this level on a level can be played for a video.
    const int bonusRecycleOptionMinLevel = 4;

    /// <summary>The only price whose refusal is reported.</summary>
    internal const string RecycleTooDear = "Expedition_Recycle_Not_Enough";
    const string RecyclePrompt = "ExpeditionRecycleNotEnoughPrompt";

    RewardVideoPrompts rewardedVideoPrompts;
    DateTime lastTimeAdForCoinsShown;
    int videosWatchedBeforeCooldown;

    /// <summary>Whoever leaves a level is asked before. The action follows when the player agrees, or at once when no level is being played.</summary>
    public void AttemptForfeitWarningBeforeAction(Action action)
    {
        if (!IsLevelInProgress)
        {
            action();
            return;
        }
        Hud.CreateMessageBox()
            .SetTitle(EXPEDITION_FORFEIT_TITLE)
            .SetImage(MessageBoxImages.Warning)
            .SetMainText(EXPEDITION_FORFEIT_BODY)
            .SetSecondaryGreyText(EXPEDITION_FORFEIT_BODY_SECONDARY)
            .SetButton1(EXPEDITION_FORFEIT_LEFT_BUTTON)
            .SetButton2(EXPEDITION_FORFEIT_RIGHT_BUTTON, () =>
            {
                Logic.ForfeitGame();
                action();
            }, ButtonStyle.Red)
            .Show();
    }

    /// <summary>Offers coins for a short break, or says when the next one is ready.</summary>
    public void OfferCoins()
    {
        if (Hud.GetTopmostUI() is not (null or SagaMapMainHubController) || Logic.IsDoingWinningSequence() || Logic.gameState == CardGame.KTRGameLogic.State.Dealing) return;

        var reward = coinConfiguration.CoinsRewardedForAd;
        if (IsSagaMapDisplayed) ReportMapClick("RvForCoins");
        var location = IsSagaMapDisplayed ? "Expedition_V4C_Saga_Map" : "Expedition_V4C_In_Game";
        if (IsVideoForCoinsReady())
            Hud.CreateMessageBox()
                .SetTitle(EXPEDITION_EARN_CURRENCY_TITLE)
                .SetImage(ExpeditionPictures.Load("coin-bag"))
                .SetMainText(EXPEDITION_EARN_CURRENCY_BODY)
                .SetButton1(LocKey.KTR.CLOSE)
                .SetButton2(KTRLocalization.Get(EXPEDITION_EARN_CURRENCY_RIGHT_BUTTON) + reward.ToDelimitedString(), () => ShowVideo(location, "Coins", reward, () =>
                {
                    if (videosWatchedBeforeCooldown++ == 0) lastTimeAdForCoinsShown = KTRDateTime.UtcNow;
                    EarnFlyingCoins(CoinRewardSource.WatchVideoForCoins, reward);
                }))
                .SetButton2VideoMark()
                .Show();
        else
        {
            ShowTryAgainAfterCooldownMessage();
            KTRAdManager.instance.LogAdCapHitEvent();
        }
    }

    /// <summary>The player can't pay, and may get coins for a short break.</summary>
    /// <param name="then">When they have landed.</param>
    void ShowNotEnoughCurrencyMessage(string location, Action? then = null)
    {
        var reward = coinConfiguration.CoinsRewardedForAd;
        Hud.CreateMessageBox()
            .SetTitle(EXPEDITION_NOT_ENOUGH_CURRENCY_TITLE)
            .SetImage(ExpeditionPictures.Load("coin-stack"))
            .SetMainText(EXPEDITION_NOT_ENOUGH_CURRENCY_BODY)
            .SetButton1(LocKey.KTR.CLOSE, () => ReportClick("Close"))
            .SetButton2(EXPEDITION_NOT_ENOUGH_CURRENCY_RIGHT_BUTTON, () =>
            {
                ReportClick("RV");
                ExplainVideoOnce(RewardVideoPrompts.NotEnoughCurrency,
                    () => ShowVideo(location, "Coins", reward, () => EarnFlyingCoins(CoinRewardSource.WatchVideoForCoins, reward, then)));
            })
            .SetButton2VideoMark()
            .Show(location == RecycleTooDear ? RecyclePrompt : null);

        void ReportClick(string button)
        {
            if (location == RecycleTooDear) KTRAnalyticsManager.instance.FirePopupClickedEvent(RecyclePrompt, $"{RecyclePrompt}Click{button}");
        }
    }

    /// <summary>Begins the stock anew for a short break.</summary>
    public void ShowVideoForRecycle(Action rewarded) =>
        ExplainVideoOnce(RewardVideoPrompts.InGameRecycle, () => ShowVideo("Expedition_In_Game_Recycle", "Recycles", 1, rewarded));

    void ExplainVideoOnce(RewardVideoPrompts kind, Action then)
    {
        if (rewardedVideoPrompts.HasFlag(kind))
        {
            then();
            return;
        }
        rewardedVideoPrompts |= kind;
        Hud.CreateMessageBox()
            .SetTitle(EXPEDITION_EARN_REWARDS_TITLE)
            .SetMainText(EXPEDITION_EARN_REWARDS_BODY1)
            .SetSecondaryGreyText(EXPEDITION_EARN_REWARDS_BODY2)
            .SetButton1(LocKey.KTR.CLOSE)
            .SetButton2(EXPEDITION_EARN_REWARDS_RIGHT_BUTTON, then)
            .SetButton2VideoMark()
            .Show();
    }

    static void ShowVideo(string location, string reward, int amount, Action rewarded) =>
        KTRAdManager.instance.DisplayRewardedVideo(argOnAdRewarded: rewarded, adEventParams: new(location, reward, amount));

    void ShowTryAgainAfterCooldownMessage()
    {
        KTRMessageBoxController box = null!;
        box = Hud.CreateMessageBox()
            .SetTitle(EXPEDITION_EARN_CURRENCY_COOLDOWN_TITLE)
            .SetImage(ExpeditionPictures.Load("coin-stack"))
            .SetButton1(LocKey.KTR.CLOSE)
            .SetCountdown(KTRDateTime.Now + (EndOfCooldown - KTRDateTime.UtcNow), left =>
            {
                if (left <= TimeSpan.Zero) box.Dismiss();
                return KTRLocalization.Get(EXPEDITION_EARN_CURRENCY_COOLDOWN_BODY) + DescribeTime(left);
            });
        box.Show();
    }

    /// <summary>Such as "05:10:22".</summary>
    public static string DescribeTime(TimeSpan left)
    {
        var text = new StringBuilder();
        KTRLocalization.AppendTimeStringHours(Math.Max(0, (int)left.TotalSeconds), text);
        return text.ToString();
    }

    DateTime EndOfCooldown => lastTimeAdForCoinsShown.AddSeconds(coinConfiguration.RewardedAdsForCoinsCooldownSeconds);

    /// <summary>So many can be had until the time since the first of them is over.</summary>
    bool IsVideoForCoinsReady()
    {
        // Nor does a clock that was set back make the player wait for longer.
        if (KTRDateTime.UtcNow > EndOfCooldown || KTRDateTime.UtcNow < lastTimeAdForCoinsShown) videosWatchedBeforeCooldown = 0;
        return videosWatchedBeforeCooldown < coinConfiguration.RewardedAdsAllowedBeforeCooldown;
    }

    void KeepVideos(KeptValues kept)
    {
        lastTimeAdForCoinsShown = kept.Keep("lastTimeAdForCoins", lastTimeAdForCoinsShown);
        videosWatchedBeforeCooldown = kept.Keep("videosWatchedBeforeCooldown", videosWatchedBeforeCooldown);
        rewardedVideoPrompts = kept.Keep("rewardedVideoPromptKey", rewardedVideoPrompts);
    }
}
