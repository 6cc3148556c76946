using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The flowers after which the gardens of a week are named, from the first week of a year to the fifty-third.</summary>
static class GildrunGardenWeeks
{
    // By week, which is all that a pot on a player's shelf knows: whoever gives a week another flower changes those pots, too.
    static readonly string[] flowers =
    [
        "daisy", "pansy", "forget-me-not", "lily-of-the-valley", "bleeding-heart", "peony", "poppy", "lupin", "clematis", "foxglove",
        "dog-rose", "cornflower", "lily", "honeysuckle", "hydrangea", "nasturtium", "hollyhock", "marigold", "sunflower", "dahlia",
        "daisy", "pansy", "forget-me-not", "lily-of-the-valley", "bleeding-heart", "peony", "poppy", "lupin", "clematis", "foxglove",
        "dog-rose", "cornflower", "lily", "honeysuckle", "hydrangea", "nasturtium", "hollyhock", "marigold", "sunflower", "dahlia",
        "daisy", "pansy", "forget-me-not", "lily-of-the-valley", "bleeding-heart", "peony", "poppy", "lupin", "clematis", "foxglove",
        "dog-rose", "cornflower", "lily",
    ];

    public static readonly KTREventDefinitionCollectionSO<KTRRoyalGardenEventDefinition> Definitions = new()
    {
        eventDefinitions = [.. flowers.Select(static (flower, index) => new KTRRoyalGardenEventDefinition(flower) { definitionId = index + 1, eventName = NameOf(flower) })],
    };

    static LocKey.KTR NameOf(string flower) => Enum.Parse<LocKey.KTR>($"ROYAL_GARDEN_FLOWER_{flower.ToUpperInvariant().Replace('-', '_')}");
}
