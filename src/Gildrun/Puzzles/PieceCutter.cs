namespace Gildrun.Puzzles;

/// <summary>Cuts pictures into pieces, by a sheet on which all outlines lie.</summary>
static class PieceCutter
{
    /// <summary>How much room a piece takes with its tabs, which reach into its neighbours, compared with its body.</summary>
    public const float PIECE_OVERLAP_RATIO = 1.5f;

    // Cells of the sheet in each direction, each with one piece and its tabs.
    const int SheetCells = 5;

    static readonly VectorArt outlines = LoadSheet("outlines"), edges = LoadSheet("edges");
    static readonly Material inlay = new(ShaderProgram.Inlay);

    /// <summary>Draws some pieces of a picture in their places; where none lies, all stays clear.</summary>
    /// <param name="crop">What the pieces show of the picture, in fractions.</param>
    public static RenderTexture Draw(KTRPuzzleShape shape, IReadOnlyCollection<int> pieces, Texture picture, Rect crop, Vector2 size)
    {
        var target = new RenderTexture((int)size.X, (int)size.Y);
        foreach (var piece in pieces) target.Draw(outlines, AreaOf(shape, piece, size), CellOf(shape, piece));
        target.Draw(picture, new(Vector2.Zero, size), inlay, crop);
        DrawEdges(target, shape, pieces);
        return target;
    }

    /// <summary>Draws one piece alone, in the middle of a square with room for its tabs.</summary>
    public static RenderTexture DrawPiece(KTRPuzzleShape shape, int piece, Texture picture, Rect crop, float side)
    {
        var whole = new Rect(0, 0, side, side);
        var inPicture = AreaOf(shape, piece, Vector2.One);
        var target = new RenderTexture((int)side, (int)side);
        target.Draw(outlines, whole, CellOf(shape, piece));
        target.Draw(picture, whole, inlay, new(crop.Min + inPicture.Min * crop.Size, inPicture.Size * crop.Size));
        target.Draw(edges, whole, CellOf(shape, piece));
        return target;
    }

    /// <summary>Marks the places of pieces.</summary>
    public static void DrawEdges(RenderTexture target, KTRPuzzleShape shape, IEnumerable<int> pieces, float strength = 1)
    {
        foreach (var piece in pieces) target.Draw(edges, AreaOf(shape, piece, target.Size), CellOf(shape, piece), strength);
    }

    /// <summary>Where a piece lies in a picture of this size, with the room for its tabs.</summary>
    public static Rect AreaOf(KTRPuzzleShape shape, int piece, Vector2 size)
    {
        var (row, column) = shape.PlaceOf(piece);
        var body = size / new Vector2(shape.numPuzzlePieceCols, shape.numPuzzlePieceRows);
        var center = new Vector2(column + 0.5f, shape.numPuzzlePieceRows - row - 0.5f) * body;
        var cell = body * PIECE_OVERLAP_RATIO;
        return new(center - cell / 2, cell);
    }

    static Rect CellOf(KTRPuzzleShape shape, int piece)
    {
        var form = shape.pieceArray[piece];
        return new(new Vector2(form % SheetCells, SheetCells - 1 - form / SheetCells) / SheetCells, Vector2.One / SheetCells);
    }

    static VectorArt LoadSheet(string name) => new(Resources.LoadBytes($"Images/Puzzles/{name}.svg"));
}
