/*
 * Drives a RecyclingList over a thousand cells, with the test class itself as its data source.
 * Make builds a view of 100 units and hands the class over as Data; the list then asks back
 * through IListData for the count, the sizes and the cells. Cells come from one template, which
 * adds what it builds to made, so the tests can tell reuse from new building. A test that changes
 * count calls Reload after it.
 */
namespace Engine.Tests.Interface;

public sealed class RecyclingListTests : IListData
{
    readonly Screenful screen = new();
    readonly List<ListCell> made = [];
    readonly Template<ListCell> template;
    int count = 1000;

    public RecyclingListTests() => template = Template.For<ListCell>("Cell", made.Add);

    [Fact]
    public void Few_cells_show_many_things()
    {
        var list = Make(Axis.Vertical);
        // Cell n begins at 10 + 30 * n. Cell 3 begins at 100, just where the view ends, and still
        // counts as shown.
        Assert.Equal([0, 1, 2, 3], Shown(list));

        for (var y = 0; y < 500; y += 7)
        {
            list.Position = y;
            screen.Step();
        }
        // The last y is 497, so the view spans 497 to 597: cell 16 ends at 510 and cell 19 begins
        // at 580.
        Assert.Equal([16, 17, 18, 19], Shown(list));
        // Twenty different cells were on show by now, so so few built ones mean that cells
        // scrolled out were taken again.
        Assert.True(made.Count <= 5);
        Assert.All(list.ActiveCells, cell => Assert.Equal(-10 - 30 * cell.DataIndex, cell.Rect.LocalPosition.Y + cell.Rect.Area.Top));

        // The content ends at 30010, so the view can go no farther than 29910, which is where cell
        // 996 ends.
        list.JumpTo(999);
        Assert.Equal([996, 997, 998, 999], Shown(list));
        count = 2;
        list.Reload();
        Assert.Equal([0, 1], Shown(list));
    }

    [Fact]
    public void Scrolling_leaves_no_garbage()
    {
        var list = Make(Axis.Vertical);
        Assert.Equal(0, Garbage.Of(frame =>
        {
            // Goes up to 693 and then jumps back to 0, so that long ways back are measured too.
            list.Position = frame % 100 * 7;
            screen.Step();
        }));
    }

    [Fact]
    public void It_comes_to_rest_with_a_cell_in_the_middle()
    {
        var list = Make(Axis.Horizontal);
        screen.Press(80, 50);
        screen.Move(60, 50);
        screen.Move(30, 50);
        screen.Release();
        list.Snap();
        Assert.True(list.IsSnapping);

        for (var i = 0; i < 40; i++) screen.Step(0.05f);
        Assert.False(list.IsSnapping);
        Assert.True(list.Position > 50, "It goes on in the direction of the throw");
        // The middles of the cells lie at 20, 50, 80 and so on.
        Assert.Equal(20, (list.Position + 50) % 30, 0.001f);
    }

    int IListData.GetNumberOfCells() => count;
    float IListData.GetCellViewSize(int dataIndex) => 20;
    ListCell IListData.GetCellView(RecyclingList scroller, int dataIndex) => scroller.TakeCell(template);

    RecyclingList Make(Axis direction)
    {
        var box = screen.Make("list", 0, 0, 100, 100);
        var content = screen.Make("content", 0, 0, 100, 100, box);
        box.Add<ScrollView>(view => view.Content = content.Rect);
        var list = box.Add<RecyclingList>(list => (list.Direction, list.Spacing, list.Padding) = (direction, 10, 10));
        list.Data = this;
        screen.Step();
        return list;
    }

    static int[] Shown(RecyclingList list) => [.. list.ActiveCells.Select(cell => cell.DataIndex)];
}
