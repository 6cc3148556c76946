/*
 * Ties a reward key to a card back and announces it in a message box that offers a preview.
 * Showing the box unlocks nothing: the caller does that separately.
 */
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

    /// <summary>
    /// The box stays open on Preview, so the player can come back to it and close it.
    /// </summary>
    public void ShowCardBackRewardMessagebox() => KTRUIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.CARD_BACK_REWARD_TITLE)
        .SetMainText(LocKey.KTR.CARD_BACK_REWARD_BODY)
        .SetImage("Message Box Images/" + messageBoxImageName)
        .SetButton1(LocKey.KTR.CLOSE, style: ButtonStyle.Blue)
        .SetButton2(LocKey.KTR.PREVIEW, Preview, ButtonStyle.Blue)
        .SetDismissOnButton2Click(false)
        .Show();

    void Preview()
    {
        // Only the back is exchanged: background and card face are those in use, so the player
        // sees it on their own table. An id without a look is logged instead.
        var logic = GameManager.instance.gameLogic;
        if (GetCorrespondingCustomizationOption() is { } back)
            UIManager.instance.ShowCustomizePreviewer(PreviewType.CardBack, logic.currentBackground, logic.currentCardFace, back);
        else KTRLogger.LogErrorFormat("Unable to find Card Back with ID: {0}.  Did you forget to update the VisualCustomizationOptions asset?", cardBackId);
    }
}
