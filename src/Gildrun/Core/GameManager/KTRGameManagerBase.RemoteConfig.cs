using Gildrun.Ads;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    bool firebaseRemoteConfigEnabled = true;
    bool firebaseRemoteConfigUseLocalDefaults;

    // Never saved as the second switch itself: that would outlast the first one.
    bool UsesLocalDefaults => !firebaseRemoteConfigEnabled || firebaseRemoteConfigUseLocalDefaults;

    /// <summary>Where features read the values that may change without a new version.</summary>
    public KTRFirebaseRemoteConfig firebaseRemoteConfig { get; } = new();

    /// <summary>Every feature that keeps such values reads them here: at the start, and once they are there.</summary>
    protected virtual void LoadFirebaseRemoteConfigValue() { }

    void SetupFirebaseRemoteConfig()
    {
        firebaseRemoteConfig.SetOnRemoteConfigManagerInitialized(HandleRemoteConfigInitialized);
        // What they say now counts from the next start on.
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(ReadRemoteConfigSwitches);
        if (!KTRFirebaseHandler.AddOnFirebaseInitializedListener(InitializeRemoteConfig)) InitializeRemoteConfig();
        LoadFirebaseRemoteConfigValue();
    }

    void HandleRemoteConfigInitialized(IReadOnlyDictionary<string, string> values) => LoadFirebaseRemoteConfigValue();

    void InitializeRemoteConfig() =>
        firebaseRemoteConfig.Initialize(KTRFirebaseHandler.firebaseApp, firebaseRemoteConfigEnabled, UsesLocalDefaults);

    void ReadRemoteConfigSwitches()
    {
        firebaseRemoteConfigEnabled = KTRAdManager.instance.GetAdParamBool(
            FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        firebaseRemoteConfigUseLocalDefaults = KTRAdManager.instance.GetAdParamBool(
            FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
    }

    void SaveRemoteConfig(KTRIStorageWriter writer)
    {
        writer.SetBool(FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        writer.SetBool(FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
        parts.Save(firebaseRemoteConfig, writer);
    }

    void LoadRemoteConfig(KTRIStorageReader reader)
    {
        firebaseRemoteConfigEnabled = reader.GetBool(
            FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY, firebaseRemoteConfigEnabled);
        firebaseRemoteConfigUseLocalDefaults = reader.GetBool(
            FirebaseRemoteConfig.FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY, firebaseRemoteConfigUseLocalDefaults);
        firebaseRemoteConfig.SetUseLocalDefaults(UsesLocalDefaults);
        if (!UsesLocalDefaults) parts.Load(firebaseRemoteConfig, reader);
    }
}
