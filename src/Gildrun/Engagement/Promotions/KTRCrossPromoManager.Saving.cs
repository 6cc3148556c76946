/*
 * Saves and loads what the manager must remember between runs. Keep names each plain value once
 * and serves both directions, so a value can't be written under one key and read under another;
 * the seen ids and the install checks are handled beside it.
 */
using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Engagement;

public sealed partial class KTRCrossPromoManager
{
    const string SeenGetXKey = "SeenGetXPromos";

    readonly KTRCrossPromoAttributionTracker attributionTracker = new();
    readonly List<string> seenGetXOrdered = [];
    KTRWebImageCache crossPromoImageCache = null!;
    string _cachedEndpointUrl = "", qvCrossPromoConfigMD5 = "";
    string lastUsedTrayBadgeId = "", lastResultsId = "";
    bool _cachedUseCPXForTray, sudokuUseNumberPlace = true;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        // The order is kept, since the oldest id, at the front, is the first to be dropped.
        writer.SetString(SeenGetXKey, KTRUtil.SerializeStringArrayToSingleString(seenGetXOrdered, KTRUtil.SEPARATOR_CHAR));
        attributionTracker.SaveMyData(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        seenGetXOrdered.Clear();
        seenGetXOrdered.AddRange(KTRUtil.DeserializeStringToStringArray(reader.GetString(SeenGetXKey, ""), KTRUtil.SEPARATOR_CHAR));
        attributionTracker.LoadMyData(reader);
    }

    /// <summary>
    /// Needs resultsGames and crossPromoImageCache, which OnCreated makes, so it can't run before
    /// that.
    /// </summary>
    void Keep(KeptValues kept)
    {
        lastUsedTrayBadgeId = kept.Keep("LastUsedBadgeID", lastUsedTrayBadgeId);
        lastResultsId = kept.Keep("LastUsedResultsID", lastResultsId);
        resultsGames.First = kept.Keep("ResultPromoIndex", resultsGames.First);
        sudokuUseNumberPlace = kept.Keep("PrefsSudokuUseNumberPlace", sudokuUseNumberPlace, true);
        // Belongs to the list on the disk: if the two don't match at the next start, the list is
        // ignored.
        qvCrossPromoConfigMD5 = kept.Keep("QVCrossPromoConfigMD5", qvCrossPromoConfigMD5);
        _cachedEndpointUrl = kept.Keep("CrossPromoCachedEndpoint", _cachedEndpointUrl);
        _cachedUseCPXForTray = kept.Keep("UseCPXTray", _cachedUseCPXForTray);
        kept.Keep(crossPromoImageCache, "CROSS_PROMO_IMAGE_CACHE");
    }
}
