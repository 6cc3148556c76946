using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Puzzles;

/// <summary>The pictures of this game. New ones come last: players have come so far in this order.</summary>
static class GildrunPuzzles
{
    static readonly KTRPuzzleShape shape = new(rows: 4, columns: 4);

    public static readonly KTRPuzzleDescriptor[] All =
    [
        .. Enumerable.Range(1, GildrunCustomizationOptions.PuzzlePictures).Select(static number => new KTRPuzzleDescriptor(
            number, GildrunCustomizationOptions.FirstPuzzlePicture + number - 1, shape, (LocKey.KTR)LocKey.Find($"KTR.PUZZLE_NAME_{number}"))),
    ];
}
