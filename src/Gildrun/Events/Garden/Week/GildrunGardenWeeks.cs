using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The flowers after which the gardens of a week are named, from the first week of a year to the fifty-third.</summary>
static class GildrunGardenWeeks
{
    const int WeeksInYear = 53;

    // One after another as they bloom, and again.
    static readonly (string Picture, LocString Name)[] flowers =
    [
        ("daisy", LocKey.KTR.ROYAL_GARDEN_FLOWER_DAISY), ("pansy", LocKey.KTR.ROYAL_GARDEN_FLOWER_PANSY),
        ("forget-me-not", LocKey.KTR.ROYAL_GARDEN_FLOWER_FORGET_ME_NOT), ("lily-of-the-valley", LocKey.KTR.ROYAL_GARDEN_FLOWER_LILY_OF_THE_VALLEY),
        ("bleeding-heart", LocKey.KTR.ROYAL_GARDEN_FLOWER_BLEEDING_HEART), ("peony", LocKey.KTR.ROYAL_GARDEN_FLOWER_PEONY),
        ("poppy", LocKey.KTR.ROYAL_GARDEN_FLOWER_POPPY), ("lupin", LocKey.KTR.ROYAL_GARDEN_FLOWER_LUPIN),
        ("clematis", LocKey.KTR.ROYAL_GARDEN_FLOWER_CLEMATIS), ("foxglove", LocKey.KTR.ROYAL_GARDEN_FLOWER_FOXGLOVE),
        ("dog-rose", LocKey.KTR.ROYAL_GARDEN_FLOWER_DOG_ROSE), ("cornflower", LocKey.KTR.ROYAL_GARDEN_FLOWER_CORNFLOWER),
        ("lily", LocKey.KTR.ROYAL_GARDEN_FLOWER_LILY), ("honeysuckle", LocKey.KTR.ROYAL_GARDEN_FLOWER_HONEYSUCKLE),
        ("hydrangea", LocKey.KTR.ROYAL_GARDEN_FLOWER_HYDRANGEA), ("nasturtium", LocKey.KTR.ROYAL_GARDEN_FLOWER_NASTURTIUM),
        ("hollyhock", LocKey.KTR.ROYAL_GARDEN_FLOWER_HOLLYHOCK), ("marigold", LocKey.KTR.ROYAL_GARDEN_FLOWER_MARIGOLD),
        ("sunflower", LocKey.KTR.ROYAL_GARDEN_FLOWER_SUNFLOWER), ("dahlia", LocKey.KTR.ROYAL_GARDEN_FLOWER_DAHLIA),
    ];

    public static readonly KTREventDefinitionCollectionSO<KTRRoyalGardenEventDefinition> Definitions = new()
    {
        eventDefinitions = [.. Enumerable.Range(0, WeeksInYear).Select(static week =>
        {
            var (picture, name) = flowers[week % flowers.Length];
            return new KTRRoyalGardenEventDefinition(picture) { definitionId = week + 1, eventName = name };
        })],
    };
}
