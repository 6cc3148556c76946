using Gildrun.Progression;

namespace Gildrun.Ads;

/// <summary>A sponsor lends looks to the players of some countries, from the beginning of one day to the beginning of another.</summary>
/// <param name="eligibleCountriesCsv">In capitals, between commas.</param>
public sealed record KTRSponsoredAdCampaignDefinition(
    int definitionId, DateTime startDate, DateTime endDate, string eligibleCountriesCsv, IReadOnlyList<KTRDynamicReward> rewards, AdCard card);
