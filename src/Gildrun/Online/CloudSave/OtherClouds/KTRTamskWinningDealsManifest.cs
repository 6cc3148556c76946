namespace Gildrun.Online;

/// <summary>Deals that can be won, for an edition without a server.</summary>
public sealed class KTRTamskWinningDealsManifest : DataAsset
{
    public List<KTRTamskSavedDeal> winningDeals = [];
}
