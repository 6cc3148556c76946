using Gildrun.Core;

namespace Gildrun.Puzzles;

/// <summary>How a picture is cut: into a grid of pieces, numbered row by row from the upper left.</summary>
public sealed class KTRPuzzleShape
{
    /// <param name="pieces">The outlines of a picture that was cut before. Without them, or when some are missing, it is cut in the usual way.</param>
    public KTRPuzzleShape(int rows, int columns, int[]? pieces = null)
    {
        (numPuzzlePieceRows, numPuzzlePieceCols) = (rows, columns);
        pieceArray = pieces?.Length == numPieces ? pieces : [.. Enumerable.Range(0, numPieces).Select(FormOf)];
    }

    public int numPuzzlePieceRows { get; }
    public int numPuzzlePieceCols { get; }
    public int numPieces => numPuzzlePieceRows * numPuzzlePieceCols;

    /// <summary>The outline of each piece, as a cell of the sheet that holds them all.</summary>
    public int[] pieceArray { get; }

    public (int Row, int Column) PlaceOf(int piece) => (piece / numPuzzlePieceCols, piece % numPuzzlePieceCols);

    /// <summary>Whether it has no part in the rim of the picture.</summary>
    public bool IsInterior(int piece)
    {
        var (row, column) = PlaceOf(piece);
        return row > 0 && row < numPuzzlePieceRows - 1 && column > 0 && column < numPuzzlePieceCols - 1;
    }

    /// <summary>Reads the numbers of pieces. One that belongs to none would count as one, and the picture could never be finished.</summary>
    public IEnumerable<int> ReadPieces(string? text) => KTRUtil.DeserializeStringToIntArray(text).Where(piece => piece >= 0 && piece < numPieces);

    // Tabs lie left and right or above and below, by turns. Of each kind the sheet has nine forms, one for every part of the rim.
    int FormOf(int piece)
    {
        var (row, column) = PlaceOf(piece);
        return (row + column) % 2 * 9 + PartOf(row, numPuzzlePieceRows) * 3 + PartOf(column, numPuzzlePieceCols);

        static int PartOf(int line, int lines) => line == 0 ? 0 : line < lines - 1 ? 1 : 2;
    }
}
