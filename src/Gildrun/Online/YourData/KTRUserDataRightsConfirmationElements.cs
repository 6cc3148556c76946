using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>What a question that wants a typed word shows. Each of the confirming buttons is hidden until it is told what it does.</summary>
public sealed class KTRUserDataRightsConfirmationElements : PanelElements
{
    public Label mainText = null!;
    public Label confirmationCodeText = null!;
    public TextField confirmationInputField = null!;
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton confirmCopyButton = null!;
    public KTRTMPButton confirmDeleteButton = null!;
}
