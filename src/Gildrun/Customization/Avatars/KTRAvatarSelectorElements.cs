using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRAvatarSelectorElements : PanelElements
{
    public Label headerText = null!;
    public AvatarCarousel carousel = null!;
    public Label footerText = null!;

    /// <summary>The nickname that the picture goes with. A click changes it.</summary>
    public KTRTMPButton editNameButton = null!;
    public KTRTMPButton backButton = null!;
    public KTRTMPButton doneButton = null!;
}
