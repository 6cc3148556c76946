using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>Two buttons, and what stands on them.</summary>
public sealed class KTRParvoloConflictResolutionElements : PanelElements
{
    public KTRTMPButton localButton = null!, cloudButton = null!;
    public Label localLevelText = null!, localDateText = null!, cloudLevelText = null!, cloudDateText = null!;
}
