/*
 * Divides a rectangle into equal cells and puts the children into them in their order. Row and
 * column counts are worked out anew from the constraints and the number of children whenever they
 * are needed; the measuring and placing of both axes rest on them. A column constraint makes the
 * children fill row after row, otherwise they fill column after column. Both placing methods have
 * to choose that order alike, or children would share cells.
 */
namespace Gildrun.Ui;

/// <summary>A grid whose cells are all alike and fill its rectangle.</summary>
public class KTRDynamicGridGroupLayout : LayoutGroup
{
    public enum Corner { UpperLeft = 0, UpperRight = 1, LowerLeft = 2, LowerRight = 3 }

    /// <summary>Above 0, the most rows or columns there are; the other count follows from the number of children.</summary>
    public int rowConstraint;
    public int columnConstraint = 3;

    public Corner startCorner { get; set => Set(ref field, value); }
    public Vector2 spacing { get; set => Set(ref field, value); }

    public bool areRowsConstrained => rowConstraint > 0;
    public bool areColumnsConstrained => columnConstraint > 0;

    /// <summary>The room in a grid with both constraints, else -1.</summary>
    public int maxNumElements => areRowsConstrained && areColumnsConstrained ? rowConstraint * columnConstraint : -1;

    /// <summary>
    /// With fewer children than the constraint allows, the count drops to theirs: two children
    /// under a constraint of 3 get two wide cells and no gap.
    /// </summary>
    protected int GetNumRows() => areRowsConstrained ? Math.Min(rowConstraint, Children.Length) : Lines(columnConstraint);
    protected int GetNumColumns() => areColumnsConstrained ? Math.Min(columnConstraint, Children.Length) : Lines(rowConstraint);

    protected Vector2 CalculateCellSize() => new(CalculateCellWidth(), CalculateCellHeight());
    protected float CalculateCellWidth() => CellLength(Axis.Horizontal, GetNumColumns());
    protected float CalculateCellHeight() => CellLength(Axis.Vertical, GetNumRows());

    protected override void MeasureWidth() => Measure(Axis.Horizontal, GetNumColumns());
    protected override void MeasureHeight() => Measure(Axis.Vertical, GetNumRows());

    protected override void PlaceAlongWidth()
    {
        var (width, columns) = (CalculateCellWidth(), GetNumColumns());
        var isMirrored = startCorner is Corner.UpperRight or Corner.LowerRight;
        for (var i = 0; i < Children.Length; i++)
        {
            // With 3 columns, child 4 stands in column 1 of row 1. With only 2 rows set, it stands
            // in column 2 of row 0.
            var column = areColumnsConstrained ? i % columns : i / GetNumRows();
            if (isMirrored) column = columns - 1 - column;
            Place(Children[i], Axis.Horizontal, Padding.Left + (spacing.X + width) * column, width);
        }
    }

    protected override void PlaceAlongHeight()
    {
        var (height, rows) = (CalculateCellHeight(), GetNumRows());
        var isMirrored = startCorner is Corner.LowerLeft or Corner.LowerRight;
        for (var i = 0; i < Children.Length; i++)
        {
            var row = areColumnsConstrained ? i / GetNumColumns() : i % rows;
            // Counts from the bottom: of 3 rows, row 0 becomes 2.
            if (isMirrored) row = rows - 1 - row;
            Place(Children[i], Axis.Vertical, Padding.Top + (spacing.Y + height) * row, height);
        }
    }

    /// <summary>
    /// Division rounded up: 7 children at 3 to a line need (7 + 2) / 3 = 3 lines. The divisor is at
    /// least 1, as a constraint may be 0.
    /// </summary>
    int Lines(int most) => (Children.Length + most - 1) / Math.Max(1, most);

    /// <summary>
    /// Rounded up, so the cells together can be slightly longer than the room: 280 left for 3 cells
    /// gives 94 each, 282 in all.
    /// </summary>
    float CellLength(Axis axis, int count) => count == 0 ? 0
        : MathF.Ceiling((Rect.Size.Along(axis) - PaddingAlong(axis) - spacing.Along(axis) * (count - 1)) / count);

    // All cells are as large as the one that needs most.
    void Measure(Axis axis, int count)
    {
        var cell = new LayoutSize();
        foreach (var child in Children)
        {
            var size = Layout.SizeOf(child, axis);
            cell = new(MathF.Max(cell.Min, size.Min), MathF.Max(cell.Preferred, size.Preferred), MathF.Max(cell.Flexible, size.Flexible));
        }
        // Without children there are no gaps, rather than -1 of them.
        var around = PaddingAlong(axis) + spacing.Along(axis) * Math.Max(0, count - 1);
        SetLayoutSize(axis, new(cell.Min * count + around, cell.Preferred * count + around, cell.Flexible * count));
    }
}
