/*
 * Fills an advert slot with either the sponsor's card or the next house advert, and calls
 * onAdDismissed when that is over, or at once when there is nothing to show. LoadMyData turns the
 * definitions into campaigns, so it has to run before EvaluateCampaignActivity, which finds
 * nothing to switch on in an empty list. ShowSponsoredAd takes its turn from shouldShowSponsoredAd
 * and currentHouseAdIndex: with two house adverts the order is sponsor, first, second, sponsor.
 * The sponsor's card can lead on to a preview of the lent looks, which then takes over the duty to
 * report the end.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Ads;

/// <summary>
/// Runs the campaigns of sponsors. Where the library has no advert, it shows the sponsor's card and adverts of our own in turn.
/// </summary>
public sealed class CampaignManager : KTRSponsoredAdManager
{
    /// <summary>
    /// As a rotation count this sets no limit, while 0 means no house adverts at all.
    /// </summary>
    const int WholeList = -1;

    public IReadOnlyList<KTRSponsoredAdCampaignDefinition> sponsoredAdCampaignDefinitions = [];
    public KTRInternalAdsConfigs adConfigs = new([], []);

    KTRSponsoredAdCampaignInstance[] campaigns = [];
    int houseAdMaxRotationCount = WholeList;
    int currentHouseAdIndex;
    bool shouldShowSponsoredAd = true;

    static KTRAdManager Adverts => KTRAdManager.instance;
    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;

    public override void DoFirstUpdate()
    {
        // This comes before the parameters are read, because the default for SponsoredAdsEnabled2
        // is whether a campaign is active.
        EvaluateCampaignActivity();
        Adverts.RegisterOnAdParamsReadyCB(() =>
        {
            // With three house adverts, a parameter of 5 becomes 3 and one of -4 becomes
            // WholeList. The upper limit keeps currentHouseAdIndex inside the list.
            houseAdMaxRotationCount = Math.Clamp(Adverts.GetAdParamInt("HouseAdMaxRotationCount2", WholeList), WholeList, adConfigs.ads.Count);
            sponsoredAdsEnabled = Adverts.GetAdParamBool("SponsoredAdsEnabled2", GetActiveCampaign() is not null);
            sponsoredHouseAdsEnabled = Adverts.GetAdParamBool("SponsoredHouseAdsEnabled2", false);
        });
    }

    /// <summary>
    /// Several campaigns can be active at once; the first in the order of the definitions wins.
    /// Null if none is.
    /// </summary>
    public KTRSponsoredAdCampaignInstance? GetActiveCampaign() => Array.Find(campaigns, static campaign => campaign.isActive);

    /// <summary>Whether cards or table wear what a sponsor lends or has lent.</summary>
    public bool IsUsingCampaignReward()
    {
        KTRResourceDefinition[] worn = [Logic.currentBackground, Logic.currentCardBack, Logic.currentCardFace];
        // Campaigns that have ended count too, which lets EvaluateCampaignActivity find borrowed
        // looks after it has switched their campaign off.
        return campaigns.SelectMany(static campaign => campaign.sponsoredAdCampaignDefinition.rewards)
            .Any(reward => worn.Contains(reward.GetCorrespondingCustomizationOption()));
    }

    /// <summary>
    /// Brings each campaign in line with date and country. Setting isActive also lends or withdraws
    /// the rewards, so campaigns whose state stays the same are passed over.
    /// </summary>
    public override void EvaluateCampaignActivity()
    {
        var country = KTRUtil.GetCountryCode(useLocaleOnly: true);
        foreach (var campaign in campaigns)
        {
            var isDue = campaign.AreCampaignConditionsMet(KTRDateTime.Now, country);
            if (campaign.isActive == isDue) continue;

            campaign.isActive = isDue;
            // A campaign has just ended: a player still in borrowed looks gets the cached ones
            // back.
            if (!isDue && IsUsingCampaignReward()) Logic.RestoreCachedCustomizationOptions();
        }
    }

    /// <summary>
    /// Does nothing if no campaign is active.
    /// </summary>
    public override void SetActiveCampaignRewardStatusSeen() => GetActiveCampaign()?.hasSeenDynamicReward = true;

    public override void ShowSponsoredAd(Action onAdDismissed)
    {
        // A player who wears the sponsor's looks needs no word about them.
        var campaign = sponsoredAdsEnabled && !IsUsingCampaignReward() ? GetActiveCampaign() : null;
        // Without a sponsor the turn passes to the house adverts, even if the flag was set at the
        // end of their last round.
        if (campaign is null) shouldShowSponsoredAd = false;
        if (shouldShowSponsoredAd)
        {
            // The campaign can't be null here, since the flag was cleared above if it was.
            ShowSponsor(campaign!, onAdDismissed);
            // The sponsor gives up the turn only if there are house adverts to take it; otherwise
            // the card comes again next time.
            shouldShowSponsoredAd = !HasHouseAds;
        }
        else if (!HasHouseAds)
        {
            // Nothing can be shown. The caller still has to hear of an end, or it would wait for
            // one, and the flag is set so that a sponsor is tried first next time.
            shouldShowSponsoredAd = true;
            onAdDismissed();
        }
        else ShowNextHouseAd(onAdDismissed);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // Makes new instances from the definitions, in their order, then lets each read its own
        // state.
        campaigns = [.. sponsoredAdCampaignDefinitions.Select(static definition => new KTRSponsoredAdCampaignInstance(definition))];
        foreach (var campaign in campaigns) campaign.LoadMyData(reader);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var campaign in campaigns) campaign.SaveMyData(writer);
    }

    /// <summary>
    /// A limit of 0 or an empty list counts as having none, so ShowNextHouseAd is reached only with
    /// an advert to show.
    /// </summary>
    bool HasHouseAds => sponsoredHouseAdsEnabled && MostHouseAds > 0;

    int MostHouseAds => houseAdMaxRotationCount == WholeList ? adConfigs.ads.Count : houseAdMaxRotationCount;

    void ShowSponsor(KTRSponsoredAdCampaignInstance campaign, Action onAdDismissed)
    {
        var card = Hud.InstantiateMultiLayoutUI<AdCardController>();
        card.Configure(campaign.sponsoredAdCampaignDefinition.card);
        // This is the way out by the cross: the card calls it once it has been taken off the
        // screen.
        card.gone = onAdDismissed;
        card.acted = () =>
        {
            // The preview comes over the card, and tells the end in its place.
            card.gone = null;
            card.Dismiss();
            Preview(campaign, onAdDismissed);
        };
        Hud.ShowView(card);
        Report("Ad");
    }

    /// <summary>Shows the sponsor's looks on the table, and takes them if the player says so.</summary>
    void Preview(KTRSponsoredAdCampaignInstance campaign, Action onAdDismissed)
    {
        // Starts from what the player wears now, so a sponsor who lends only a card back is
        // previewed with the player's own background and faces.
        var (background, face, back) = (Logic.currentBackground, Logic.currentCardFace, Logic.currentCardBack);
        foreach (var reward in campaign.sponsoredAdCampaignDefinition.rewards)
        {
            // Any option that is neither a background nor a card face is taken for a card back,
            // and a reward without an option is skipped. Of two rewards of one kind the later
            // wins.
            if (reward.GetCorrespondingCustomizationOption() is KTRBackgroundDefinition lentBackground) background = lentBackground;
            else if (reward.GetCorrespondingCustomizationOption() is KTRCardFaceDefinition lentFace) face = lentFace;
            else if (reward.GetCorrespondingCustomizationOption() is { } lentBack) back = lentBack;
        }
        // The first callback is for a player who takes the looks and logs that before it reports
        // the end; the last one only reports the end.
        var preview = Hud.ShowCustomizePreviewer(PreviewType.SponsoredAd, background, face, back, () =>
        {
            Report("AmazonSet");
            onAdDismissed();
        }, onAdDismissed);
        campaign.hasSeenDynamicReward = true;
        Report("AmazonPreview");
        // Another preview is open, and nobody would ever say that this one has gone.
        if (preview is null) onAdDismissed();
    }

    void ShowNextHouseAd(Action onAdDismissed)
    {
        var ad = adConfigs.ads[currentHouseAdIndex];
        // Moves on before the advert is shown. After the last of the round the index returns to 0
        // and the sponsor gets the next turn.
        if (++currentHouseAdIndex >= MostHouseAds) (currentHouseAdIndex, shouldShowSponsoredAd) = (0, true);
        ad.Show(wasClicked =>
        {
            onAdDismissed();
            Report("Ad", ("source", "Internal"), ("network", "Internal"), ("clicked", wasClicked ? "Y" : "N"));
        });
    }

    /// <summary>
    /// C# prefers this overload to the one with params when only a name is given, so such calls
    /// carry the sponsor's facts.
    /// </summary>
    static void Report(string eventName) => Report(eventName, ("source", "Sponsor"), ("network", "Amazon"));

    /// <summary>
    /// Each key gets a prefix: ("source", "Internal") is sent as parameter_source with the value
    /// Internal.
    /// </summary>
    static void Report(string eventName, params (string Key, string Value)[] facts)
    {
        var parameters = new Dictionary<string, string> { ["parameter_tier"] = "Internal" };
        foreach (var (key, value) in facts) parameters["parameter_" + key] = value;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, eventName, parameters);
    }
}
