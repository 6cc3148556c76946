using System.Globalization;
using System.Numerics;
using Gildrun.Platform;

namespace Gildrun.Core;

/// <summary>
/// Where every feature reads the values that may change without a new version. A read never fails: what is missing or can't be
/// read as the type is answered with the caller's default.
/// </summary>
public abstract class FirebaseRemoteConfig
{
    /// <summary>Ad parameters and saved keys that switch this off, or to the defaults.</summary>
    public const string FIREBASE_REMOTE_CONFIG_KILLSWITCH_KEY = "firebaseRemoteConfig";
    public const string FIREBASE_REMOTE_CONFIG_USE_LOCAL_DEFAULTS_KEY = "firebaseRemoteConfigUseLocalDefaults";
    public const string FIREBASE_INSTALLATION_USER_ID_KEY = "GFBInstallationID";

    const string GENERIC_ABTESTX_BUCKET_KEY = "abtest{0}_bucket";
    const int NUM_GENERIC_TEST_BUCKETS = 5;

    /// <summary>What was active last, used until the service answers.</summary>
    protected IReadOnlyDictionary<string, string> fallbackCache = new Dictionary<string, string>();

    RemoteConfiguration? remoteConfigInstance;
    Action<IReadOnlyDictionary<string, string>>? onInitialized;
    Action<IReadOnlyDictionary<string, string>>? onValuesActivated;
    bool useLocalDefaults;

    public bool isInitialized { get; private set; }
    public bool remoteConfigInstanceAvailable => remoteConfigInstance is not null;

    /// <summary>Empty until this is initialised.</summary>
    public string firebaseInstallationId { get; private set; } = "";

    protected IReadOnlyDictionary<string, string> activeValues => remoteConfigInstance?.Values ?? fallbackCache;

    public void SetUseLocalDefaults(bool argUseLocalDefaults) => useLocalDefaults = argUseLocalDefaults;

    /// <summary>Once the platform service is ready. Another time, only the switch for the defaults counts.</summary>
    public void Initialize(PlatformService? argFirebaseApp, bool argEnabled, bool argUseLocalDefaults)
    {
        useLocalDefaults = argUseLocalDefaults;
        if (isInitialized) return;

        if (argFirebaseApp is null)
        {
            OnFirebaseRemoteConfigInitFailed("[Firebase] Firebase app is not yet initialized.");
            return;
        }
        if (!argEnabled)
        {
            OnFirebaseRemoteConfigInitFailed("[Firebase] Failed to obtain Firebase Remote Config instance.");
            return;
        }

        remoteConfigInstance = argFirebaseApp.RemoteConfiguration;
        firebaseInstallationId = argFirebaseApp.InstallationId;
        isInitialized = true;
        remoteConfigInstance.Fetch();
        OnFirebaseRemoteConfigValuesActivated(remoteConfigInstance.Values);
        onInitialized?.Invoke(activeValues);
    }

    /// <summary>Runs the listener when this is initialised; at once if it is. Registered again, it still runs once.</summary>
    public void SetOnRemoteConfigManagerInitialized(Action<IReadOnlyDictionary<string, string>>? argAction)
    {
        onInitialized -= argAction;
        onInitialized += argAction;
        if (isInitialized) argAction?.Invoke(activeValues);
    }

    /// <summary>Runs the listener whenever values become active; also at once if some are.</summary>
    public void SetOnRemoteConfigManagerValuesActivated(Action<IReadOnlyDictionary<string, string>>? argAction)
    {
        onValuesActivated -= argAction;
        onValuesActivated += argAction;
        if (isInitialized) argAction?.Invoke(activeValues);
    }

    public void RemoveOnRemoteConfigManagerValuesActivated(Action<IReadOnlyDictionary<string, string>>? argAction) =>
        onValuesActivated -= argAction;

    /// <summary>Runs the action with true now, and with false whenever values become active.</summary>
    public void RunImmediateAndOnValuesActivated(Action<bool>? argAction)
    {
        if (argAction is null) return;

        argAction(true);
        onValuesActivated += _ => argAction(false);
    }

