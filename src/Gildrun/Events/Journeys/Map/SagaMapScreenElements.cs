using Gildrun.Progression;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What lies over every level map.</summary>
public abstract class SagaMapScreenElements : KTRMultiLayoutElementBase
{
    // Bars that cover the map. In wide windows only the corners above are covered.
    public UIRect? headerBackgroundRect;
    public UIRect footerBackgroundRect = null!;

    public KTRSagaMapProgressionElement progressionElement = null!;
    public KTRTMPButton buttonHome = null!;
    public KTRTMPButton settingsButton = null!;
    public KTRTMPButton buttonPlay = null!;
    public KTRImageFlasher playButtonFlasher = null!;
    public KTRTMPButton goalsButton = null!;
}
