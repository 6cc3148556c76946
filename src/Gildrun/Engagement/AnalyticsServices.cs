/*
 * Names the receivers of an event as single bits that combine with bitwise or.
 */
namespace Gildrun.Engagement;

/// <summary>Who an event is meant for.</summary>
[Flags]
public enum AnalyticsServices
{
    Flurry = 1,
    TreasureData = 4,
    Firebase = 8,
    AppsFlyer = 16,
    FlurryAndTD = Flurry | TreasureData,
    FirebaseAndTD = Firebase | TreasureData,
    FirebaseAndFlurry = Firebase | Flurry,
    FirebaseAndAppsFlyer = Firebase | AppsFlyer,
    /// <summary>
    /// Sets bits 0 to 27, so a service given a higher bit would fall outside it.
    /// </summary>
    All = 0xFFFFFFF,
}
