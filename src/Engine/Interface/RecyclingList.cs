using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>
/// Fills the scroll view of its object with as many cells as can be seen, however many there are to show. Cells that leave
/// the view are used again for those that come.
/// </summary>
public class RecyclingList : Component, IEachFrame, IRectListener
{
    const float SnapTime = 0.25f;
    // In units of the canvas, and in those per second.
    const float NearEnough = 0.5f;
    const float SlowEnough = 5;

    readonly List<ListCell> activeCells = [];
    readonly List<ListCell> freeCells = [];
    // Where each cell begins, and where one more would.
    float[] starts = [0];
    float snapTarget;
    float snapSpeed;

    /// <summary>Set before the list is created.</summary>
    public Axis Direction { get; set; } = Axis.Vertical;
    public float Spacing { get; set; }

    /// <summary>Free space before the first and after the last cell.</summary>
    public float Padding { get; set; }

    public IListData? Data
    {
        get;
        set
        {
            field = value;
            Reload();
        }
    }

    public ScrollView View { get; private set; } = null!;

    /// <summary>In the order of their places.</summary>
    public IReadOnlyList<ListCell> ActiveCells => activeCells;

    public bool IsSnapping { get; private set; }

    /// <summary>How far the list has been moved from its beginning.</summary>
    public float Position
    {
        get => -View.Content.AnchoredPosition.Along(Direction) * Sign;
        set => View.Content.AnchoredPosition = View.Content.AnchoredPosition.With(Direction, -value * Sign);
    }

    /// <summary>Asks for everything again, after another number of things or another size.</summary>
    public void Reload()
    {
        ReleaseCellsOutside(0, -1);
        var count = Data?.GetNumberOfCells() ?? 0;
        starts = new float[count + 1];
        starts[0] = Padding;
        for (var i = 0; i < count; i++) starts[i + 1] = starts[i] + Data!.GetCellViewSize(i) + Spacing;
        View.Content.SetSize(Direction, count == 0 ? 0 : starts[count] - Spacing + Padding);
        Position = Math.Clamp(Position, 0, Hidden);
        ShowCells();
    }

    public void RefreshActiveCells()
    {
        foreach (var cell in activeCells) cell.Refresh();
    }

    /// <summary>A cell that is free, or a new one.</summary>
    public T TakeCell<T>(Template<T> template) where T : ListCell, new()
    {
        var found = freeCells.Count - 1;
        while (found >= 0 && freeCells[found].Source != template) found--;
        if (found < 0)
        {
            var made = template.Copy(View.Content.Object);
            made.Source = template;
            return made;
        }
        var cell = (T)freeCells[found];
        freeCells.RemoveAt(found);
        cell.Object.Active = true;
        return cell;
    }

    /// <summary>Puts a cell into the middle of the view, or as near to it as the ends allow.</summary>
    public void JumpTo(int dataIndex)
    {
        StopSnapping();
        View.Stop();
        Layout.RebuildAll();
        Position = PositionOf(dataIndex);
        ShowCells();
    }

    /// <summary>Glides on to the cell that is nearest to where the view would come to rest.</summary>
    public void Snap()
    {
        if (starts.Length < 2) return;

        var way = -View.WayToRest.Along(Direction) * Sign;
        var rest = Position + way;
        snapTarget = Enumerable.Range(0, starts.Length - 1).Select(PositionOf).MinBy(position => MathF.Abs(position - rest));
        snapSpeed = way * 2 / SnapTime;
        IsSnapping = true;
        View.Stop();
    }

    /// <summary>Glides on to a cell.</summary>
    public void SnapTo(int dataIndex)
    {
        snapTarget = PositionOf(dataIndex);
        IsSnapping = true;
        View.Stop();
    }

    public void StopSnapping() => IsSnapping = false;

    void IEachFrame.EachFrame()
    {
        if (!IsSnapping) return;

        var position = Spring.Approach(Position, snapTarget, ref snapSpeed, SnapTime, Clock.Delta);
        var isThere = MathF.Abs(position - snapTarget) < NearEnough && MathF.Abs(snapSpeed) < SlowEnough;
        Position = isThere ? snapTarget : position;
        if (isThere) IsSnapping = false;
    }

    void IRectListener.OnRectChanged() => ShowCells();

    protected internal override void OnCreated()
    {
        View = Get<ScrollView>()!;
        var content = View.Content;
        (View.Horizontal, View.Vertical) = (Direction == Axis.Horizontal, Direction == Axis.Vertical);
        (content.AnchorMin, content.AnchorMax) = Direction == Axis.Horizontal ? (Vector2.Zero, Vector2.UnitY) : (Vector2.UnitY, Vector2.One);
        content.Pivot = Vector2.UnitY;
        (content.AnchoredPosition, content.SizeOffset) = (Vector2.Zero, Vector2.Zero);
        View.Scrolled.Add(_ => HandleScrolled());
    }

    /// <summary>The view has moved, and its cells with it.</summary>
    protected virtual void HandleScrolled() => ShowCells();

    // Lists grow to the right and downwards.
    float Sign => Direction == Axis.Horizontal ? 1 : -1;
    float ViewSize => View.Viewport.Size.Along(Direction);
    float Hidden => MathF.Max(0, View.Content.Size.Along(Direction) - ViewSize);

    float PositionOf(int index) => Math.Clamp((starts[index] + starts[index + 1] - Spacing - ViewSize) / 2, 0, Hidden);

    void ShowCells()
    {
        if (Data is null) return;

        var first = Math.Max(0, FindCellAt(Position));
        var last = Math.Min(starts.Length - 2, FindCellAt(Position + ViewSize));
        ReleaseCellsOutside(first, last);
        for (var i = first; i <= last; i++)
            if (i - first >= activeCells.Count || activeCells[i - first].DataIndex != i) activeCells.Insert(i - first, ShowCell(i));
    }

    int FindCellAt(float position)
    {
        var found = Array.BinarySearch(starts, position);
        return found >= 0 ? found : ~found - 1;
    }

    ListCell ShowCell(int index)
    {
        var cell = Data!.GetCellView(this, index);
        cell.DataIndex = index;
        cell.Rect.Fill();
        cell.Rect.SetInset(Direction == Axis.Horizontal ? Edge.Left : Edge.Top, starts[index], starts[index + 1] - starts[index] - Spacing);
        return cell;
    }

    // Runs in every frame while the list moves, so it leaves no garbage.
    void ReleaseCellsOutside(int first, int last)
    {
        for (var i = activeCells.Count - 1; i >= 0; i--)
        {
            var cell = activeCells[i];
            if (cell.DataIndex >= first && cell.DataIndex <= last) continue;

            cell.Object.Active = false;
            freeCells.Add(cell);
            activeCells.RemoveAt(i);
        }
    }
}
