/*
 * Carries the done button from the help template to its controller.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class KTRRoyalGardenInfoScreenElements : PanelElements
{
    public KTRTMPButton done = null!;
}
