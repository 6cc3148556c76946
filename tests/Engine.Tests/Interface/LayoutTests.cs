/*
 * Checks how groups, fitters and layout elements give their children places and sizes. Some tests
 * call Layout.RebuildNow and read the result at once, while the last one changes things and lets
 * screen.Step bring the layout up to date. Positions grow upwards, so a column filled from the top
 * has falling Y values. Texts are compared by measured line height, so the numbers do not depend
 * on the font.
 */
namespace Engine.Tests.Interface;

public sealed class LayoutTests
{
    readonly Screenful screen = new();

    // Children say "least/preferred/share" or just their own width; the answer is "from the left+width" of each.
    [Theory]
    [InlineData("widths they have", false, 100, "20 30", "0+20 20+30")]
    [InlineData("in the middle", false, 100, "20 30", "25+20 45+30", ChildAlignment.UpperCenter)]
    [InlineData("at the right", false, 100, "20 30", "50+20 70+30", ChildAlignment.LowerRight)]
    [InlineData("with gaps and padding", false, 100, "20 30", "12+20 37+30", ChildAlignment.UpperLeft, 5, 12)]
    [InlineData("preferred sizes", true, 100, "10/20/0 10/40/0", "0+20 20+40")]
    [InlineData("halfway there", true, 40, "10/20/0 10/40/0", "0+15 15+25")]
    [InlineData("never below the least", true, 10, "10/20/0 10/40/0", "0+10 10+10")]
    [InlineData("the rest by weight", true, 100, "10/20/1 10/20/3", "0+35 35+65")]
    [InlineData("only one of them grows", true, 100, "10/20/0 10/20/1", "0+20 20+80", ChildAlignment.LowerRight)]
    public void A_row_shares_its_width(string what, bool sizes, float width, string children, string expected,
        ChildAlignment alignment = ChildAlignment.UpperLeft, float spacing = 0, float padding = 0)
    {
        var row = screen.Make("row", 0, 0, width, 10);
        row.Add<HorizontalGroup>(g => (g.SizesWidth, g.Alignment, g.Spacing, g.Padding) = (sizes, alignment, spacing, new(padding)));
        foreach (var wish in children.Split(' '))
        {
            // A wish without slashes has one number, so the second and third may be read only when
            // sizes is true.
            var numbers = Array.ConvertAll(wish.Split('/'), float.Parse);
            var child = screen.Make("child", 0, 0, numbers[0], 10, row);
            if (sizes) child.Add<LayoutElement>(e => (e.MinWidth, e.PreferredWidth, e.FlexibleWidth) = (numbers[0], numbers[1], numbers[2]));
        }

        // Halfway there: the least widths take 20 of 40, and the other 20 are half of the 40 still
        // wished for, giving 10 + 5 = 15 and 10 + 15 = 25. By weight: 100 - 40 = 60 is left and
        // split 1 to 3, giving 20 + 15 = 35 and 20 + 45 = 65. With gaps: 12 of padding, then 12 +
        // 20 + 5 = 37.
        Layout.RebuildNow(row.Rect);

        var found = string.Join(' ', row.Children.Select(c => $"{c.Rect.LocalPosition.X:0.##}+{c.Rect.Size.X:0.##}"));
        Assert.True(expected == found, $"{what}: {found}");
    }

    [Fact]
    public void Layout_code_reads_final_values_in_the_call_that_set_them()
    {
        var list = screen.Make("list", 0, 0, 80, 0);
        // With the pivot at the top, the list grows downwards from 0, so the lower edge of the
        // third row is at -3 * 20 = -60.
        list.Rect.Pivot = new(0, 1);
        list.Add<VerticalGroup>();
        list.Add<ContentFitter>(f => f.Height = Fit.Preferred);
        var rows = new[] { "first", "second", "third" }.Select(name => screen.Make(name, 0, 0, 80, 20, list)).ToArray();

        Layout.RebuildNow(list.Rect);
        Assert.Equal((60, -60), (list.Rect.Size.Y, rows[2].Rect.LocalPosition.Y));

        // What is hidden or stays out takes no room.
        rows[0].Active = false;
        rows[1].Add<LayoutElement>(e => e.IsIgnored = true);
        Layout.RebuildNow(list.Rect);
        // Only the third row still counts: one height of 20, directly below the top.
        Assert.Equal((20, -20), (list.Rect.Size.Y, rows[2].Rect.LocalPosition.Y));
    }

    [Fact]
    public void A_text_is_as_high_as_its_width_makes_it_and_rows_that_fit_themselves_push_the_next_one()
    {
        var list = screen.Make("list", 0, 0, 90, 200);
        list.Add<VerticalGroup>();
        var row = screen.Make("row", 0, 0, 90, 0, list);
        // The inner group sizes the label and the fitter sizes the row from it. The outer group
        // sizes nothing and only places, so it has to see the row's final height before it can
        // place "next".
        row.Add<VerticalGroup>(g => g.SizesWidth = g.SizesHeight = true);
        row.Add<ContentFitter>(f => f.Height = Fit.Preferred);
        var label = new SceneObject("label", row).Add<Label>(l => (l.Text, l.Style) = ("Pairs", new() { Size = 10 }));
        var next = screen.Make("next", 0, 0, 90, 10, list);

        Layout.RebuildNow(list.Rect);
        // The height of one line is kept as the measure for the wrapped text below.
        var oneLine = label.Rect.Size.Y;
        label.Text += " sum to thirteen, and kings leave the table alone";
        Layout.RebuildNow(list.Rect);

        Assert.True(label.LineCount > 1);
        Assert.Equal(oneLine * label.LineCount, row.Rect.Size.Y, 0.01f);
        // The list is 200 high and filled from the top, so the lower edge of "next" is what
        // remains after the row and its own 10.
        Assert.Equal(200 - row.Rect.Size.Y - 10, next.Rect.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void Groups_follow_what_changes_inside_and_around_them()
    {
        // A page as wide as the window, whose list sits in a plain frame.
        var page = screen.Make("page", 0, 0, 0, 100);
        (page.Rect.AnchorMax, page.Rect.SizeOffset) = (new(1, 0), new(0, 100));
        var frame = screen.Make("frame", 0, 0, 0, 0, page);
        (frame.Rect.AnchorMax, frame.Rect.SizeOffset) = (Vector2.One, default);
        // Aligned to the bottom, the column rests on "last", so the row's Y is the height of
        // "last": 10, then 25, then 0 once it is gone.
        frame.Add<VerticalGroup>(g => (g.SizesWidth, g.Alignment) = (true, ChildAlignment.LowerLeft));
        var row = screen.Make("row", 0, 0, 10, 10, frame);
        row.Add<LayoutElement>(e => e.FlexibleWidth = 1);
        var last = screen.Make("last", 0, 0, 10, 10, frame);
        screen.Step();
        Assert.Equal((100, 10), (row.Rect.Size.X, row.Rect.LocalPosition.Y));

        screen.Host.Resize(400, 200);
        // Match = 1 scales by height: 200 pixels for 100 units keep the scale at 2, and 400 pixels
        // of width become 200 units.
        screen.Root.Get<CanvasScaler>()!.Match = 1;
        last.Rect.SetSize(Axis.Vertical, 25);
        screen.Step();
        Assert.Equal((200, 25), (row.Rect.Size.X, row.Rect.LocalPosition.Y));

        last.Destroy();
        screen.Step();
        Assert.Equal(0, row.Rect.LocalPosition.Y);
    }
}
