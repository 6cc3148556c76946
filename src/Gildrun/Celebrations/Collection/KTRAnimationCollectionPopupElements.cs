/*
 * Holds the pack view that the popup's controller fills and animates.
 */
using Gildrun.Ui;

namespace Gildrun.Celebrations;

public sealed class KTRAnimationCollectionPopupElements : PanelElements
{
    public KTRAnimationCollectionPackView packView = null!;
}
