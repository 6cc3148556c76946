/*
 * Holds the parts that ShortBreakView makes and ShortBreakController changes as the time passes.
 */
using Gildrun.Ui;

namespace Gildrun.Ads;

public sealed class ShortBreakElements : CardElements
{
    public Picture animal = null!;
    public Label text = null!;

    /// <summary>Fills while the player waits.</summary>
    public Ring ring = null!;
    public KTRTMPButton takeButton = null!;
}
