using Gildrun.Progression;
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class KTREventsHubSagaMapScreenElements : KTRMultiLayoutElementBase
{
    /// <summary>The map as it looks when the screen comes or goes: the map itself can't fade.</summary>
    public Picture mapPicture = null!;

    // Bars that cover the map. In wide windows only the corners above are covered.
    public UIRect? headerBackgroundRect;
    public UIRect footerBackgroundRect = null!;

    public Label sagaMapNameText = null!;
    public Label textCountdownTimer = null!;
    public KTRSagaMapProgressionElement progressionElement = null!;

    public KTRTMPButton buttonHome = null!;
    public KTRTMPButton settingsButton = null!;
    public KTRTMPButton buttonPlay = null!;
    public KTRImageFlasher playButtonFlasher = null!;
    public KTRTMPButton goalsButton = null!;
    public KTRTMPButton rewardsButton = null!;

    /// <summary>Around the button that begins a challenge.</summary>
    public Picture buttonPlayChallengeBorder = null!;
}
