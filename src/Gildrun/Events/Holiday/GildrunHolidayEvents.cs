using Gildrun.Maps;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The events of a year, as it goes in the north. Their names are texts with the number of the week.</summary>
static class GildrunHolidayEvents
{
    // By week, which is all that a won badge knows: whoever gives a week another one changes those on players' shelves, too.
    static readonly string[] badges =
    [
        "frost", "lantern", "bird", "frost", "candle", "wreath", "star", "fish", "bell", "sun",
        "kite", "sun", "bird", "garland", "anchor", "bird", "apple", "garland", "bird", "moon",
        "anchor", "berry", "sun", "fish", "garland", "sun", "anchor", "kite", "berry", "anchor",
        "lantern", "star", "moon", "sun", "bell", "berry", "apple", "wreath", "bird", "mushroom",
        "acorn", "kite", "lantern", "mushroom", "lantern", "acorn", "candle", "frost", "apple", "candle",
        "cottage", "bell", "star",
    ];

    // Until which week, what the map shows, and what stands beside its levels.
    static readonly (int Until, MapScenery Scenery, string[] Decorations)[] seasons =
    [
        (10, MapScenery.Winter, ["signpost", "fir", "lantern", "sledge", "cabin"]),
        (21, MapScenery.Spring, ["signpost", "bridge", "beehive", "boat", "tent"]),
        (35, MapScenery.Summer, ["signpost", "tent", "boat", "campfire", "stall"]),
        (47, MapScenery.Autumn, ["signpost", "standing-stone", "campfire", "stall", "cabin"]),
        (badges.Length, MapScenery.Winter, ["signpost", "fir", "lantern", "sledge", "cabin"]),
    ];

    public static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> All { get; } = new()
    {
        eventDefinitions = [.. badges.Select(static (badge, index) => Make(badge, index + 1))],
    };

    static KTRHolidayEventDefinition Make(string badge, int week)
    {
        var (_, scenery, decorations) = Array.Find(seasons, season => week <= season.Until);
        return new(badge, scenery, decorations) { definitionId = week, eventName = Enum.Parse<LocKey.KTR>($"HOLIDAY_EVENTS_NAME_WEEK_{week}") };
    }
}
