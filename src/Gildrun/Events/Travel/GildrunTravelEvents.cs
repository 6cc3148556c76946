namespace Gildrun.Events;

/// <summary>The journeys of a year. The names of their places are texts with the number of the week.</summary>
static class GildrunTravelEvents
{
    // By week.
    static readonly string[] badges =
    [
        "frost", "lantern", "star", "fish", "candle", "frost", "moon", "bird", "bell", "kite",
        "bird", "fish", "anchor", "bird", "anchor", "sun", "kite", "star", "apple", "bird",
        "anchor", "berry", "kite", "fish", "garland", "sun", "lantern", "anchor", "berry", "bird",
        "sun", "star", "moon", "wreath", "fish", "apple", "mushroom", "wreath", "acorn", "berry",
        "bell", "acorn", "mushroom", "anchor", "lantern", "apple", "bird", "frost", "candle", "star",
        "lantern", "wreath", "bell",
    ];

    // The badge tells what a place is known for, and so in which light it is seen.
    static readonly Dictionary<string, KTRTravelEventMapTheme> themes = new()
    {
        ["frost"] = Light("#D8ECFF"), ["lantern"] = Light("#FFD9A8"), ["candle"] = Light("#FFD2B0"), ["star"] = Light("#B4B8EC"), ["moon"] = Light("#A9B4E4"),
        ["fish"] = Light("#DDF6F0"), ["anchor"] = Light("#FFFFFF"), ["bell"] = Light("#F6D4DC"), ["kite"] = Light("#E8FBD8"), ["bird"] = Light("#F2F2DC"),
        ["sun"] = Light("#FFF0BE"), ["berry"] = Light("#F4D6EC"), ["wreath"] = Light("#FFE2C6"), ["apple"] = Light("#FFDCCB"), ["acorn"] = Light("#F5CFA4"),
        ["mushroom"] = Light("#F0D3B8"), ["garland"] = Light("#FFF3D0"),
    };

    public static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> All { get; } =
        Make(static (week, badge) => new KTRTravelEventDefinition(week, badge, themes[badge]));

    /// <summary>The same places, with shops.</summary>
    public static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> WithSouvenirs { get; } =
        Make(static (week, badge) => new KTRTravelSouvenirEventDefinition(week, badge, themes[badge]));

    static KTREventDefinitionCollectionSO<KTRHolidayEventDefinition> Make(Func<int, string, KTRTravelEventDefinition> make) =>
        new() { eventDefinitions = [.. badges.Select((badge, index) => make(index + 1, badge))] };

    static KTRTravelEventMapTheme Light(string color) => new(Color.FromHex(color));
}
