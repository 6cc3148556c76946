using Gildrun.Core;

namespace Gildrun.Customization;

public sealed partial class KTRDynamicContentManager
{
    const string ImageCachePrefix = "dlc_image_cache";

    readonly HashSet<int> downloadedBgIds = [];
    readonly HashSet<int> newBgIds = [];
    readonly List<string> seenPromos = [];
    string endpointUrl = "", lastManifestMd5 = "", manifestAdParamId = "";

    // Enough to notice another one; the secret itself stays out of the save.
    string endpointSecretDigest = "";

    DateTime lastManifestRefreshTime;
    uint numberOfInitiatedDownloads;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString("dlc_last_endpoint_url", endpointUrl);
        writer.SetString("dlc_last_endpoint_secret", endpointSecretDigest);
        writer.SetString("dlc_last_config_md5", lastManifestMd5);
        writer.SetDateTime("dlc_last_manifest_refresh_time", lastManifestRefreshTime);
        writer.SetUInt("dlc_download_count", numberOfInitiatedDownloads);
        writer.SetString("dlc_manifest_id", manifestAdParamId);
        writer.SetString("dlc_displayed_promos", KTRUtil.SerializeStringArrayToSingleString(seenPromos, KTRUtil.SEPARATOR_CHAR));
        writer.SetString("dlc_downloaded_bgs", KTRUtil.SerializeIntArrayToString(downloadedBgIds));
        writer.SetString("dlc_new_bgs", KTRUtil.SerializeIntArrayToString(newBgIds));
        writer.SaveMyDataWithPrefix(dlcImageCache, ImageCachePrefix);
    }

    /// <summary>Also reads the manifest, so that the game finds a downloaded background that the player had chosen.</summary>
    public override void LoadMyData(KTRIStorageReader reader)
    {
        endpointUrl = reader.GetString("dlc_last_endpoint_url", "") ?? "";
        endpointSecretDigest = reader.GetString("dlc_last_endpoint_secret", "") ?? "";
        lastManifestMd5 = reader.GetString("dlc_last_config_md5", "") ?? "";
        lastManifestRefreshTime = reader.GetDateTime("dlc_last_manifest_refresh_time", DateTime.MinValue);
        numberOfInitiatedDownloads = reader.GetUInt("dlc_download_count", 0);
        manifestAdParamId = reader.GetString("dlc_manifest_id", "") ?? "";
        Fill(seenPromos, KTRUtil.DeserializeStringToStringArray(reader.GetString("dlc_displayed_promos", ""), KTRUtil.SEPARATOR_CHAR));
        Fill(downloadedBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString("dlc_downloaded_bgs", "")));
        Fill(newBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString("dlc_new_bgs", "")));
        reader.LoadMyDataWithPrefix(dlcImageCache, ImageCachePrefix);
        LoadLocalManifest();
    }

    static void Fill<T>(ICollection<T> list, T[] loaded)
    {
        list.Clear();
        foreach (var item in loaded) list.Add(item);
    }
}
