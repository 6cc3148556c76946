using Gildrun.Ads;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>What the play menu offers.</summary>
public sealed class KTRPlayMenuElements : PanelElements
{
    public KTRNativeAdsDisplay nativeAd = null!;
    public KTRTMPButton randomDealButton = null!;

    /// <summary>Marks what may bring a piece of a picture.</summary>
    public Picture puzzlePieceIcon = null!;
    public KTRTMPButton dailyChallengeButton = null!;
    public KTRTMPButton replayDealButton = null!;
    public KTRTMPButton eventsButton = null!;
    public KTRTMPButton expeditionButton = null!;

    /// <summary>Null unless it was due when the menu was opened.</summary>
    public SceneObject? cloudSaveButton;

    /// <summary>The event that runs.</summary>
    public Picture eventIcon = null!;
}
