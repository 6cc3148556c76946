/*
 * Holds what HelpOverlayUI fills, fades and listens to; pictures and texts pair up by index.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class HelpOverlayElements : KTRMultiLayoutElementBase
{
    /// <summary>All of the window.</summary>
    public Button ftueScreen = null!;
    public Group ftueCanvasGroup = null!;
    public Picture[] pictures = [];
    public Label[] texts = [];
}
