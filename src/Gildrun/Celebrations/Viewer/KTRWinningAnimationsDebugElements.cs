/*
 * Holds the parts of the strip that the controller fills, and the button types that index its
 * buttons.
 */
using Gildrun.Ui;

namespace Gildrun.Celebrations;

public sealed class KTRWinningAnimationsDebugElements : KTRMultiLayoutElementBase
{
    public enum ButtonType { Exit, Previous, PlayStop, Next, Save, TimeLimit }

    /// <summary>By type.</summary>
    public KTRTMPButton[] buttons = [];
    public Label nameLabel = null!;
    public KTRHorizontalFill progressFill = null!;
}
