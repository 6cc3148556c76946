using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A card back that is announced when the player gets it.</summary>
public sealed class KTRCardBackReward(string rewardKey, int cardBackId, string messageBoxImageName) : KTRVisualCustomizationReward(rewardKey)
{
    public override KTRResourceDefinition? GetCorrespondingCustomizationOption() => Options.GetCardBackForId(cardBackId);

    public void ShowCardBackRewardMessagebox() => KTRUIManager.instance.ShowMessageBox(KTRUIManager.instance.CreateMessageBox()
        .SetTitle(KTRLocalization.Get(LocKey.KTR.CARD_BACK_REWARD_TITLE))
        .SetMainText(KTRLocalization.Get(LocKey.KTR.CARD_BACK_REWARD_BODY))
        .SetImage("Message Box Images/" + messageBoxImageName)
        .SetButton1(KTRLocalization.Get(LocKey.KTR.CLOSE), style: ButtonStyle.Blue)
        .SetButton2(KTRLocalization.Get(LocKey.KTR.PREVIEW), Preview, ButtonStyle.Blue)
        .SetDismissOnButton2Click(false));

    void Preview()
    {
        var logic = GameManager.instance.gameLogic;
        if (GetCorrespondingCustomizationOption() is { } back)
            UIManager.instance.ShowCustomizePreviewer(PreviewType.CardBack, logic.currentBackground, logic.currentCardFace, back);
        else KTRLogger.LogErrorFormat("Unable to find Card Back with ID: {0}.  Did you forget to update the VisualCustomizationOptions asset?", cardBackId);
    }
}