    public string GetRemoteConfigValueString(string argKey, string argDefaultValue) => Read(argKey, argDefaultValue);
    public bool GetRemoteConfigValueBool(string argKey, bool argDefaultValue) => Read(argKey, argDefaultValue);
    public long GetRemoteConfigValueLong(string argKey, long argDefaultValue) => Read(argKey, argDefaultValue);
    public double GetRemoteConfigValueDouble(string argKey, double argDefaultValue) => Read(argKey, argDefaultValue);
    public int GetRemoteConfigValueInt(string argKey, int argDefaultValue) => Read(argKey, argDefaultValue);

    public int GetRemoteConfigValueIntClamped(string argKey, int argDefaultValue, int argMinValue, int argMaxValue) =>
        GetRemoteConfigValueClamped(argKey, argDefaultValue, argMinValue, argMaxValue);

    public long GetRemoteConfigValueLongClamped(string argKey, long argDefaultValue, long argMinValue, long argMaxValue) =>
        GetRemoteConfigValueClamped(argKey, argDefaultValue, argMinValue, argMaxValue);

    public double GetRemoteConfigValueDoubleClamped(string argKey, double argDefaultValue, double argMinValue, double argMaxValue) =>
        GetRemoteConfigValueClamped(argKey, argDefaultValue, argMinValue, argMaxValue);

    /// <summary>A longer text is refused, not cut.</summary>
    public string GetRemoteConfigValueStringWithMaxLength(string argKey, string argDefaultValue, int argMaxLength)
    {
        var text = GetRemoteConfigValueString(argKey, argDefaultValue);
        if (text.Length <= argMaxLength) return text;

        OnGetValueClampedExceptionsCaught(new ArgumentException(
            $"Firebase: The string \"{text}\" has a length of {text.Length}, but must have a length less than or equal to {argMaxLength}."));
        return argDefaultValue;
    }

    /// <summary>Adds the buckets of the tests that the service runs by itself. The one without a number counts as the first.</summary>
    public void TryAddGenericTestBucketToParams(IDictionary<string, object> argParams)
    {
        for (var number = 0; number <= NUM_GENERIC_TEST_BUCKETS; number++)
        {
            var bucket = GetRemoteConfigValueString(BucketKey(number == 0 ? "" : number), "");
            if (bucket.Length > 0) argParams[BucketKey(Math.Max(1, number))] = bucket;
        }
    }

    /// <summary>The same buckets, with an empty text for each that isn't set.</summary>
    public Dictionary<string, string> GetFirebaseABTests()
    {
        var tests = new Dictionary<string, string>();
        for (var number = 1; number <= NUM_GENERIC_TEST_BUCKETS; number++)
            tests[BucketKey(number)] = GetRemoteConfigValueString(BucketKey(number), "");
        return tests;
    }

    protected abstract void OnGetValueExceptionsCaught(string argKey, Exception argException);
    protected abstract void OnGetValueClampedExceptionsCaught(Exception argException);
    protected abstract void OnFirebaseRemoteConfigInitFailed(string argReason);

    protected virtual void OnFirebaseRemoteConfigValuesActivated(IReadOnlyDictionary<string, string> configValues) =>
        onValuesActivated?.Invoke(configValues);

    static string BucketKey(object number) => string.Format(CultureInfo.InvariantCulture, GENERIC_ABTESTX_BUCKET_KEY, number);

    T Read<T>(string key, T defaultValue) where T : IParsable<T>
    {
        if (useLocalDefaults || !activeValues.TryGetValue(key, out var text)) return defaultValue;

        try
        {
            return T.Parse(text, CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            OnGetValueExceptionsCaught(key, exception);
            return defaultValue;
        }
    }

    T GetRemoteConfigValueClamped<T>(string key, T defaultValue, T min, T max) where T : INumber<T>
    {
        var value = Read(key, defaultValue);
        var clamped = T.Clamp(value, min, max);
        if (clamped != value)
        {
            OnGetValueClampedExceptionsCaught(new ArgumentOutOfRangeException(null, string.Create(CultureInfo.InvariantCulture,
                $"Firebase: Remote Config parameter \"{key} : {value}\" is outside the valid range [{min}, {max}] for this parameter.")));
        }
        return clamped;
    }
}
