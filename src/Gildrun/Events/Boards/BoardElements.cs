using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What stands around the board of any event.</summary>
public abstract class BoardElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton exitButton = null!, infoButton = null!, settingsButton = null!, badgeButton = null!, playButton = null!;
    public KTRImageFlasher playButtonGleam = null!;
    public Picture badge = null!;
    public Label headerText = null!, timerText = null!;
}
