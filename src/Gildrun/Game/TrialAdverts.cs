/*
 * Stands in for an advert with a card of its own on the overlay canvas. displayAd starts a
 * countdown, after which Show puts up the card, reports it and starts a second countdown; that one
 * or the close button leads to Dismiss.
 */
using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>Has an advert whenever it is asked: a plain card that stays for some seconds, or until the player closes it.</summary>
sealed class TrialAdverts : Vantrel
{
    const float FetchingTime = 1;
    const float ShownTime = 5;
    const string Report = """{"eventdata":[{"key":"td_session_event","value":"Ad"},{"key":"tier","value":"Internal"},{"key":"placementid","value":"Trial"}]}""";

    SceneObject? card;

    /// <summary>
    /// Returns true at once, though the card comes a second later; until then isAdDisplaying does
    /// not yet count this advert.
    /// </summary>
    public override bool displayAd()
    {
        KTRTimerManager.instance.StartCountdownTimer(FetchingTime, _ => Show());
        return true;
    }

    public override bool isAdDisplaying() => card.Exists();
    public override string getLastDisplayAdNetworkName() => "Internal";

    void Show()
    {
        card = KTRUIManager.instance.overlayCanvas.Object.AddElement("Trial advert", cover =>
        {
            cover.Rect.Fill();
            cover.Add<Picture>(ground => ground.Color = Style.Night);
            var popup = cover.AddPopup(LocKey.KTR.REWARDED_AD_CARD_TITLE);
            popup.Panel.AddBody(LocKey.KTR.REWARDED_AD_CARD_TEXT_6);
            popup.Close.Clicked.Add(Dismiss);
        });
        FireLogAdData(Report);
        KTRTimerManager.instance.StartCountdownTimer(ShownTime, _ => Dismiss());
    }

    void Dismiss()
    {
        // Both the close button and the countdown end here, so the later of them must find nothing
        // to do, or one card would report its dismissal twice.
        if (!card.Exists()) return;

        card.Destroy();
        FireAdDismissed();
    }
}
