/*
 * Sets up the managers and data that let each kind of advert appear when the game is started for
 * it. AddTo provides the film first, then hands one set of house adverts and films to both the
 * display manager and the campaign manager. The sponsor's card serves the sponsorship prompt, the
 * campaign and the interstitial of TrialAdLibrary.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Progression;
using Gildrun.Services;

namespace Gildrun.Trial;

/// <summary>Lets every kind of advert be seen, also those that this game never shows: start with "--adverts trial".</summary>
static class TrialAdverts
{
    public const string Address = "https://example.com/";

    /// <summary>
    /// Joins the background added to the looks with the campaign's reward; both must use the same
    /// number.
    /// </summary>
    const int LentBackground = 3001;

    public static readonly KTRInternalAd[] OwnAdverts = [new("evening", Address, "evening-wide", "evening", "evening-wide"), new("morning", Address, "morning-wide", "morning", "morning-wide")];

    public static bool IsWanted => App.Arguments["adverts"] == "trial";

    /// <summary>
    /// Makes a new card with each read.
    /// </summary>
    public static AdCard Sponsor => new(static () => Picture("northern-lights"), LocKey.KTR.COMMUNITY_EVENTS_VARIANT_NORTHERN_LIGHTS,
        LocKey.KTR.REWARDED_AD_CARD_TEXT_1, LocKey.KTR.PREVIEW);

    /// <summary>What sleeps in this game, and something to show.</summary>
    public static void AddTo(SceneObject managers, KTRCustomizationOptions looks)
    {
        TrialFilm.Provide();
        var ads = new KTRInternalAdsConfigs(OwnAdverts, [new(TrialFilm.Path, Address)]);
        managers.Add<KTRInternalAdDisplayManager>(manager => manager.internalAdsConfigs = ads);
        managers.Add<KTRSponsorshipManager>(static manager => manager.sponsorshipPromptConfigs = [new("trial", "Trial", Sponsor, Address)]);
        // Inactive but open to temporary unlocking, so the campaign has something to lend.
        looks.AddDynamicBackgrounds([new()
        {
            UniqueId = LentBackground, name = "Northern lights", assetBundleName = "Images/Interface/backgrounds", resourceName = "northern-lights",
            IsActive = false, IsTemporaryUnlockOption = true,
        }]);
        managers.Add<CampaignManager>(manager =>
        {
            manager.adConfigs = ads;
            // Runs from yesterday to a week from now, so it is under way whenever the trial
            // starts, and it names the player's own country.
            manager.sponsoredAdCampaignDefinitions =
            [
                new(1, KTRDateTime.Today.AddDays(-1), KTRDateTime.Today.AddDays(7), KTRUtil.GetCountryCode(useLocaleOnly: true),
                    [new(KTRVisualCustomizationRewardType.Background, LentBackground)], Sponsor),
            ];
        });
    }

    static Sprite Picture(string table) => Resources.Load<Sprite>($"Images/Interface/backgrounds/{table}")!;
}
