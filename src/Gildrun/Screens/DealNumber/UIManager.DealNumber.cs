using Gildrun.CardGame;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    KTRDealNumberLabelController? dealNumberLabelController;

    /// <summary>From now on the number of each deal stands on the table.</summary>
    public void AddDealNumberLabel()
    {
        dealNumberLabelController = InstantiateMultiLayoutUI<KTRDealNumberLabelController>(hud!);
        AttemptToShowDealNumberLabel();
    }

    public void AttemptToShowDealNumberLabel() => dealNumberLabelController.OrNull()?.ShowDeal(Logic.IsGameBeingReplayed() ? null : Logic.currDeal);

    /// <summary>Whoever plays a deal by its number sees it once more.</summary>
    public void AttemptToShowDealNumberToast()
    {
        if (Logic.IsGameInProgress() && Logic.currDeal is { type: KTRDealBase.Type.Numbered } deal) ShowDealNumberToast(deal.randomSeed);
    }
}
