using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>What the demo changes while it runs.</summary>
public sealed class DemoElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton shuffleButton = null!;
    public KTRToggle backsToggle = null!;
    public KTRHorizontalFill progress = null!;
    public Label progressText = null!;
    public ScrollView list = null!;
}
