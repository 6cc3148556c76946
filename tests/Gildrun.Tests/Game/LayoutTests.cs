/*
 * Checks the layouts as they are read from XML, without a stage. The first test works out from the
 * positions alone which cards lie on which, and compares that with the blockers each layout lists;
 * the second feeds the reader damaged text.
 */
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public class LayoutTests
{
    const float RowStep = 0.42f;

    public static TheoryData<GildrunPlayfield.Layouts> All => [.. Enum.GetValues<GildrunPlayfield.Layouts>()];

    [Theory, MemberData(nameof(All))]
    public void A_card_is_blocked_by_what_lies_on_it_and_by_nothing_else(GildrunPlayfield.Layouts id)
    {
        var reader = new KTRLayoutsReader();
        reader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
        var cards = reader.GetLayout((int)id)!.cards;

        // One card of the deck opens the waste pile.
        Assert.InRange(cards.Count, 1, 51);
        for (var i = 0; i < cards.Count; i++)
        {
            var covering = Enumerable.Range(0, cards.Count).Where(other => LiesOn(cards[other], cards[i])).ToArray();
            Assert.All(covering, other => Assert.True(other > i, "A card that lies on another is dealt after it"));
            Assert.All(cards[i].blockedByList, other => Assert.Contains(other, covering));
            // A layout need not list a card that lies on another only by way of a third, so
            // blockers of blockers are followed before comparing.
            Assert.Equal(covering, Above(i).Order());
        }

        HashSet<int> Above(int index) => [.. cards[index].blockedByList.SelectMany(other => Above(other).Append(other)).Where(other => LiesOn(cards[other], cards[index]))];
    }

    /// <summary>
    /// Positions count card widths across and row steps down, and a step is 0.42 of a card's
    /// height. Two rows apart is 0.84, which still overlaps; three rows is 1.26, which does not.
    /// </summary>
    static bool LiesOn(KTRLayoutsReader.TableauCard upper, KTRLayoutsReader.TableauCard lower)
    {
        var distance = upper.position - lower.position;
        return distance.Y > 0 && distance.Y * RowStep < 1 && MathF.Abs(distance.X) < 1;
    }

    [Fact]
    public void A_damaged_cover_is_left_out_and_rows_follow_whole_heights()
    {
        var reader = new KTRLayoutsReader();
        reader.ReadLayouts("""
            <all><layout name="a" id="3"><tableau cards="XX" x="0.5" y="2.2" blockedBy="1,,x"/><tableau cards="OO" x="y" y="2.9"/></layout></all>
            """);

        var cards = reader.GetLayout(3)!.cards;

        Assert.Equal([1, -1], cards[0].blockedByList);
        Assert.False(cards[0].showingFront);
        // The unreadable x becomes 0, while the fraction of the height is kept.
        Assert.Equal(new Vector2(0, 2.9f), cards[1].position);
        Assert.Throws<FormatException>(() => reader.ReadLayouts("""<layout name="a"/>"""));
    }
}
