/*
 * Writes the state of the downloads to the save and restores it. Keep lists the values that go
 * both ways under the same keys, while the collections are turned into strings and back. Loading
 * ends with the manifest, which depends on what was restored.
 */
using Gildrun.Core;

namespace Gildrun.Customization;

public sealed partial class KTRDynamicContentManager
{
    const string DownloadCountKey = "dlc_download_count";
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
    /// <summary>
    /// Logged before it is raised, so the first download is reported as number 0.
    /// </summary>
    uint numberOfInitiatedDownloads;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        writer.SetUInt(DownloadCountKey, numberOfInitiatedDownloads);
        // Joined with SEPARATOR_CHAR, which is why CreateFromJson refuses a promotion whose id
        // contains it.
        writer.SetString(SeenPromosKey, KTRUtil.SerializeStringArrayToSingleString(seenPromos, KTRUtil.SEPARATOR_CHAR));
        writer.SetString(DownloadedBackgroundsKey, KTRUtil.SerializeIntArrayToString(downloadedBgIds));
        writer.SetString(NewBackgroundsKey, KTRUtil.SerializeIntArrayToString(newBgIds));
    }

    /// <summary>Also reads the manifest, so that the game finds a downloaded background that the player had chosen.</summary>
    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        numberOfInitiatedDownloads = reader.GetUInt(DownloadCountKey, 0);
        Fill(seenPromos, KTRUtil.DeserializeStringToStringArray(reader.GetString(SeenPromosKey, ""), KTRUtil.SEPARATOR_CHAR));
        Fill(downloadedBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString(DownloadedBackgroundsKey, "")));
        Fill(newBgIds, KTRUtil.DeserializeStringToIntArray(reader.GetString(NewBackgroundsKey, "")));
        // Has to stay last. It needs endpointUrl and lastManifestMd5 from Keep, and it may take
        // ids out of the collections, which a later Fill would put back.
        LoadLocalManifest();
    }

    void Keep(KeptValues kept)
    {
        endpointUrl = kept.Keep("dlc_last_endpoint_url", endpointUrl);
        endpointSecretDigest = kept.Keep("dlc_last_endpoint_secret", endpointSecretDigest);
        lastManifestMd5 = kept.Keep("dlc_last_config_md5", lastManifestMd5);
        lastManifestRefreshTime = kept.Keep("dlc_last_manifest_refresh_time", lastManifestRefreshTime);
        manifestAdParamId = kept.Keep("dlc_manifest_id", manifestAdParamId);
        kept.Keep(dlcImageCache, "dlc_image_cache");
    }

    static void Fill<T>(ICollection<T> list, T[] loaded)
    {
        // Emptied first, so that a second load replaces the values instead of adding to them. The
        // order is kept for seenPromos, whose trimming relies on the oldest being first.
        list.Clear();
        foreach (var item in loaded) list.Add(item);
    }
}
