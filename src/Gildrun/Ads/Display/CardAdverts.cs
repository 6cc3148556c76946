using Gildrun.Platform;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Where other games show a video for a reward, this one shows a card of its own for some seconds. There are no adverts.</summary>
public class CardAdverts : Vantrel
{
    ShortBreakController? card;

    public override bool isAdDisplaying() => card.Exists();
    public override string getLastDisplayAdNetworkName() => "Internal";

    public override bool displayRewardedAd()
    {
        var shown = card = KTRUIManager.instance.InstantiateMultiLayoutUI<ShortBreakController>();
        shown.gone = () =>
        {
            FireAdRewarded(shown.hasStayed == true);
            FireAdDismissed();
        };
        KTRUIManager.instance.ShowView(card);
        Report("Rewarded");
        return true;
    }

    protected void Report(string kind) => FireLogAdData(
        $$"""{"eventdata":[{"key":"td_session_event","value":"{{kind}}"},{"key":"tier","value":"Internal"},{"key":"placementid","value":"Card"}]}""");
}
