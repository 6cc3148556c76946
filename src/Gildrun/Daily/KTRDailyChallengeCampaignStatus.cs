namespace Gildrun.Daily;

/// <summary>Where a campaign stands on a day. Ending is its last one.</summary>
public enum KTRDailyChallengeCampaignStatus { Upcoming, Active, Ending, Inactive }
