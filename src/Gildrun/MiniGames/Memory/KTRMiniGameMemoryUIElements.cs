using Gildrun.Ui;

namespace Gildrun.MiniGames;

/// <summary>What stands around the cards of the memory game, and between them.</summary>
public sealed class KTRMiniGameMemoryUIElements : KTRMultiLayoutElementBase
{
    public KTRLongPressTMPButton closeButton = null!;

    /// <summary>In the place of the card that is missing in the middle. Points fly there.</summary>
    public Picture memoryPointBrainImage = null!;
    public Label memoryPointBrainText = null!;
}
