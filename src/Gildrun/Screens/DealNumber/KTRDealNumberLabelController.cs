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

    /// <summary>Shows nothing for a deal without a number. Deals with boards have it there.</summary>
    public void ShowDeal(Deal? deal)
    {
        Object.Active = deal is { type: KTRDealBase.Type.Random or KTRDealBase.Type.Numbered, isExpeditionDeal: false };
        if (Object.Active) ForEachLayout(number =>
        {
            number.dealTypeImage.Sprite = WinningDeals[deal!.type == KTRDealBase.Type.Numbered ? WinningDealImages.Numbered : WinningDealImages.Default];
            number.label.Text = KTRLocalization.Get(LocKey.KTR.DEAL_DATE, deal.randomSeed);
        });
    }

    public void SetToggleVisibility(bool isVisible) => ForEachLayout(number => number.toggleContainer.SetVisibility(isVisible));
}
