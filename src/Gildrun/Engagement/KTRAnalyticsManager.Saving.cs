/*
 * Loads and saves the manager's state: the switches of the services, the session count, the
 * attribution and the events already told. Loading has to come before InitializeSDKManagers, which
 * reads the switches to decide what starts.
 */
using Gildrun.Core;

namespace Gildrun.Engagement;

public partial class KTRAnalyticsManager
{
    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        treasureDataManager.LoadData();
        LoadAttribution(reader);
        // Without this, events fired before the load would still count as told, although the
        // storage doesn't know them.
        firedRetentionEvents.Clear();
        foreach (var (_, name) in retentionEvents)
            if (reader.GetBool(KeyOf(name), false)) firedRetentionEvents.Add(name);
        conversionAnalytics.LoadMyData(reader);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        treasureDataManager.SaveData();
        SaveAttribution(writer);
        foreach (var (_, name) in retentionEvents) writer.SetBool(KeyOf(name), firedRetentionEvents.Contains(name));
        conversionAnalytics.SaveMyData(writer);
    }

    /// <summary>
    /// One list of keys serves both directions, depending on whether the values were made from a
    /// reader or a writer.
    /// </summary>
    void Keep(KeptValues kept)
    {
        treasureDataEnabled = kept.Keep("TreasureDataEnabled", treasureDataEnabled, true);
        treasureDataTrafficEnabled = kept.Keep("TreasureDataTrafficEnabled", treasureDataTrafficEnabled, true);
        firebaseAnalyticsEnabled = kept.Keep("FirebaseAnalyticsEnabled", firebaseAnalyticsEnabled, true);
        appsFlyerEnabled = kept.Keep("AppsFlyerEnabled", appsFlyerEnabled, true);
        sessionHasChangedCounter = kept.Keep("session_changed_counter_key", sessionHasChangedCounter);
    }
}
