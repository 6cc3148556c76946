/*
 * Holds the parts of one layout, which DealNumberLabelView creates and
 * KTRDealNumberLabelController changes.
 */
using Gildrun.Ui;

namespace Gildrun.Screens;

public sealed class KTRDealNumberLabelElement : KTRMultiLayoutElementBase
{
    public Label label = null!;
    public Picture dealTypeImage = null!;
    public KTRToggleableAnchorContainer toggleContainer = null!;
}
