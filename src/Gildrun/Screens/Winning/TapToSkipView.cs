using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>A line near the lower edge which says that a click leads on. Presses go through it.</summary>
static class TapToSkipView
{
    const float Height = 104;
    const float FromBelow = 48;

    /// <summary>What it takes of the screen, from its lower edge on.</summary>
    public const float Room = FromBelow + Height;

    // Clear of the large button.
    const float ToolbarReach = 256;

    public static SceneObject Add(SceneObject screen, LocKey.KTR text = LocKey.KTR.TAP_TO_SKIP) => screen.AddElement("Tap to skip", made =>
    {
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        made.Rect.SizeOffset = new(0, Height);
        made.Place(isAboveToolbar: false);
        made.Add<Picture>(static ground => (ground.Sprite, ground.TakesHits) = (Frames.Toast, false));
        made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, 0, Style.Wide, 0);
        made.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
        made.AddLine(Style.RowText with { Wraps = false }, text, Style.Ivory);
    });

    public static void Place(this SceneObject line, bool isAboveToolbar) => line.Rect.AnchoredPosition = new(0, FromBelow + (isAboveToolbar ? ToolbarReach : 0));
}
