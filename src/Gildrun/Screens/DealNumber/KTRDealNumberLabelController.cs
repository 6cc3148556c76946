using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Ui.Kit.ImageBanks;

namespace Gildrun.Screens;

/// <summary>Says on the table by which number others can play the same deal.</summary>
public sealed class KTRDealNumberLabelController : KTRMultiLayoutUI<KTRDealNumberLabelElement>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<KTRDealNumberLabelElement>> layoutPrefabs => [DealNumberLabelView.Portrait, DealNumberLabelView.Landscape];

    /// <summary>Shows nothing for a deal without a number.</summary>
    public void ShowDeal(Deal? deal)
    {
        Object.Active = deal is { type: KTRDealBase.Type.Random or KTRDealBase.Type.Winning or KTRDealBase.Type.Numbered, isExpeditionDeal: false };
        if (!Object.Active) return;

        var isWinning = deal!.type == KTRDealBase.Type.Winning;
        var image = isWinning ? WinningDealImages.Winning : deal.type == KTRDealBase.Type.Numbered ? WinningDealImages.Numbered : WinningDealImages.Default;
        ForEachLayout(number =>
        {
            number.dealTypeImage.Sprite = WinningDeals[image];
            number.button.label.Text = KTRLocalization.Get(LocKey.KTR.DEAL_DATE, isWinning ? deal.gameId : deal.randomSeed);
            number.button.Interactable = isWinning;
        });
    }

    public void SetToggleVisibility(bool isVisible) => ForEachLayout(number => number.toggleContainer.SetVisibility(isVisible));

    protected override void Connect(KTRDealNumberLabelElement number) =>
        number.button.Clicked.Add(static () => UIManager.instance.ShowLeaderboardForWinningDeal(GameManager.instance.gameLogic.currDeal, showSMHTWButton: true));
}
