using System.Globalization;

namespace Gildrun.Engagement;

/// <summary>A game that gets a box of its own, once, between two dates.</summary>
public sealed record KTRCrossPromoGetXData : KTRCrossPromoData
{
    public string getXId { get; init; } = "";
    public string descriptionText { get; init; } = "";
    public string startDate { get; init; } = "";
    public string endDate { get; init; } = "";

    // The game has texts of its own where these are empty.
    public string getButtonLabel { get; init; } = "";
    public string cancelButtonLabel { get; init; } = "";
    public string bundleId { get; init; } = "";
    public string qvxDismissTracker { get; init; } = "";

    public override string AppId => bundleId;
    public override bool isValid => HasAll(getXId, descriptionText, analyticsAppName) && Read(startDate) is not null && Read(endDate) is not null;

    public DateTime dateStart => Read(startDate) ?? default;
    public DateTime dateEnd => Read(endDate) ?? default;

    public bool IsOn(DateTime date) => dateStart <= date && date <= dateEnd;

    static DateTime? Read(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : null;
}
