/*
 * Adds an empty element, as high as the style's gap, whose redraw action does nothing because
 * nothing in it changes.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A little air between rows.</summary>
public sealed class KTRListViewEntryModelSpacer : KTRListViewEntryModelBase
{
    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var air = SceneObject.ForInterface("Air", list);
        air.TakeSize(0, Style.Gap);
        return new(this, air, static () => { });
    }
}
