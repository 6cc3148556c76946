using Gildrun.Ui;

namespace Gildrun.Screens;

public sealed class KTRDealNumberLabelElement : KTRMultiLayoutElementBase
{
    /// <summary>Leads to the boards of a deal that has some.</summary>
    public KTRTMPButton button = null!;
    public Picture dealTypeImage = null!;
    public KTRToggleableAnchorContainer toggleContainer = null!;
}
