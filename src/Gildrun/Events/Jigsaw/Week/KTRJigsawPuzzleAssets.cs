using Gildrun.Puzzles;

namespace Gildrun.Events;

/// <summary>The drawings of one picture. It is read when the first of them is asked for.</summary>
public sealed class KTRJigsawPuzzleAssets(KTRPuzzleDescriptor picture)
{
    const int EVENT_ICON_RESOLUTION = 256, ThumbnailResolution = 300;

    // Its middle piece is the icon, and a thumbnail is uncovered piece by piece: the middle comes last, where the percentage stands.
    static readonly KTRPuzzleShape ninths = new(3, 3);
    static readonly int[] clockwise = [0, 1, 2, 5, 8, 7, 6, 3, 4];

    Sprite? icon, thumbnail;

    /// <summary>A piece out of its middle.</summary>
    public Sprite eventIcon
    {
        get
        {
            if (icon.Exists()) return icon;

            // With its tabs a piece takes half of the picture's side.
            using var drawn = Draw(ninths, 2 * EVENT_ICON_RESOLUTION);
            return icon = new(drawn.DrawPiece(clockwise[^1]));
        }
    }

    /// <summary>The whole of it.</summary>
    public Sprite puzzleThumbnail
    {
        get
        {
            if (thumbnail.Exists()) return thumbnail;

            using var drawn = Draw(ninths, ThumbnailResolution);
            return thumbnail = new(drawn.DrawWhole());
        }
    }

    /// <summary>As far as the player got; belongs to whoever asks.</summary>
    public Texture DrawThumbnail(float progress)
    {
        using var drawn = Draw(ninths, ThumbnailResolution);
        return drawn.DrawPieces(clockwise.Take((int)(clockwise.Length * progress)));
    }

    /// <summary>Cuts it, in a size in pixels.</summary>
    internal PuzzlePicture Draw(KTRPuzzleShape shape, float side) => new(picture with { puzzleShape = shape }, new(MathF.Round(side)));
}
