using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>The button that draws a card, and what it shows.</summary>
public sealed class DrawButtonElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton drawButton = null!;
    public KTRImageFlasher drawButtonFlasher = null!;

    /// <summary>Seen while the button refills the stock.</summary>
    public Picture recycleIcon = null!;

    /// <summary>How often it can still do that in this deal.</summary>
    public Label refillsLeft = null!;
}
