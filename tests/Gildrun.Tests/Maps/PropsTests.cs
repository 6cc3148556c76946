/*
 * Checks which props a piece of the map gets: the first and the last piece have sets of their own,
 * the others one whose starting level they have reached.
 */
using Gildrun.Maps;

namespace Gildrun.Tests.Maps;

public sealed class PropsTests
{
    // 50 levels: the last piece is number 17. 49 levels fill number 16.
    [Theory]
    [InlineData(1, 50, "first")]
    [InlineData(2, 50, "from 0")]
    [InlineData(5, 50, "from 10")]
    [InlineData(10, 50, "from 10")]
    [InlineData(11, 50, "from 0")]
    [InlineData(17, 50, "last")]
    [InlineData(16, 49, "last")]
    [InlineData(1011, int.MaxValue, "from 0")]
    public void Each_piece_of_a_map_has_the_props_of_its_levels(int element, int levels, string props)
    {
        var sets = new Dictionary<string, KTRSagaMapPropsSetLevelRange>
        {
            ["first"] = new(0, null, null), ["from 0"] = new(0, null, null), ["from 10"] = new(10, null, null), ["last"] = new(0, null, null),
        };
        // Once level 10 is reached, both ranges are in use: pieces 5 and 10 get the second, 11 and
        // 1011 the first.
        var definitions = new KTRSagaMapPropsDefinitions(sets["from 0"], sets["from 10"]) { firstLevelPropSet = sets["first"], lastLevelPropSet = sets["last"] };

        // Three of the sets are built alike, so the instance itself is compared.
        Assert.Same(sets[props], definitions.GetPropsSetForElement(element, levels));
    }
}
