using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Ads;

/// <summary>Stands between the game and the ad library. Features ask here, never there.</summary>
public partial class KTRAdManager : KTRSingletonManagerBehaviour<KTRAdManager>
{
    Vantrel? adLibrary;
    DateTime timeAtInitializeStart;

    /// <summary>Starts the library, once; again only if <paramref name="forceNewAdParams"/>.</summary>
    public void InitializeAds(bool forceNewAdParams = false)
    {
        if (adLibrary is not null && !forceNewAdParams) return;

        timeAtInitializeStart = KTRDateTime.Now;
        adParamsReceived = false;
        var library = adLibrary = new();
        library.adParamsReady += () => TakeAdParams(library);
    }
}
