/*
 * Adds a reference to the pack view to the panel's elements.
 */
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRAnimationCollectionPopupElements : PanelElements
{
    public KTRAnimationCollectionPackView packView = null!;
}
