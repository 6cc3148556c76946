using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Engagement;

public sealed partial class KTRCrossPromoManager
{
    const string PREFS_IMAGE_CACHE = "CROSS_PROMO_IMAGE_CACHE";
    const string ConfigMD5Key = "QVCrossPromoConfigMD5";
    const string SeenGetXKey = "SeenGetXPromos";
    const string EndpointKey = "CrossPromoCachedEndpoint";
    const string UseTrayKey = "UseCPXTray";

    const string BadgeIdKey = "LastUsedBadgeID";
    const string ResultsIdKey = "LastUsedResultsID";
    const string ResultsIndexKey = "ResultPromoIndex";
    const string NumberPlaceKey = "PrefsSudokuUseNumberPlace";

    readonly KTRCrossPromoAttributionTracker attributionTracker = new();
    readonly List<string> seenGetXOrdered = [];
    KTRWebImageCache crossPromoImageCache = null!;
    string _cachedEndpointUrl = "", qvCrossPromoConfigMD5 = "";
    string lastUsedTrayBadgeId = "", lastResultsId = "";
    bool _cachedUseCPXForTray, sudokuUseNumberPlace = true;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(BadgeIdKey, lastUsedTrayBadgeId);
        writer.SetString(ResultsIdKey, lastResultsId);
        writer.SetInt(ResultsIndexKey, resultsGames.First);
        writer.SetBool(NumberPlaceKey, sudokuUseNumberPlace);
        writer.SetString(ConfigMD5Key, qvCrossPromoConfigMD5);
        writer.SetString(SeenGetXKey, KTRUtil.SerializeStringArrayToSingleString(seenGetXOrdered, KTRUtil.SEPARATOR_CHAR));
        writer.SetString(EndpointKey, _cachedEndpointUrl);
        writer.SetBool(UseTrayKey, _cachedUseCPXForTray);
        writer.SaveMyDataWithPrefix(crossPromoImageCache, PREFS_IMAGE_CACHE);
        attributionTracker.SaveMyData(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        lastUsedTrayBadgeId = reader.GetString(BadgeIdKey, "") ?? "";
        lastResultsId = reader.GetString(ResultsIdKey, "") ?? "";
        resultsGames.First = reader.GetInt(ResultsIndexKey, 0);
        sudokuUseNumberPlace = reader.GetBool(NumberPlaceKey, true);
        qvCrossPromoConfigMD5 = reader.GetString(ConfigMD5Key, "") ?? "";
        seenGetXOrdered.Clear();
        seenGetXOrdered.AddRange(KTRUtil.DeserializeStringToStringArray(reader.GetString(SeenGetXKey, ""), KTRUtil.SEPARATOR_CHAR));
        _cachedEndpointUrl = reader.GetString(EndpointKey, "") ?? "";
        _cachedUseCPXForTray = reader.GetBool(UseTrayKey, false);
        reader.LoadMyDataWithPrefix(crossPromoImageCache, PREFS_IMAGE_CACHE);
        attributionTracker.LoadMyData(reader);
    }
}
