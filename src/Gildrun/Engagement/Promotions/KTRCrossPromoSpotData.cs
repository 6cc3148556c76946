using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>A game for a place in a tray.</summary>
public sealed record KTRCrossPromoSpotData : KTRCrossPromoData
{
    public int id { get; init; }
    public string androidBundleId { get; init; } = "";
    public string androidAppUrl { get; init; } = "";

    // Not used here, but without it the server has not finished its description.
    public string iOsStoreId { get; init; } = "";

    /// <summary>Whoever has the game already sees others first.</summary>
    public bool clientSortWhenInstalled { get; init; }

    public override string AppId => androidBundleId;
    public override bool isValid => HasAll(iOsStoreId);
    public bool GoesToBack => clientSortWhenInstalled && IsInstalled;

    /// <summary>False when neither the game nor its page could be opened.</summary>
    public bool OpenAppOrNavigateToStorePage() => IsInstalled
        ? App.OpenLink(androidAppUrl) || KTRUtil.LaunchAndroidAppFromBundleId(androidBundleId)
        : KTRUtil.IsInternetAvailable() && App.OpenLink(androidStoreUrl);
}
