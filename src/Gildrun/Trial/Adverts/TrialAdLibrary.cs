/*
 * Plays the part of an advert library with timers in place of downloads. Each call of displayAd
 * moves Turn on, and only the library's own turn shows a card here; TrialAdManager reads Turn to
 * decide whether a house advert comes instead. Rewarded adverts switch between a film and the card
 * of the base class, and banners appear after a delay unless they are cleared first. The outcome
 * of the card, the film and the banner is reported through the Fire methods of the base class.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Has an advert of every kind, all drawn by the game itself.</summary>
sealed class TrialAdLibrary : CardAdverts
{
    /// <summary>
    /// The order matters: displayAd steps through it by adding one and starts again after Sponsor.
    /// </summary>
    public enum Source { Library, House, Sponsor }

    const float FetchingTime = 1, BannerFetchingTime = 4;
    const float BannerWidth = 1400;

    // Those of the data folder count before these.
    readonly Dictionary<string, string> parameters = new()
    {
        ["alloweddemoasks"] = "1",
        ["SponsoredHouseAdsEnabled2"] = "true",
        ["surveyUrl"] = TrialAdverts.Address,
        ["surveyMinDays"] = "0",
        ["SponsorshipPromptEnabled_trial"] = "true",
        ["SponsorshipPromptStartDate_trial"] = DayFromNow(-1),
        ["SponsorshipPromptEndDate_trial"] = DayFromNow(2),
    };

    AdCardController? interstitial;
    SceneObject? banner;
    KTRCountdownTimer? bannerTimer;
    /// <summary>
    /// True when the last rewarded advert was a film, so that the next one is the card.
    /// </summary>
    bool wasFilm;

    /// <summary>Who has the advert for this deal.</summary>
    public Source Turn { get; private set; } = Source.Sponsor;

    public override bool hasBanners => true;

    /// <summary>
    /// The value from the table goes to the base as its default, so whatever the base finds wins.
    /// The caller's default counts only for a key that is missing from the table too.
    /// </summary>
    public override string getAdparamString(string key, string defaultValue) => base.getAdparamString(key, parameters.GetValueOrDefault(key, defaultValue));

    public override bool displayAd()
    {
        // Turn starts at Sponsor, so the first call gives Library, the second House, the third
        // Sponsor and the fourth Library again. It moves on before the check, so calls that return
        // false count as turns too.
        Turn = Turn == Source.Sponsor ? Source.Library : Turn + 1;
        if (Turn != Source.Library) return false;

        // True is returned now, but the card comes only when the timer ends.
        KTRTimerManager.instance.StartCountdownTimer(FetchingTime, _ => ShowInterstitial());
        return true;
    }

    public override bool isAdDisplaying() =>
        interstitial.Exists() || KTRUIManager.instance.IsShowingUI<KTRInternalRewardedVideoController>() || base.isAdDisplaying();

    /// <summary>A film and the usual card take turns.</summary>
    public override bool displayRewardedAd()
    {
        // After a film the flag is true, so ShowFilm is skipped, the flag falls and the card is
        // shown. When a film can't start, the flag stays false: the card steps in at once, and the
        // next call tries a film again.
        wasFilm = !wasFilm && ShowFilm();
        return wasFilm || base.displayRewardedAd();
    }

    public override void showBanner(BannerAdPosition position)
    {
        // A second request drops the banner or timer of the first, so two banners never stand at
        // once.
        clearBanner();
        bannerTimer = KTRTimerManager.instance.StartCountdownTimer(BannerFetchingTime, _ =>
        {
            // Assigned before the banner is announced, so a listener that clears it at once finds
            // something to destroy.
            banner = MakeBanner();
            FireAdBannerReady();
        });
    }

    public override void clearBanner()
    {
        // Without this a banner still being fetched would appear after it had been cleared.
        bannerTimer?.Stop();
        banner.OrNull()?.Destroy();
        banner = null;
    }

    public override NativeAd displayNativeAd() => new(
        KTRLocalization.Get(LocKey.KTR.COMMUNITY_EVENTS_VARIANT_NORTHERN_LIGHTS), KTRLocalization.Get(LocKey.KTR.REWARDED_AD_CARD_TEXT_1),
        KTRLocalization.Get(LocKey.KTR.PREVIEW), Resources.Load<Texture>("Images/People/p18")!.EncodePng(), Resources.Load<Texture>("Images/Interface/icons/help")!.EncodePng());

    void ShowInterstitial()
    {
        var hud = KTRUIManager.instance;
        // Above what covers the screen while an advert is on its way.
        interstitial = hud.InstantiateMultiLayoutUI<AdCardController>(hud.overlayCanvas.Object);
        interstitial.Configure(TrialAdverts.Sponsor);
        interstitial.acted = static () => App.OpenLink(TrialAdverts.Address);
        interstitial.gone = FireAdDismissed;
        // The loading screen goes only once the card is fully shown, so the game doesn't show
        // through between them.
        hud.ShowView(interstitial, onComplete: KTRAdManager.instance.StopAdLoadingScreenAndTimers);
        Report("Ad");
    }

    // Libraries lay theirs over the game, whatever that shows.
    static SceneObject MakeBanner()
    {
        var made = SceneObject.ForInterface("Banner", KTRUIManager.instance.uiRoot.Object);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        made.Rect.SizeOffset = new(BannerWidth, KTRBannerAd.GetUIAdjustedHeight());
        made.Add<Picture>(static ground => ground.Color = Style.Moss);
        made.StandInRow(Style.Close, ChildAlignment.MiddleCenter);
        made.AddLine(Style.CaptionText, LocKey.KTR.REWARDED_AD_CARD_TEXT_1, Style.Ivory);
        return made;
    }

    /// <summary>Its end is that of the video that was asked for.</summary>
    bool ShowFilm()
    {
        var films = KTRInternalAdDisplayManager.instance;
        // Null when it never began.
        bool? isSeen = null;
        // Connected before the attempt, so that events raised while it is still running are not
        // missed.
        films.OnRewardedVideoDisplayed += Begin;
        films.OnRewardedVideoRewarded += Reward;
        films.OnRewardedVideoDismissed += End;
        return films.AttemptToDisplayRewardedVideo();

        void Begin() => isSeen = false;
        void Reward() => isSeen = true;
        void End()
        {
            // Each film connects handlers of its own. Left in place, these would answer for the
            // next film as well and report its end twice.
            films.OnRewardedVideoDisplayed -= Begin;
            films.OnRewardedVideoRewarded -= Reward;
            films.OnRewardedVideoDismissed -= End;
            // Begin and then End gives false, with Reward in between true. End without Begin
            // leaves null: no reward is reported either way, only the dismissal.
            if (isSeen is { } isEarned) FireAdRewarded(isEarned);
            FireAdDismissed();
        }
    }

    /// <summary>
    /// The invariant culture keeps the slashes, which would otherwise become the date separator of
    /// the player's language.
    /// </summary>
    static string DayFromNow(int days) => KTRDateTime.Today.AddDays(days).ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);
}
