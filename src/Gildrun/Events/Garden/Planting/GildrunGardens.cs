using static Gildrun.Events.KTRRoyalGardenDecorationConfig;

namespace Gildrun.Events;

/// <summary>The gardens of this game: what grows and stands in them, and how they are planted.</summary>
static partial class GildrunGardens
{
    // Saved gardens know a flower by its place in this list, so new ones come last.
    static readonly List<KTRRoyalGardenShape> flowers =
    [
        new('d', "flower-daisy", "d"), new('p', "flower-poppy", "p"), new('c', "flower-cornflower", "c"), new('v', "flower-pansy", "v"),
        new('L', "flower-lily", "LL"), new('U', "flower-lupin", "UU"), new('F', "flower-forget-me-not", "FF"), new('M', "flower-marigold", "MM"),
        new('S', "flower-sunflower", "SS", "SS"), new('D', "flower-dahlia", "DD", "DD"),
        new('P', "flower-peony", "PP", "PP"), new('H', "flower-hydrangea", "HH", "HH"),
        new('G', "flower-foxglove", "GGG"), new('K', "flower-hollyhock", "KKK"),
        new('V', "flower-lily-of-the-valley", "VVV"), new('B', "flower-bleeding-heart", "BBB"),
        new('C', "flower-clematis", "C.", "CC"), new('N', "flower-nasturtium", "N.", "NN"),
        new('R', "flower-dog-rose", "R.", "RR"), new('Y', "flower-honeysuckle", "Y.", "YY"),
    ];

    public static readonly KTRRoyalGardenDefinition Definition = new()
    {
        shapes = flowers,
        // Saved gardens know these by their places, too.
        decorations =
        [
            new('│', "path-upright", PATH_DECORATION_GROUP_ID), new('─', "path-across", PATH_DECORATION_GROUP_ID),
            new('┌', "path-corner-down-right", PATH_DECORATION_GROUP_ID), new('┐', "path-corner-down-left", PATH_DECORATION_GROUP_ID),
            new('└', "path-corner-up-right", PATH_DECORATION_GROUP_ID), new('┘', "path-corner-up-left", PATH_DECORATION_GROUP_ID),
            new('┼', "path-crossing", PATH_DECORATION_GROUP_ID),
            new('*', "ornament-lantern", OrnamentGroup), new('=', "ornament-bench", OrnamentGroup), new('+', "ornament-sundial", OrnamentGroup),
            new('o', "ornament-bird-bath", OrnamentGroup), new('^', "ornament-beehive", OrnamentGroup), new('%', "ornament-wheelbarrow", OrnamentGroup),
        ],
        // The first garden is another one each week. Flowers that go round a corner don't fit into it.
        gridSizeConfigs =
        [
            new()
            {
                width = 5, height = 5, tiersAllowed = [1], maxNumPieces = 14, maxUniquePieces = 7, totalNumFlowerSpots = 21,
                shapeIndicesAllowed = [.. Enumerable.Range(0, flowers.Count).Where(static place => flowers[place].IsRectangle)],
            },
        ],
        tierDatas = [[], Second, Third],
    };
}
