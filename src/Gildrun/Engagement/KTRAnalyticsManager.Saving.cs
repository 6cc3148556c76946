using Gildrun.Core;

namespace Gildrun.Engagement;

public partial class KTRAnalyticsManager
{
    public override void LoadMyData(KTRIStorageReader reader)
    {
        treasureDataEnabled = reader.GetBool("TreasureDataEnabled", true);
        treasureDataTrafficEnabled = reader.GetBool("TreasureDataTrafficEnabled", true);
        treasureDataManager.LoadData();
        firebaseAnalyticsEnabled = reader.GetBool("FirebaseAnalyticsEnabled", true);
        appsFlyerEnabled = reader.GetBool("AppsFlyerEnabled", true);
        firedRetentionEvents.Clear();
        foreach (var (_, name) in retentionEvents)
            if (reader.GetBool(KeyOf(name), false)) firedRetentionEvents.Add(name);
        sessionHasChangedCounter = reader.GetInt("session_changed_counter_key", 0);
        conversionAnalytics.LoadMyData(reader);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool("TreasureDataEnabled", treasureDataEnabled);
        writer.SetBool("TreasureDataTrafficEnabled", treasureDataTrafficEnabled);
        treasureDataManager.SaveData();
        writer.SetBool("FirebaseAnalyticsEnabled", firebaseAnalyticsEnabled);
        writer.SetBool("AppsFlyerEnabled", appsFlyerEnabled);
        foreach (var (_, name) in retentionEvents) writer.SetBool(KeyOf(name), firedRetentionEvents.Contains(name));
        writer.SetInt("session_changed_counter_key", sessionHasChangedCounter);
        conversionAnalytics.SaveMyData(writer);
    }
}
