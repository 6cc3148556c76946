using Gildrun.Services;

namespace Gildrun.Puzzles;

/// <summary>A picture that the player puts together.</summary>
/// <param name="uniqueId">By this number it is saved.</param>
/// <param name="imageCustomizationId">The background that it shows, and that the player gets for it.</param>
/// <param name="cropSize">The height of the part that it shows, as a fraction of the background's; the width follows from the pieces, which are square.</param>
/// <param name="cropCenterPositionX">The middle of that part, from the lower left, as is the next one.</param>
public sealed record KTRPuzzleDescriptor(
    int uniqueId, int imageCustomizationId, KTRPuzzleShape puzzleShape, LocKey.KTR puzzleDescription,
    float cropSize = 1, float cropCenterPositionX = 0.5f, float cropCenterPositionY = 0.5f)
{
    public Vector2 cropCenterPosition => new(cropCenterPositionX, cropCenterPositionY);

    /// <summary>The part of the background, in fractions.</summary>
    public Rect Crop
    {
        get
        {
            var size = new Vector2((float)puzzleShape.numPuzzlePieceCols / puzzleShape.numPuzzlePieceRows, 1) * cropSize;
            return new(cropCenterPosition - size / 2, size);
        }
    }
}
