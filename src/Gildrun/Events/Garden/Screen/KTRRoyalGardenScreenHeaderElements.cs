using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What stands around the garden.</summary>
public sealed class KTRRoyalGardenScreenHeaderElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton exitButton = null!;
}
