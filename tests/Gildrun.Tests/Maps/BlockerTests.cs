/*
 * Checks at which levels of a map the locks stand, given a distance and ranges without locks, or a
 * list of named levels. GetBlockerTargetLevel is asked for the next lock above the highest level,
 * GetBlockerLevelsForFiniteSagaMap for those of a whole map. Load fills the definition from a
 * store, so the text of the ranges is parsed as well.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Maps;
using static Gildrun.Maps.KTRSagaMapBlockerDefinition;

namespace Gildrun.Tests.Maps;

public sealed class BlockerTests
{
    /// <summary>
    /// With a distance of 5 the first lock would stand at 6. If 6 to 10 are excluded, this mode
    /// moves it to 16, and the other one to 11, right after the range.
    /// </summary>
    const BlockerExclusionMode Skip = BlockerExclusionMode.SkipPosition;
    const BlockerExclusionMode Next = BlockerExclusionMode.NextLevel;

    // The first range that is named is not asked again.
    [Theory]
    [InlineData(5, Skip, "", 1, 6)]
    [InlineData(5, Skip, "", 5, 6)]
    [InlineData(5, Skip, "", 6, 11)]
    [InlineData(5, Next, "6,10;", 1, 11)]
    [InlineData(5, Skip, "6,10;", 1, 16)]
    [InlineData(5, Skip, "16,20;6,10;", 1, 16)]
    public void A_lock_stands_above_the_highest_level(int distance, BlockerExclusionMode mode, string excluded, int highest, int expected) =>
        Assert.Equal(expected, Load(distance, mode, excluded).GetBlockerTargetLevel(highest));

    // The last level has none.
    [Theory]
    [InlineData(5, "", 26, new[] { 6, 11, 16, 21 })]
    [InlineData(5, "", 27, new[] { 6, 11, 16, 21, 26 })]
    [InlineData(5, "6,12;", 30, new[] { 11, 16, 21, 26 })]
    [InlineData(-1, "", 30, new int[0])]
    public void All_locks_of_a_map_are_known_ahead(int distance, string excluded, int levels, int[] expected) =>
        Assert.Equal(expected, Load(distance, Skip, excluded).GetBlockerLevelsForFiniteSagaMap(levels));

    /// <summary>
    /// Neither a word nor a lone number makes a range, so 5 to 7 is what remains.
    /// </summary>
    [Fact]
    public void Damaged_ranges_are_left_out() =>
        Assert.Equal([new BlockerExcludeRange(5, 7)], Load(5, Skip, "5,7;junk;8;").excludedBlockerLevels);

    [Fact]
    public void Named_locks_are_taken_in_their_order()
    {
        var souvenirs = new KTRTravelSouvenirSagaMapBlockerDefinition { blockedLevels = [12, 5, 20] };
        // 12 is taken though 5 is lower; 5 comes after it and is then missing from the whole list.
        Assert.Equal(12, souvenirs.GetBlockerTargetLevel(1));
        Assert.Equal([12, 20], souvenirs.GetBlockerLevelsForFiniteSagaMap(30));
    }

    static KTRSagaMapBlockerDefinition Load(int distance, BlockerExclusionMode mode, string excluded)
    {
        var saved = new KTRDictionaryStorage();
        saved.SetInt("BlockerDistance", distance);
        saved.SetInt("BlockerExclusionMode", (int)mode);
        saved.SetString("BlockerExclusionLevels", excluded);
        var blocker = new KTRSagaMapBlockerDefinition();
        blocker.LoadMyData(saved);
        return blocker;
    }
}
