using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>An event's picture with the time that is left.</summary>
public sealed class KTREventsPlayfieldButtonElements : KTRMultiLayoutElementBase
{
    /// <summary>Holds the button, and notices that grow out of it.</summary>
    public SceneObject buttonRoot = null!, noticeRoot = null!;
    public KTRTMPButton playfieldButton = null!;
    public Picture icon = null!;
    public Label timerText = null!;
}
