using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>What tells how far a copy is.</summary>
public sealed class KTRUserDataRightsRequestStatusElements : PanelElements
{
    public Label statusText = null!;
    public Label claimCodeText = null!;
    public KTRTMPButton urlButton = null!;
    public KTRTMPButton doneButton = null!;
}
