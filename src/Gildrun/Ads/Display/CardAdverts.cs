using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>
/// Where other games show a video for a reward, this one shows a card with some words, for some seconds. For trial the same
/// card comes as an advert between two deals.
/// </summary>
sealed class CardAdverts(bool hasInterstitials) : Vantrel
{
    const float FetchingTime = 1;
    const float ShownTime = 5;

    static readonly LocKey.KTR[] texts =
    [
        LocKey.KTR.REWARDED_AD_CARD_TEXT_1, LocKey.KTR.REWARDED_AD_CARD_TEXT_2, LocKey.KTR.REWARDED_AD_CARD_TEXT_3,
        LocKey.KTR.REWARDED_AD_CARD_TEXT_4, LocKey.KTR.REWARDED_AD_CARD_TEXT_5, LocKey.KTR.REWARDED_AD_CARD_TEXT_6,
    ];

    SceneObject? card;
    KTRCountdownTimer? timer;

    public override bool isAdDisplaying() => card.Exists();
    public override string getLastDisplayAdNetworkName() => "Internal";

    public override bool displayAd()
    {
        if (hasInterstitials) After(FetchingTime, ShowInterstitial);
        return hasInterstitials;
    }

    public override bool displayRewardedAd()
    {
        After(0, ShowVideo);
        return true;
    }

    void ShowInterstitial()
    {
        ShowCard("Ad").Close.Clicked.Add(Close);
        After(ShownTime, Close);
    }

    void ShowVideo()
    {
        var popup = ShowCard("Rewarded");
        var take = popup.Panel.AddButton(ButtonStyle.Green, LocKey.KTR.REWARDED_AD_CARD_BUTTON, Icons.Check);
        take.Interactable = false;
        take.Clicked.Add(() => End(isEarned: true));
        popup.Close.Clicked.Add(() => End(isEarned: false));
        After(ShownTime, () => (take.Interactable, popup.Close.Object.Active) = (true, false));

        void End(bool isEarned)
        {
            FireAdRewarded(isEarned);
            Close();
        }
    }

    Popup ShowCard(string kind)
    {
        card = SceneObject.ForInterface("Card", KTRUIManager.instance.overlayCanvas.Object);
        card.Rect.Fill();
        card.Add<Picture>(ground => ground.Color = Style.Spruce);
        var popup = card.AddPopup(LocKey.KTR.REWARDED_AD_CARD_TITLE);
        popup.Panel.AddBody(texts[Dice.Next(0, texts.Length)]);
        FireLogAdData($$"""{"eventdata":[{"key":"td_session_event","value":"{{kind}}"},{"key":"tier","value":"Internal"},{"key":"placementid","value":"Card"}]}""");
        return popup;
    }

    void Close()
    {
        timer?.Stop();
        // Goes with what lies below it. On its own it would bare that for a frame.
        MainThread.Post(() => card.OrNull()?.Destroy());
        FireAdDismissed();
    }

    void After(float seconds, Action then) => timer = KTRTimerManager.instance.StartCountdownTimer(seconds, _ => then());
}
