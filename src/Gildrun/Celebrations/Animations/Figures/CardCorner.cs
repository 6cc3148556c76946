namespace Gildrun.Celebrations;

/// <summary>A vertex of a figure is the corner of a card. Until the card is known, its texture coordinates say which one, on a grid of 20 by 20.</summary>
/// <param name="Slot">The place of the card on the figure.</param>
/// <param name="Place">The corner, as a share of the card's picture.</param>
readonly record struct CardCorner(int Slot, Vector2 Place)
{
    const int GridSize = 20, LastCell = 1024;

    static readonly Vector2[] corners = [new(0, 1), new(1, 1), new(0, 0), new(1, 0)];

    public Vector2 ToCode()
    {
        var cell = 4 * Slot + Array.IndexOf(corners, Place);
        return new Vector2(cell % GridSize, cell / GridSize) / GridSize;
    }

    public static CardCorner FromCode(Vector2 code)
    {
        var cell = Math.Min((int)MathF.Abs(MathF.Round(code.X * GridSize) + GridSize * MathF.Round(code.Y * GridSize)), LastCell);
        return new(cell / corners.Length, corners[cell % corners.Length]);
    }
}
