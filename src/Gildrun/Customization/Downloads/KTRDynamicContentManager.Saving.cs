using Gildrun.Core;

namespace Gildrun.Customization;

public sealed partial class KTRDynamicContentManager
{
    const string ImageCachePrefix = "dlc_image_cache";
    const string EndpointUrlKey = "dlc_last_endpoint_url";
    const string EndpointSecretKey = "dlc_last_endpoint_secret";
    const string ManifestMd5Key = "dlc_last_config_md5";
    const string RefreshTimeKey = "dlc_last_manifest_refresh_time";
    const string DownloadCountKey = "dlc_download_count";
    const string ManifestIdKey = "dlc_manifest_id";
    const string SeenPromosKey = "dlc_displayed_promos";
    const string DownloadedBackgroundsKey = "dlc_downloaded_bgs";
    const string NewBackgroundsKey = "dlc_new_bgs";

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
        writer.SetString(EndpointUrlKey, endpointUrl);
        writer.SetString(EndpointSecretKey, endpointSecretDigest);
        writer.SetString(ManifestMd5Key, lastManifestMd5);
        writer.SetDateTime(RefreshTimeKey, lastManifestRefreshTime);
        writer.SetUInt(DownloadCountKey, numberOfInitiatedDownloads);
        writer.SetString(ManifestIdKey, manifestAdParamId);
        writer.SetString(SeenPromosKey, KTRUtil.SerializeStringArrayToSingleString(seenPromos, KTRUtil.SEPARATOR_CHAR));
        writer.SetString(DownloadedBackgroundsKey, KTRUtil.SerializeIntArrayToString(downloadedBgIds));
        writer.SetString(NewBackgroundsKey, KTRUtil.SerializeIntArrayToString(newBgIds));
        writer.SaveMyDataWithPrefix(dlcImageCache, ImageCachePrefix);
    }

    /// <summary>Also reads the manifest, so that the game finds a downloaded background that the player had chosen.</summary>
    public override void LoadMyData(KTRIStorageReader reader)
    {
        endpointUrl = reader.GetString(EndpointUrlKey, "") ?? "";
        endpointSecretDigest = reader.GetString(EndpointSecretKey, "") ?? "";
        lastManifestMd5 = reader.GetString(ManifestMd5Key, "") ?? "";
        lastManifestRefreshTime = reader.GetDateTime(RefreshTimeKey, DateTime.MinValue);
        numberOfInitiatedDownloads = reader.GetUInt(DownloadCountKey, 0);
        manifestAdParamId = reader.GetString(ManifestIdKey, "") ?? "";
        Fill(seenPromos, KTRUtil.DeserializeStringToStringArray(reader.GetString(SeenPromosKey, ""), KTRUtil.SEPARATOR_CHAR));
        Fill(downloadedBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString(DownloadedBackgroundsKey, "")));
        Fill(newBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString(NewBackgroundsKey, "")));
        reader.LoadMyDataWithPrefix(dlcImageCache, ImageCachePrefix);
        LoadLocalManifest();
    }

    static void Fill<T>(ICollection<T> list, T[] loaded)
    {
        list.Clear();
        foreach (var item in loaded) list.Add(item);
    }
}
