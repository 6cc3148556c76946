/*
 * Holds the parts of the panel that KTRNumberedDealSelectorController fills and listens to.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>What the player reads and writes there.</summary>
public sealed class KTRNumberedDealSelectorElements : PanelElements
{
    public Label windowTextString = null!;
    public Label textSolvedDealsValues = null!;
    public TextField inputField = null!;
    public Label inputErrorText = null!;
    public KTRTMPButton buttonCancel = null!;
    public KTRTMPButton buttonDeal = null!;

    /// <summary>
    /// Switches the message and the mark on the field together. The field's Face must be a
    /// FieldFace by then, or the cast fails.
    /// </summary>
    public void SetInputErrorTextActive(bool isActive)
    {
        inputErrorText.Enabled = isActive;
        ((FieldFace)inputField.Face!).IsWrong = isActive;
    }
}
