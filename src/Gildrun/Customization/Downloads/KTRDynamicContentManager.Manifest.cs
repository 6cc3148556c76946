/*
 * Carries the server's list of backgrounds and promotions from one run of the game to the next.
 * Once the ad parameters are ready, TakeAdParams compares them with the saved ones and, if they
 * differ, downloads a manifest, which TryKeepManifest checks and writes to disk. The offers of the
 * present run stay as they are. At the next load LoadLocalManifest reads that file, provided its
 * MD5 is still the saved one, and turns it into backgrounds and promotions. The saved endpoint
 * fields and lastManifestMd5 link the two halves.
 */
using System.Security.Cryptography;
using System.Text;
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;

namespace Gildrun.Customization;

// What the server offers: fetched during one run of the game, read at the start of the next one.
public sealed partial class KTRDynamicContentManager
{
    const string dlcManifestFilename = "dlc_manifest.json";
    const string AD_PARAM_DLC_MANIFEST_URL = "DlcEndpointUrl";
    const string AD_PARAM_DLC_MANIFEST_SECRET = "DlcEndpointUrlSecret";
    const string AD_PARAM_DLC_MANIFEST_REFRESH_ID = "DlcRefreshId";

    /// <summary>In place of the address: everything is to go. Spelt as the servers spell it.</summary>
    const string AD_PARAM_DISABLE_DYNAMIC_CONTENT_FLAG = "DYANMIC_CONTENT_DISABLED";

    /// <summary>
    /// Set only while loading. A manifest that arrives later in the run goes to the file and not
    /// here, so null means that this run started without one.
    /// </summary>
    KTRDynamicContentJsonManifest? localManifest;
    KTRDynamicContentBackgroundDefinition[] dynamicBackgrounds = [];

    static string localManifestFilepath => Path.Combine(FolderPath, dlcManifestFilename);

