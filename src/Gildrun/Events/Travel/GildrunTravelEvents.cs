using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>The journeys of a year. The names of their places are texts with the number of the week.</summary>
static class GildrunTravelEvents
{
    // In which a place is seen.
    static readonly Color day = Color.White, sun = Color.FromHex("#FFF0C8"), evening = Color.FromHex("#FFDCC4"), dusk = Color.FromHex("#E2D2F2"), night = Color.FromHex("#94B0E0"),
        frost = Color.FromHex("#D8ECFF"), water = Color.FromHex("#DDF6F0"), rain = Color.FromHex("#B4C8DE"), heather = Color.FromHex("#EEC2F8");

    // By week: what a place is known for, and its light. Won badges know but the week, so they change with it.
    static readonly (string Badge, Color Light)[] places =
    [
        ("frost", frost), ("lantern", dusk), ("star", night), ("fish", frost), ("candle", dusk),
        ("frost", frost), ("moon", night), ("bird", day), ("bell", dusk), ("kite", frost),

        ("bird", day), ("fish", water), ("anchor", day), ("bird", sun), ("anchor", rain), ("sun", sun),
        ("kite", day), ("star", night), ("apple", day), ("bird", water), ("anchor", day),

        ("berry", day), ("kite", evening), ("fish", water), ("garland", sun), ("sun", sun), ("lantern", night), ("anchor", day),
        ("berry", day), ("bird", water), ("sun", sun), ("star", night), ("moon", night), ("wreath", heather), ("fish", water),

        ("apple", day), ("mushroom", evening), ("wreath", sun), ("acorn", day), ("berry", heather), ("bell", rain),
        ("acorn", sun), ("mushroom", day), ("anchor", rain), ("lantern", evening), ("apple", sun), ("bird", night),

        ("frost", frost), ("candle", dusk), ("star", night), ("lantern", frost), ("wreath", day), ("bell", night),
    ];

    // Until which week, what the map shows, and what stands beside the way.
    static readonly (int Until, MapScenery Scenery, string[] Things)[] seasons =
    [
        (10, MapScenery.WinterCoast, ["fir", "lantern", "sledge", "cabin", "stall"]),
        (21, MapScenery.SpringCoast, ["tent", "standing-stone", "beehive", "signpost"]),
        (35, MapScenery.SummerCoast, ["tent", "campfire", "standing-stone", "beehive", "signpost"]),
        (47, MapScenery.AutumnCoast, ["campfire", "standing-stone", "signpost", "cabin"]),
        (places.Length, MapScenery.WinterCoast, ["fir", "lantern", "sledge", "cabin", "stall"]),
    ];

    public static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> All { get; } =
        Make(static (week, badge, theme) => new KTRTravelEventDefinition(week, badge, theme));

    /// <summary>The same places, with shops.</summary>
    public static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> WithSouvenirs { get; } =
        Make(static (week, badge, theme) => new KTRTravelSouvenirEventDefinition(week, badge, theme));

    static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> Make(Func<int, string, KTRTravelEventMapTheme, KTRTravelEventDefinition> make) =>
        new() { eventDefinitions = [.. places.Select((place, index) => make(index + 1, place.Badge, FindTheme(index + 1, place.Light)))] };

    static KTRTravelEventMapTheme FindTheme(int week, Color light)
    {
        var (_, scenery, things) = Array.Find(seasons, season => week <= season.Until);
        return new(scenery with { Light = light }, things);
    }
}
