/*
 * Keeps one campaign's state for this player and passes its activity on to the rewards.
 * CampaignManager asks AreCampaignConditionsMet and sets isActive to match; both flags are stored
 * under keys that begin with the definition's id.
 */
using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>A campaign as this player sees it.</summary>
public sealed class KTRSponsoredAdCampaignInstance(KTRSponsoredAdCampaignDefinition definition) : KTRISaveable
{
    public KTRSponsoredAdCampaignDefinition sponsoredAdCampaignDefinition { get; } = definition;

    /// <summary>The player has seen what the sponsor lends.</summary>
    public bool hasSeenDynamicReward { get; set; }

    /// <summary>What the sponsor lends is there exactly as long.</summary>
    public bool isActive
    {
        get;
        set
        {
            field = value;
            foreach (var reward in sponsoredAdCampaignDefinition.rewards) reward.SetRewardStatus(value);
        }
    }

    /// <summary>
    /// The check for an empty country matters, because every string contains the empty one. Both
    /// ends of the period count: an endDate of midnight still includes that very moment, but
    /// nothing after it.
    /// </summary>
    public bool AreCampaignConditionsMet(DateTime date, string country) =>
        country.Length > 0 && date >= sponsoredAdCampaignDefinition.startDate && date <= sponsoredAdCampaignDefinition.endDate
        && sponsoredAdCampaignDefinition.eligibleCountriesCsv.Contains(country.ToUpperInvariant(), StringComparison.Ordinal);

    public void LoadMyData(KTRIStorageReader reader)
    {
        hasSeenDynamicReward = reader.GetBool(Key("HasSeenDynamicReward"), false);
        // Goes through the setter, so loading also sets the status of the rewards.
        isActive = reader.GetBool(Key("IsActive"), false);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(Key("HasSeenDynamicReward"), hasSeenDynamicReward);
        writer.SetBool(Key("IsActive"), isActive);
    }

    /// <summary>
    /// For id 7 the keys are 7HasSeenDynamicReward and 7IsActive, which keeps campaigns apart as
    /// long as ids are unique.
    /// </summary>
    string Key(string name) => sponsoredAdCampaignDefinition.definitionId + name;
}
