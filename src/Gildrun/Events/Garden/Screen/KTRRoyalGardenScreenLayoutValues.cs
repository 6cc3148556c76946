using static Gildrun.Events.KTRRoyalGardenScreenLayoutParameters;

namespace Gildrun.Events;

/// <summary>Where the garden lies in a window, and what is left around it.</summary>
/// <param name="pixelsPerCell">A whole number, so that all cells look alike.</param>
/// <param name="boardCenter">From the middle of the window upwards, in cells.</param>
public readonly record struct KTRRoyalGardenScreenLayoutValues(
    float pixelsPerCell, float boardCenter, float totalHeaderSafeAreaHeight, float sidePanelAreaWidth)
{
    /// <param name="canvas">The size of the canvas, of which each unit has so many pixels.</param>
    /// <param name="safeArea">What the edges of the screen cover.</param>
    public static KTRRoyalGardenScreenLayoutValues LayoutForOrientation(
        KTRRoyalGardenScreenLayoutParameters room, int columns, int rows, Vector2 canvas, float pixelsPerUnit, Border safeArea)
    {
        var width = columns + 2 * boardMargin;
        var height = rows + 2 * boardMargin + moveCounterWorldSpaceHeight;
        var freeWidth = canvas.X - safeArea.Left - safeArea.Right;
        var freeHeight = canvas.Y - safeArea.Top - safeArea.Bottom;
        var unitsPerCell = MathF.Min((freeHeight - room.minHeaderAreaHeight - room.minFooterAreaHeight) / height, (freeWidth - room.minSidePanelAreaWidth) / width);
        // In a window that has no room for all of it, the garden itself counts most.
        if (unitsPerCell <= 0) unitsPerCell = MathF.Min(freeHeight / height, freeWidth / width);
        var pixelsPerCell = MathF.Max(1, MathF.Floor(unitsPerCell * pixelsPerUnit));
        unitsPerCell = pixelsPerCell / pixelsPerUnit;

        // The header takes what it needs first, then the footer; the garden stands in the middle of the rest.
        var rest = MathF.Max(0, freeHeight - height * unitsPerCell - room.minHeaderAreaHeight - room.minFooterAreaHeight);
        var header = MathF.Min(room.maxHeaderAreaHeight, room.minHeaderAreaHeight + rest);
        rest -= header - room.minHeaderAreaHeight;
        rest -= MathF.Min(room.maxFooterAreaHeight - room.minFooterAreaHeight, rest);
        var fromTop = safeArea.Top + header + rest / 2 + (height - (rows / 2f + boardMargin)) * unitsPerCell;
        return new(pixelsPerCell, (canvas.Y / 2 - fromTop) / unitsPerCell, header, MathF.Min(room.maxSidePanelAreaWidth, freeWidth - width * unitsPerCell));
    }
}
