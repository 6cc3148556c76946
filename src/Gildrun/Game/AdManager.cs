using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Platform;

namespace Gildrun.Game;

/// <summary>The ad manager of this game, which has no adverts but for trial.</summary>
public class AdManager : KTRAdManager
{
    protected override Vantrel CreateLibrary() => new CardAdverts();

    /// <summary>A streak can earn some time without them.</summary>
    public override bool AreInterstitialAdsEnabled() => !KTRDailyStreakManager.IsTimeWithoutAds() && base.AreInterstitialAdsEnabled();

    public override bool AreBannerAdsEnabled() => !KTRDailyStreakManager.IsTimeWithoutAds() && base.AreBannerAdsEnabled();

    protected override void HandleRewarded()
    {
        var logic = GameManager.instance.gameLogic;
        logic.stats.CountRewardedVideo();
        // A save at once would cut short what the reward has set in motion on the table.
        if (logic.IsAtRest) GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
        else GameManager.instance.SaveSoon();
    }

    protected override void LogAdData(string eventName, Dictionary<string, string> parameters)
    {
        if (eventName == "Ad") parameters["interstitial_entry_point"] = GetEntryPoint(GameManager.instance.gameLogic.currDeal);
        base.LogAdData(eventName, parameters);
    }

    static string GetEntryPoint(Deal? deal) => deal switch
    {
        { isExpeditionDeal: true } => "ExpeditionNext",
        { type: KTRDealBase.Type.Daily } => "Daily",
        { type: KTRDealBase.Type.HolidayEvent } => "ObjectiveEvent",
        _ => "Random",
    };
}
