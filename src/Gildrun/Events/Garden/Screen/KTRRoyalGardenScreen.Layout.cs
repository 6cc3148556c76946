/*
 * Fits the garden, cameras, background, sign and header to the window. UpdateLayout works out the
 * scale from the window and the size of the garden on the board, and places the rest by it. It
 * runs when the window changes and when ShowOnBoard exchanges the garden.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed partial class KTRRoyalGardenScreen
{
    static readonly KTRRoyalGardenScreenLayoutParameters portrait = new(700, 820, PlayBar.HighWindowReach, PlayBar.HighWindowReach, 0, float.MaxValue);
    static readonly KTRRoyalGardenScreenLayoutParameters landscape = new(24, 200, PlayBar.WideWindowReach, PlayBar.WideWindowReach, 1040, 1760);

    // Its posts stand behind the hedge.
    const float SignRise = 0.2f;

    /// <summary>Where the garden on the board lies in this window.</summary>
    public KTRRoyalGardenScreenLayoutValues currentLayoutValues { get; private set; }

    void OnScreenSizeChanged(KTRLayout layout)
    {
        // The next garden is there at once.
        boardTransition?.CancelSequence();
        // Follows the cancel, so that it measures the garden that was just exchanged.
        UpdateLayout();
    }

    void UpdateLayout()
    {
        var hud = KTRUIManager.instance;
        var garden = gardenBoardView.garden;
        currentLayoutValues = KTRRoyalGardenScreenLayoutValues.LayoutForOrientation(
            KTRUIManager.isPortrait ? portrait : landscape, garden.gridWidth, garden.gridHeight, hud.GetCanvasSize(), hud.GetCanvasScaleFactor().Y, KTRUIManager.safeAreaInsets);
        // Half the window's height in cells: 1080 pixels at 120 per cell give 4.5.
        screenCamera.HalfHeight = foregroundCamera.HalfHeight = Screen.Height / 2f / currentLayoutValues.pixelsPerCell;
        screenCamera.Transform.LocalPosition = foregroundCamera.Transform.LocalPosition = CameraPlace;
        background.ResizeWithRect(new Vector2(Screen.Width, Screen.Height) / currentLayoutValues.pixelsPerCell);
        moveCounter.Transform.LocalPosition = new(0, garden.gridHeight / 2f + SignRise, 0);
        // Has to come after the camera and the sign are placed, since OnCanvas projects the one
        // through the other.
        uiController.UpdateLayout(currentLayoutValues, signHeight: OnCanvas(moveCounter.Middle).Y);
    }

    /// <summary>From the middle of the canvas.</summary>
    Vector2 OnCanvas(Vector3 place)
    {
        var (pixel, hud) = (screenCamera.WorldToScreen(place), KTRUIManager.instance);
        // Pixels become canvas units, counted from the middle: at a scale of 1.5 on a canvas of
        // 1280 by 720, pixel (960, 810) becomes (640, 540) and then (0, 180).
        return new Vector2(pixel.X, pixel.Y) / hud.GetCanvasScaleFactor() - hud.GetCanvasSize() / 2;
    }

    /// <summary>
    /// The shift is 0 unless a slide runs. Lowering the camera by boardCenter makes the garden
    /// appear that much higher.
    /// </summary>
    Vector3 CameraPlace => new(cameraShift, -currentLayoutValues.boardCenter, -CameraDistance);
}
