using System.Text.Json;

namespace Gildrun.Engagement;

/// <summary>Everything that the server promotes.</summary>
public sealed record KTRCrossPromoJsonConfigObject
{
    // Each entry brings a picture, and all are fetched at once.
    const int MostLetters = 1 << 18;

    static readonly JsonSerializerOptions reading = new() { RespectNullableAnnotations = true };

    /// <summary>The server hears it at the next request, and need not say the same again.</summary>
    public string validationId { get; init; } = "";
    public KTRCrossPromoGetXData?[] getx { get; init; } = [];
    public CrossPromoTray tray { get; init; } = new();
    public CrossPromoTray resultscreen { get; init; } = new();

    public IEnumerable<KTRCrossPromoGetXData> ValidGetX => getx.OfType<KTRCrossPromoGetXData>().Where(static promotion => promotion.isValid);

    /// <summary>Null when the text is something else.</summary>
    public static KTRCrossPromoJsonConfigObject? Read(string text)
    {
        if (text.Length > MostLetters) return null;

        try
        {
            return JsonSerializer.Deserialize<KTRCrossPromoJsonConfigObject>(text, reading);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The games of a tray.</summary>
    public sealed record CrossPromoTray
    {
        /// <summary>Another one than before calls the player's attention to the tray.</summary>
        public string badgeId { get; init; } = "";

        /// <summary>With another one than before, results that show a single game begin with the first one again.</summary>
        public string resetIndexId { get; init; } = "";
        public string qvxTrayOpenTracker { get; init; } = "";
        public string qvxPromotionOrderTracker { get; init; } = "";
        public KTRCrossPromoSpotData?[] promotions { get; init; } = [];

        /// <summary>Where there are some, the tray has another one each time it opens.</summary>
        public CrossPromoTrayPromotionOrdering[] promotionOrderings { get; init; } = [];
    }

    public sealed record CrossPromoTrayPromotionOrdering(int[] orderedPromotionIds);
}
