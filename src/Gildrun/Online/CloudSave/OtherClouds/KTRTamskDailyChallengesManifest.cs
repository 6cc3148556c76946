namespace Gildrun.Online;

/// <summary>The deals of the days for an edition without a server, the first one for the start date.</summary>
public sealed class KTRTamskDailyChallengesManifest : DataAsset
{
    public DateTime dailyChallengeStartDate = new(2020, 1, 1);
    public List<KTRTamskSavedDeal> dailyChallenges = [];
}
