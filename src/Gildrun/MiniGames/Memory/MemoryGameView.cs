/*
 * Builds the layout that the memory game's UI controller uses for its view: a close button, and a
 * picture in the middle that carries the label for pending points. Clicks, sprite, size and text
 * come later from the controller.
 */
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.MiniGames;

static class MemoryGameView
{
    /// <summary>The table slides in from the right, and leaves there.</summary>
    static readonly KTRPresentationParams slide = new()
    {
        presentParameters = new(0.4f, Easing.CubeOut, KTRAnchor.Right, KTRAnchor.Center),
        dismissParameters = new(0.3f, Easing.CubeIn, KTRAnchor.Center, KTRAnchor.Right),
    };

    public static readonly Template<KTRMiniGameMemoryUIElements> Any = Template.For<KTRMiniGameMemoryUIElements>("Memory", static memory =>
    {
        (memory.isCovering, memory.constrainToSafeArea, memory.presentationParams) = (true, true, slide);
        memory.closeButton = memory.Object.AddRoundButton<KTRLongPressTMPButton>(ButtonStyle.Ivory, Icons.Back, Style.CloseButton);
        memory.closeButton.Object.Pin(new(0, 1), new(Panels.CloseInset, -Panels.CloseInset));
        // Has no sprite yet: Configure sets it, and SetCardSize makes the picture 1.1 times as
        // wide as a card.
        memory.memoryPointBrainImage = memory.Object.AddPicture(null, 0, 0);
        memory.memoryPointBrainImage.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        memory.memoryPointBrainText = memory.memoryPointBrainImage.Object.AddPlate(Style.NumberText);
    });
}
