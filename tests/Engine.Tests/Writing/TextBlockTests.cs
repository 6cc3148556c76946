/*
 * Checks how a text block reads tags, breaks lines, orders words of both directions, fits its size
 * and finds links. Nearly all expectations are relative: a test lays out a second, simpler block
 * and compares widths or heights, so few numbers depend on the font's measures. Block builds them
 * all from one left-aligned style of size 20, which tests vary by copying it. Only the test of
 * smooth movement draws pixels.
 */
using System.Text.RegularExpressions;

namespace Engine.Tests.Writing;

public sealed class TextBlockTests
{
    static readonly Font font = Load("Lato-Regular");
    /// <summary>
    /// Must stay below the font, because static fields are set in the order in which they are
    /// written.
    /// </summary>
    static readonly TextStyle style = new() { Font = font, Size = 20, Align = TextAlign.Left, Place = TextPlace.Top };

    static Font Load(string name) => new(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Resources", "Fonts", name + ".ttf")));

    /// <summary>
    /// The default area is so large that short texts neither wrap nor shrink unless a test passes a
    /// smaller one.
    /// </summary>
    static TextBlock Block(string text, float width = 1000, float height = 1000, TextStyle? other = null) =>
        new() { Text = text, Style = other ?? style, Area = new(width, height) };

    /// <summary>
    /// The plain text gets a zero-width space after each "&lt;", so none of it can be read as a
    /// tag, and equal widths mean that the same letters were shown. Tags work in either case, and a
    /// closing tag without an opening one vanishes. A known tag with a bad value, such as size 0 or
    /// 1e99, stays as text.
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b>c", "abc")]
    [InlineData("2 < 3 > 1", "2 < 3 > 1")]
    [InlineData("<unknown>x</unknown>", "<unknown>x</unknown>")]
    [InlineData("<color=nothing>x", "<color=nothing>x")]
    [InlineData("<color=#FF0016>x</b></color>y", "xy")]
    [InlineData("<COLOR=BLUE><U>x</U></COLOR>", "x")]
    [InlineData("x<", "x<")]
    [InlineData("<size=0>x<size=1e99>", "<size=0>x<size=1e99>")]
    [InlineData("<sprite name=\"Missing\">x", "<sprite name=\"Missing\">x")]
    public void Known_tags_are_taken_and_everything_else_is_text(string rich, string plain) =>
        Assert.Equal(Block(plain.Replace("<", "<\u200B")).PreferredSize.X, Block(rich).PreferredSize.X, 1);

    [Fact]
    public void Sizes_and_pictures_count_in_the_width()
    {
        var half = Block("<size=50%>word</size>").PreferredSize.X;
        Assert.Equal(Block("word").PreferredSize.X / 2, half, 2);
        Assert.Equal(half, Block("<size=10>word</size>").PreferredSize.X, 2);

        var sprites = new SpriteSet { Height = 1 };
        sprites.Add("Hearts", new Sprite(new Texture(30, 10)));
        // At size 20 and a set height of 1 the picture is 20 high, and being three times as wide
        // as high it takes 60.
        Assert.Equal(60, Block("<sprite name=\"Hearts\" color=#FF0016>", other: style with { Sprites = sprites }).PreferredSize.X, 2);
        Assert.Equal(60, Block("<sprite index=0>", other: style with { Sprites = sprites }).PreferredSize.X, 2);
    }

    /// <summary>
    /// A final line break opens an empty third line. Numbers stay whole even when wider than the
    /// line, and a tag inside one gives no place to break. Chinese and Japanese may break between
    /// characters, but brackets, full stops and small kana stay with their neighbours: "「漢字」。漢"
    /// becomes 「漢, 字」。 and 漢.
    /// </summary>
    [Theory]
    [InlineData("one two three", 1000, 1)]
    [InlineData("one two three", 75, 2)]
    [InlineData("one two three", 48, 3)]
    [InlineData("one\ntwo\n", 1000, 3)]
    [InlineData("12,345,678", 5, 1)]
    [InlineData("10<b>%</b>", 5, 1)]
    [InlineData("漢字漢字", 15, 4)]
    [InlineData("「漢字」。漢", 15, 3)]
    [InlineData("きゃく", 15, 2)]
    [InlineData("“漢”字", 15, 2)]
    [InlineData("one Donaudampfschiff", 90, 3)]
    [InlineData("a\uD83Db", 1000, 1)]
    public void Lines_end_between_words_unless_one_is_longer_than_a_line(string text, float width, int lines) => Assert.Equal(lines, Block(text, width).LineCount);

    // Each word has a name, by which it is found again.
    [Theory]
    [InlineData("a=one b=two", "ab")]
    [InlineData("a=שלום b=עולם", "ba")]
    [InlineData("a=one b=محمد c=عبد d=two", "acbd")]
    [InlineData("a=محمد b=1,c=2 d=!", "dbca")]
    [InlineData("a=שלום b=one c=עולם", "abc")]
    public void Words_follow_one_another_as_they_are_read(string words, string order)
    {
        // Turns "a=one" into a link named a around "one". A comma after a word is swallowed, so
        // "b=1,c=2" gives two links that touch, where a space would keep them apart.
        var block = Block(Regex.Replace(words, "(.)=([^ ,]+),?", "<link=$1>$2</link>"));
        var seen = new List<string>();
        // Walks from left to right through the middle of the line and notes each change of link,
        // so the result is the order on screen. In "dbca" the text runs from right to left, with a
        // at the right end, while the digits b and c keep their own order.
        for (var x = 0; x < block.Bounds.Width; x++)
            if (block.LinkAt(new(x + 0.5f, block.Bounds.Center.Y)) is { } link && seen.LastOrDefault() != link) seen.Add(link);
        Assert.Equal(order, string.Concat(seen));
    }

    [Fact]
    public void A_text_takes_the_largest_size_that_fits()
    {
        var fitting = style with { SmallestSize = 5 };
        // The style's own size is the upper limit: a text with room to spare doesn't grow beyond
        // 20.
        Assert.Equal(20, Block("Hello", other: fitting).FittedSize);

        var tight = Block("Hello there everyone", 100, 20, fitting);
        Assert.InRange(tight.FittedSize, 8, 14);
        Assert.True(tight.Bounds.Width <= 100 && tight.Bounds.Height <= 20, tight.Bounds.ToString());
        // Nothing fits into 1 by 1, so the size stops at the smallest allowed.
        Assert.Equal(5, Block("Hello there everyone", 1, 1, fitting).FittedSize);
    }

    /// <summary>
    /// Filling each line would leave "six" alone on the second; centred, the six words split three
    /// and three. Where there is a comma the break prefers it, even if the lines become less even,
    /// and a katakana word such as カード is not cut.
    /// </summary>
    [Theory]
    [InlineData("one two three four five six", "one two three four five", "one two three")]
    [InlineData("漢字、漢字漢字漢字", "漢字、漢字漢字漢", "漢字漢字漢字")]
    [InlineData("漢字漢字漢字漢字", "漢字漢字漢字漢", "漢字漢字")]
    [InlineData("漢字カード漢字漢", "漢字カード", "漢字カード")]
    [InlineData("漢 1 漢，漢 2 漢，漢 3 漢", "漢 1 漢，漢 2 漢，漢 3", "漢 2 漢，漢 3 漢")]
    public void A_centred_text_has_even_lines_that_end_with_a_clause(string text, string room, string longestLine)
    {
        var width = Block(room).PreferredSize.X;
        Assert.Equal(Block(longestLine).PreferredSize.X, Block(text, width, other: style with { Align = TextAlign.Center }).Bounds.Width, 1);
        // The same text aligned left fills its first line, as wide as the room.
        Assert.Equal(width, Block(text, width).Bounds.Width, 1);
    }

    /// <summary>
    /// The last two cases differ only in the lines allowed. Three lines hold one whole word each;
    /// with two, the words must be cut to fill the width.
    /// </summary>
    [Theory]
    [InlineData("漢字も漢字も漢わずに漢字漢字", "漢字も漢字も漢わずに漢", 2, "漢字も漢字も漢わずに")]
    [InlineData("漢字を受け取る", "漢字を受け", 2, "受け取る")]
    [InlineData("漢わず漢わず漢わず", "漢わず漢わ", 3, "漢わず")]
    [InlineData("漢わず漢わず漢わず", "漢わず漢わ", 2, "漢わず漢わ")]
    public void Japanese_words_stay_whole_where_the_lines_have_room(string text, string room, int mostLines, string longestLine)
    {
        var (width, height) = (Block(room).PreferredSize.X, Block(room).PreferredSize.Y * mostLines);
        Assert.Equal(Block(longestLine).PreferredSize.X, Block(text, width, height).Bounds.Width, 1);
    }

    [Fact]
    public void A_long_word_makes_the_text_smaller_and_only_then_breaks()
    {
        var fitting = style with { SmallestSize = 10 };
        Assert.Equal(1, Block("Donaudampfschiff", 100, 1000, fitting).LineCount);
        // Even at the smallest size, 10, the word is wider than 60, so now it breaks. The
        // preferred height below is therefore two lines of size 10.
        Assert.Equal(2, Block("Donaudampfschiff", 60, 1000, fitting).LineCount);
        Assert.Equal(Block("X", other: style with { Size = 10 }).PreferredSize.Y * 2, Block("Donaudampfschiff", other: fitting).PreferredHeight(60), 1);
    }

    /// <summary>
    /// Bounds are as wide as the widest line, so the last line of each case has to be the widest,
    /// as "every…" is below "Hello" and "there".
    /// </summary>
    [Theory]
    [InlineData("Hello there", 70, false, "Hello…")]
    [InlineData("Hello there", 88, false, "Hello th…")]
    [InlineData("Hello there everyone", 64, true, "every…")]
    [InlineData("Hello", 70, false, "Hello")]
    public void What_has_no_room_ends_in_dots(string text, float width, bool wraps, string lastLine)
    {
        const float height = 72;
        var block = Block(text, width, height, style with { Shortens = true, Wraps = wraps });
        // A float here is a tolerance, while the whole numbers in other tests are decimal places.
        Assert.Equal(Block(lastLine).PreferredSize.X, block.Bounds.Width, 1f);
        Assert.InRange(block.Bounds.Height, 1, height);
    }

    [Fact]
    public void Only_letters_that_a_font_lacks_come_from_another()
    {
        var other = Load("Vollkorn-Bold");
        Fonts.Follow("en", _ => other);
        try
        {
            var price = Block("₽", other: style with { Font = other }).PreferredSize.X;
            Assert.Equal(Block("ab").PreferredSize.X + price, Block("a₽b").PreferredSize.X, 2);
        }
        finally
        {
            // The follower is registered for the whole process, so it is replaced by one that
            // finds no font, or later tests would measure with it.
            Fonts.Follow("en", _ => null);
        }
    }

    [Fact]
    public void Capitals_rest_in_the_middle_on_a_whole_pixel_and_move_smoothly()
    {
        var picture = new Drawing.Picture(40, 40);
        var text = new SceneObject("Text").Add<TextRenderer>(t => (t.Text, t.Style, t.Area) = ("I", style with { Size = 28, Align = TextAlign.Center, Place = TextPlace.Middle }, new(40, 40)));
        text.Transform.Position = new(20, 20, 0);
        Assert.Equal((10, true), Foot());

        text.Transform.Position = new(20, 20.4f, 0);
        // The first picture after a move shows the text between two pixels, with a dim lowest row.
        // The second finds it at rest and back on a whole pixel, so the order of these two calls
        // matters.
        Assert.Equal((10, false), Foot());
        Assert.Equal((10, true), Foot());

        // The lowest row of the stem, and whether it is as bright as those above it.
        (int Row, bool IsSharp) Foot()
        {
            var pixels = picture.Take();
            var row = Enumerable.Range(0, 40).First(y => pixels.GetPixel(20, y).R > 0.1f);
            return (row, pixels.GetPixel(20, row).IsNear(pixels.GetPixel(20, row + 5)));
        }
    }

    [Fact]
    public void The_link_under_a_point_is_found()
    {
        var block = Block("See <link=\"TOS\">terms</link>", 200, 100);
        // Five units past "See t" lies inside "terms". Heights count from the bottom, so in an
        // area 100 high y = 90 meets the line at the top and y = 10 the empty space below.
        var before = Block("See t").PreferredSize.X;
        Assert.Null(block.LinkAt(new(2, 90)));
        Assert.Equal("TOS", block.LinkAt(new(before + 5, 90)));
        Assert.Null(block.LinkAt(new(before + 5, 10)));
    }

    [Fact]
    public void A_number_that_counts_up_leaves_no_garbage()
    {
        var block = Block("0");
        Assert.Equal(0, Garbage.Of(frame =>
        {
            Span<char> digits = stackalloc char[12];
            (frame * 37).TryFormat(digits, out var length, "N0", System.Globalization.CultureInfo.InvariantCulture);
            // The digits go from the stack straight into the block, since a string made here would
            // itself count as garbage. Reading the bounds includes the layout in the measurement.
            block.SetText(digits[..length]);
            _ = block.Bounds;
        }));
    }
}
