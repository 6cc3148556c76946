using System.Globalization;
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

    static readonly TimeSpan minimumFetchInterval = TimeSpan.FromMinutes(15);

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

    public void SetUseLocalDefaults(bool useLocalDefaults) => this.useLocalDefaults = useLocalDefaults;

    /// <summary>Once the platform service is ready. Another time, only the switch for the defaults counts.</summary>
    public void Initialize(PlatformService? firebaseApp, bool enabled, bool useLocalDefaults)
    {
        this.useLocalDefaults = useLocalDefaults;
        if (isInitialized) return;

        if (firebaseApp is null)
        {
            OnFirebaseRemoteConfigInitFailed("[Firebase] Firebase app is not yet initialized.");
            return;
        }
        if (!enabled)
        {
            OnFirebaseRemoteConfigInitFailed("[Firebase] Failed to obtain Firebase Remote Config instance.");
            return;
        }

        remoteConfigInstance = firebaseApp.RemoteConfiguration;
        firebaseInstallationId = firebaseApp.InstallationId;
        isInitialized = true;
        // The values of earlier starts hold until a server has answered, which may take long.
        remoteConfigInstance.Fetch();
        FetchAndActivateValues(() => onInitialized?.Invoke(activeValues));
    }

    /// <summary>Runs the listener when this is initialised; at once if it is. Registered again, it still runs once.</summary>
    public void SetOnRemoteConfigManagerInitialized(Action<IReadOnlyDictionary<string, string>>? action)
    {
        onInitialized -= action;
        onInitialized += action;
        if (isInitialized) action?.Invoke(activeValues);
    }

    /// <summary>Runs the listener whenever values become active; also at once if some are.</summary>
    public void SetOnRemoteConfigManagerValuesActivated(Action<IReadOnlyDictionary<string, string>>? action)
    {
        onValuesActivated -= action;
        onValuesActivated += action;
        if (isInitialized) action?.Invoke(activeValues);
    }

    public void RemoveOnRemoteConfigManagerValuesActivated(Action<IReadOnlyDictionary<string, string>>? action) =>
        onValuesActivated -= action;

    /// <summary>Runs the action with true now, and with false whenever values become active.</summary>
    public void RunImmediateAndOnValuesActivated(Action<bool>? action)
    {
        if (action is null) return;

        action(true);
        onValuesActivated += _ => action(false);
    }

    public string GetRemoteConfigValueString(string key, string defaultValue) => Read(key, defaultValue);
    public bool GetRemoteConfigValueBool(string key, bool defaultValue) => Read(key, defaultValue);
    public long GetRemoteConfigValueLong(string key, long defaultValue) => Read(key, defaultValue);
    public double GetRemoteConfigValueDouble(string key, double defaultValue) => Read(key, defaultValue);
    public int GetRemoteConfigValueInt(string key, int defaultValue) => Read(key, defaultValue);

    public int GetRemoteConfigValueIntClamped(string key, int defaultValue, int minValue, int maxValue) =>
        GetRemoteConfigValueClamped(key, defaultValue, minValue, maxValue);

    public long GetRemoteConfigValueLongClamped(string key, long defaultValue, long minValue, long maxValue) =>
        GetRemoteConfigValueClamped(key, defaultValue, minValue, maxValue);

    public double GetRemoteConfigValueDoubleClamped(string key, double defaultValue, double minValue, double maxValue) =>
        GetRemoteConfigValueClamped(key, defaultValue, minValue, maxValue);

    /// <summary>A longer text is refused, not cut.</summary>
    public string GetRemoteConfigValueStringWithMaxLength(string key, string defaultValue, int maxLength)
    {
        var text = GetRemoteConfigValueString(key, defaultValue);
        if (text.Length <= maxLength) return text;

        OnGetValueClampedExceptionsCaught(new ArgumentException(
            $"Firebase: The string \"{text}\" has a length of {text.Length}, but must have a length less than or equal to {maxLength}."));
        return defaultValue;
    }

    /// <summary>Adds the buckets of the tests that the service runs by itself. The one without a number counts as the first.</summary>
    public void TryAddGenericTestBucketToParams(IDictionary<string, object> parameters)
    {
        for (var number = 0; number <= NUM_GENERIC_TEST_BUCKETS; number++)
        {
            var bucket = GetRemoteConfigValueString(BucketKey(number == 0 ? "" : number), "");
            if (bucket.Length > 0) parameters[BucketKey(Math.Max(1, number))] = bucket;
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

    protected abstract void OnGetValueExceptionsCaught(string key, Exception exception);
    protected abstract void OnGetValueClampedExceptionsCaught(Exception exception);
    protected abstract void OnFirebaseRemoteConfigInitFailed(string reason);

    protected virtual void OnFirebaseRemoteConfigValuesActivated(IReadOnlyDictionary<string, string> configValues) =>
        onValuesActivated?.Invoke(configValues);

    static string BucketKey(object number) => string.Format(CultureInfo.InvariantCulture, GENERIC_ABTESTX_BUCKET_KEY, number);

    /// <summary>Gets newer values where there are some, and makes them count. What there is counts in any case.</summary>
    void FetchAndActivateValues(Action onComplete) => remoteConfigInstance!.Update(minimumFetchInterval, _ =>
    {
        remoteConfigInstance.Fetch();
        OnFirebaseRemoteConfigValuesActivated(remoteConfigInstance.Values);
        onComplete();
    });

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
