namespace Gildrun.Ads;

/// <summary>What can be reported of an advert of the network.</summary>
[Flags]
public enum AppLovinMaxEvents
{
    None = 0, AdLoaded = 1, AdLoadFailed = 2, AdDisplayFailed = 4, AdDisplayed = 8, AdClicked = 16, AdHidden = 32, AdRevenuePaid = 64, AdReceivedReward = 128,
}
