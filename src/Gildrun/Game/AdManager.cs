using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Platform;

namespace Gildrun.Game;

/// <summary>The ad manager of this game, which has no adverts but for trial: "--adverts trial".</summary>
public sealed class AdManager : KTRAdManager
{
    protected override Vantrel CreateLibrary() => new CardAdverts(hasInterstitials: App.Arguments["adverts"] == "trial");

    /// <summary>A streak can earn some time without them.</summary>
    public override bool AreInterstitialAdsEnabled() => !KTRDailyStreakManager.IsTimeWithoutAds() && base.AreInterstitialAdsEnabled();

    protected override void HandleRewarded()
    {
        GameManager.instance.gameLogic.stats.CountRewardedVideo();
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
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
