namespace Gildrun.Ads;

// What the library knows of the player. The game itself keeps nothing of it.
public partial class KTRAdManager
{
    public bool demoAdsEnabled { get; private set; }

    public void EnableDemographicAds(bool enable)
    {
        demoAdsEnabled = enable;
        if (enable) adLibrary?.allowDemographicAds();
    }

    /// <summary>Who the last advert came from; for the player's support.</summary>
    public string? GetLastAdNets() => adLibrary?.getLastDisplayAdNetworkName();

    public string GetCachedAdInfo() => adLibrary?.getCachedAdInfo() ?? "";

    /// <summary>The player's answer, if the library has one.</summary>
    public string GetDemographicGender() => adLibrary?.getGender() ?? "";
    public string GetDemographicAgeRange() => adLibrary?.getAgeRange() ?? "";
}
