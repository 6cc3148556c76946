/*
 * Turns a drawing into lists of flowers and decorations once, in the constructor; PlantIn then
 * adds them to a garden after Begin was given the drawing's size. Plant handles one letter and
 * turns the cells of a flower into dots, so that the rest of it isn't planted again.
 */
namespace Gildrun.Events;

/// <summary>A garden that was planted by hand.</summary>
public sealed class KTRRoyalGardenLevelData
{
    readonly List<KTRRoyalGardenMiniGamePiece> boardPieces = [];
    readonly List<KTRRoyalGardenMiniGameDecoration> boardDecorations = [];
    readonly GridPosition gridSize;

    /// <param name="drawing">Its rows, with the letters of flowers and decorations between blanks. Dots are grass.</param>
    public KTRRoyalGardenLevelData(KTRRoyalGardenDefinition definition, string drawing)
    {
        // Trim also removes the carriage return that Split leaves behind if lines end in two
        // characters.
        var rows = drawing.Split('\n').Select(static row => row.Replace(" ", "").Trim().ToCharArray()).ToArray();
        gridSize = new(rows[0].Length, rows.Length);
        // Row by row, the first letter met of a flower is in its top left cell, which Plant takes
        // as the corner.
        for (var y = 0; y < gridSize.y; y++)
            for (var x = 0; x < gridSize.x; x++)
                if (rows[y][x] != '.') Plant(definition, rows, new(x, y));
    }

    public void PlantIn(KTRRoyalGardenMiniGameData garden)
    {
        garden.Begin(gridSize.x, gridSize.y);
        garden.boardPieces.AddRange(boardPieces);
        garden.boardDecorations.AddRange(boardDecorations);
    }

    void Plant(KTRRoyalGardenDefinition definition, char[][] rows, GridPosition corner)
    {
        var letter = rows[corner.y][corner.x];
        var decoration = definition.decorations.FindIndex(kind => kind.letter == letter);
        if (decoration >= 0)
        {
            boardDecorations.Add(new() { topLeftPosition = corner, decorationIndex = decoration });
            return;
        }
        var shape = definition.shapes.FindIndex(kind => kind.letter == letter);
        var flower = KTRRoyalGardenMiniGameLogic.CreateGamePiece(definition, corner, shape);
        // A sunflower at (0, 0) needs its S at (1, 0), (0, 1) and (1, 1), too.
        foreach (var place in flower.positions)
        {
            if (rows[place.y][place.x] != letter) throw new FormatException($"A flower {letter} has no room at {place}");
            rows[place.y][place.x] = '.';
        }
        boardPieces.Add(flower);
    }
}
