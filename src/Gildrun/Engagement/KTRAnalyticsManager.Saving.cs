using Gildrun.Core;

namespace Gildrun.Engagement;

public partial class KTRAnalyticsManager
{
    const string TreasureDataEnabledKey = "TreasureDataEnabled";
    const string TreasureDataTrafficEnabledKey = "TreasureDataTrafficEnabled";
    const string FirebaseAnalyticsEnabledKey = "FirebaseAnalyticsEnabled";
    const string AppsFlyerEnabledKey = "AppsFlyerEnabled";
    const string SessionChangedCounterKey = "session_changed_counter_key";

    public override void LoadMyData(KTRIStorageReader reader)
    {
        treasureDataEnabled = reader.GetBool(TreasureDataEnabledKey, true);
        treasureDataTrafficEnabled = reader.GetBool(TreasureDataTrafficEnabledKey, true);
        treasureDataManager.LoadData();
        firebaseAnalyticsEnabled = reader.GetBool(FirebaseAnalyticsEnabledKey, true);
        appsFlyerEnabled = reader.GetBool(AppsFlyerEnabledKey, true);
        LoadAttribution(reader);
        firedRetentionEvents.Clear();
        foreach (var (_, name) in retentionEvents)
            if (reader.GetBool(KeyOf(name), false)) firedRetentionEvents.Add(name);
        sessionHasChangedCounter = reader.GetInt(SessionChangedCounterKey, 0);
        conversionAnalytics.LoadMyData(reader);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(TreasureDataEnabledKey, treasureDataEnabled);
        writer.SetBool(TreasureDataTrafficEnabledKey, treasureDataTrafficEnabled);
        treasureDataManager.SaveData();
        writer.SetBool(FirebaseAnalyticsEnabledKey, firebaseAnalyticsEnabled);
        writer.SetBool(AppsFlyerEnabledKey, appsFlyerEnabled);
        SaveAttribution(writer);
        foreach (var (_, name) in retentionEvents) writer.SetBool(KeyOf(name), firedRetentionEvents.Contains(name));
        writer.SetInt(SessionChangedCounterKey, sessionHasChangedCounter);
        conversionAnalytics.SaveMyData(writer);
    }
}
