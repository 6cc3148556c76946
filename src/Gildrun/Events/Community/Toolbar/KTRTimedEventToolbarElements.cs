using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>A button on an unseen bar.</summary>
public sealed class KTRTimedEventToolbarElements : KTRMultiLayoutElementBase
{
    /// <summary>Moves with the toolbar below it.</summary>
    public KTRToggleableAnchorContainer toggleContainer = null!;

    /// <summary>Holds the button, and news that grow out of it.</summary>
    public SceneObject timedEventPlayfieldButtonContainer = null!;
    public KTRTMPButton timedEventPlayfieldButton = null!;

    /// <summary>From the top of the toolbar to the bar, which may begin below it, beside the large button.</summary>
    public float offsetFromTopOfToolbar;
}
