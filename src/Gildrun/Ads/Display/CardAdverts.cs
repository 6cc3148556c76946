using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>
/// Where other games show a video for a reward, this one shows a card of its own for some seconds. For trial such a card
/// comes as an advert between two deals.
/// </summary>
public sealed class CardAdverts(bool hasInterstitials) : Vantrel
{
    const float FetchingTime = 1;

    ShortBreakController? card;

    public override bool isAdDisplaying() => card.Exists();
    public override string getLastDisplayAdNetworkName() => "Internal";

    public override bool displayAd()
    {
        if (hasInterstitials) KTRTimerManager.instance.StartCountdownTimer(FetchingTime, _ => ShowCard("Ad", _ => FireAdDismissed()).OfferNothing());
        return hasInterstitials;
    }

    public override bool displayRewardedAd()
    {
        ShowCard("Rewarded", hasStayed =>
        {
            FireAdRewarded(hasStayed);
            FireAdDismissed();
        });
        return true;
    }

    ShortBreakController ShowCard(string kind, Action<bool> left)
    {
        var ui = KTRUIManager.instance;
        // Above what covers the screen while an advert is on its way.
        card = ui.InstantiateMultiLayoutUI<ShortBreakController>(ui.overlayCanvas.Object);
        card.left = left;
        ui.ShowView(card, onComplete: KTRAdManager.instance.StopAdLoadingScreenAndTimers);
        FireLogAdData($$"""{"eventdata":[{"key":"td_session_event","value":"{{kind}}"},{"key":"tier","value":"Internal"},{"key":"placementid","value":"Card"}]}""");
        return card;
    }
}