    void TakeAdParams()
    {
        var url = KTRAdManager.instance.GetAdParamString(AD_PARAM_DLC_MANIFEST_URL, "");
        var secret = KTRAdManager.instance.GetAdParamString(AD_PARAM_DLC_MANIFEST_SECRET, "");
        var refreshId = KTRAdManager.instance.GetAdParamString(AD_PARAM_DLC_MANIFEST_REFRESH_ID, "");
        // A change in any of the three brings a new request, so a server can have its list fetched
        // again by changing only the refresh id. The secret is compared by its digest, as that is
        // what the save holds.
        var source = (url, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret))), refreshId);
        // Without a manifest its file has gone.
        if (source == (endpointUrl, endpointSecretDigest, manifestAdParamId) && localManifest is not null) return;

        // Nothing is deleted at this point. The new value takes effect at the next load, where the
        // flag leads to DisableSystem and an empty address makes ReadLocalManifest return null.
        if (url is "" or AD_PARAM_DISABLE_DYNAMIC_CONTENT_FLAG) endpointUrl = url;
        else
            DownloadManifestForNextSession(url, secret, manifest =>
            {
                // Remembered no sooner: a server that is away now is asked again at the next start.
                if (TryKeepManifest(manifest)) (endpointUrl, endpointSecretDigest, manifestAdParamId) = source;
            });
    }

    void DownloadManifestForNextSession(string url, string secret, Action<string> received)
    {
        var parameters = new Dictionary<string, object?>
        {
            ["v"] = 1,
            ["h"] = 0,
            ["i"] = KTRUtil.EscapeLongDataString(KTRUtil.GetDeviceId()),
            ["m"] = KTRUtil.EscapeLongDataString(KTRUtil.GetDeviceModel()),
            ["td"] = KTRUtil.EscapeLongDataString(KTRUtil.GetTreasureId()),
        };
        // Reckoned from the five entries above, before it is added itself. A parameter added after
        // this line would be sent without being covered by the signature. The secret goes into the
        // reckoning but not into the parameters.
        parameters["signature"] = KTRUtil.CalcServerSignatureFromDictionary(parameters, includeEncodedValues: false, secret);
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, url.Replace("[clientVersion]", KTRUtil.versionFull), "", response =>
        {
            // Any other outcome leaves the saved source untouched, so the same parameters lead to
            // a new request at the next start.
            if (response.responseStatus == KTRResponseStatus.Completed) received(response.content);
            else Log.Warning($"The list of backgrounds did not come: {response.errorMessage}");
        }, parameters);
    }

    bool TryKeepManifest(string text)
    {
        // Checked before anything is written, so a reply that is no manifest cannot replace the
        // usable file of an earlier run.
        if (KTRDynamicContentJsonManifest.Read(text) is not { } manifest)
        {
            Log.Warning("The server of backgrounds gave no manifest, so the former one stays");
            return false;
        }
        try
        {
            Directory.CreateDirectory(FolderPath);
            SafeFile.Write(localManifestFilepath, Encoding.UTF8.GetBytes(text));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return false;
        }
        (lastManifestMd5, lastManifestRefreshTime) = (KTRUtil.CalcMD5FromFile(localManifestFilepath), KTRDateTime.Now);
        // Only the background in use now has its large picture fetched ahead; for others that
        // waits until StartDownload. With one promotion and three backgrounds, one of them in use,
        // the list below has 1 + 3 + 1 = 5 addresses.
        var current = GameManager.instance.gameLogic.currentBackground.UniqueId;
        string[] required =
        [
            .. manifest.promotions.Select(static promo => promo.popupImage),
            .. manifest.backgrounds.Select(static background => background.thumbnailImage),
            .. manifest.backgrounds.Where(background => background.uniqueId == current).Select(static background => background.mainAsset?.asset1x ?? ""),
        ];
        foreach (var url in required) dlcImageCache.CacheImage(url);
        return true;
    }

    /// <summary>Offers what the last manifest names.</summary>
    void LoadLocalManifest()
    {
        // Has to come before the reading: DisableSystem empties lastManifestMd5, which makes
        // ReadLocalManifest return null, and so nothing is offered.
        if (endpointUrl == AD_PARAM_DISABLE_DYNAMIC_CONTENT_FLAG) DisableSystem();
        localManifest = ReadLocalManifest();
        if (localManifest is null) return;

        dynamicBackgrounds = Make(localManifest.backgrounds, KTRDynamicContentBackgroundDefinition.CreateFromJson);
        promos = Make(localManifest.promotions, KTRDynamicContentPromo.CreateFromJson);
        // Needs dynamicBackgrounds to be filled, and comes before the cleaning below, so that
        // large pictures already here have been asked for before unused ones are deleted.
        KeepDownloadedPictures();
        dlcImageCache.WaitForAllDownloadsToComplete(dlcImageCache.DeleteUnusedImages);
        GameManager.instance.gameLogic.playCustomizationOptions.AddDynamicBackgrounds(dynamicBackgrounds);

        // Leaves out a description for which the factory returns null and keeps the order of the
        // rest: of three with a bad second one, the first and third remain.
        T[] Make<TJson, T>(TJson[] descriptions, Func<TJson, KTRWebImageCache, T?> make) where T : class
        {
            var made = new List<T>();
            foreach (var description in descriptions)
                if (make(description, dlcImageCache) is { } offer) made.Add(offer);
                else Log.Warning($"The server offers what makes no sense: {description}");
            return [.. made];
        }
    }

    /// <summary>Null without a server to offer it, and when somebody has changed the file.</summary>
    KTRDynamicContentJsonManifest? ReadLocalManifest()
    {
        // The file is not touched unless there are both an address and a saved MD5.
        if (endpointUrl == "" || lastManifestMd5 == "" || KTRUtil.CalcMD5FromFile(localManifestFilepath) != lastManifestMd5) return null;

        try
        {
            return KTRDynamicContentJsonManifest.Read(File.ReadAllText(localManifestFilepath));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogErrorFormat("KTRDynamicContentManager - Unable to load local config. Reason: {0}", exception.Message);
            return null;
        }
    }

    void KeepDownloadedPictures()
    {
        // An id leaves downloadedBgIds when its large picture is no longer here, so the set does
        // not claim a download that has to be made again.
        foreach (var background in dynamicBackgrounds)
            if (background.needsMainAssetDownload) downloadedBgIds.Remove(background.UniqueId);
            else dlcImageCache.CacheImage(background.resourceName);
    }

    /// <summary>
    /// Leaves endpointUrl at the flag, so this runs again at each load until the ad parameters
    /// bring something else. A real address then differs from the saved one and is asked.
    /// </summary>
    void DisableSystem()
    {
        dlcImageCache.DeleteAll();
        newBgIds.Clear();
        seenPromos.Clear();
        (endpointSecretDigest, lastManifestMd5) = ("", "");
        KTRFileSaveLoad.Delete([localManifestFilepath]);
    }
}
