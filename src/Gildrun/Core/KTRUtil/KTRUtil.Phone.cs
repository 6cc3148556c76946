/*
 * Gives the rest of the program static access to the phone: folders, device facts, permissions,
 * other apps, saved preferences and old databases. Nearly all calls go straight to the current
 * IPhoneSystem, and nothing is cached here. A few add a rule of their own, such as a fallback
 * folder or a default for a missing preference. A database answer comes as one text of numbers
 * that is cut into rows: no text gives null, while seven numbers for three columns give an empty
 * list.
 */
using System.Diagnostics.CodeAnalysis;
using Gildrun.Platform;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    /// <summary>
    /// Asks for the current system at each use, so a replaced one takes effect with the next call.
    /// GetCountryCode goes through it too.
    /// </summary>
    static IPhoneSystem phone => IPhoneSystem.Current;

    /// <summary>The folder of everything that is to last.</summary>
    public static string GetPersistentDataPath() => GetAndroidFilesDir() is { Length: > 0 } folder ? folder : Folders.Data;

    /// <summary>
    /// May be empty; GetPersistentDataPath then turns to Folders.Data.
    /// </summary>
    public static string GetAndroidFilesDir() => phone.FilesFolder;
    public static string GetAndroidExternalFilesDirectory() => phone.ExternalFilesFolder;
    public static int AndroidGetVersionCode() => phone.VersionCode;
    public static string GetUserAgentString() => phone.UserAgent;
    public static string? GetLaunchUrl() => phone.LaunchUrl;
    public static string? GetLaunchNotification() => phone.LaunchNotification;

    public static string GetAndroidID() => phone.DeviceId;
    public static string GetAndroidDeviceType() => $"{phone.Brand} {phone.DeviceName}";
    public static string GetAndroidDeviceModel() => phone.Model;
    public static string GetAndroidOSVersionString() => phone.Release;
    public static int GetAndroidSDKVersion() => phone.ApiLevel;
    public static bool IsAndroidGoDevice() => phone.IsLowMemoryEdition;
    public static bool IsRunningOnChromeOS() => phone.IsChromeOS;
    public static bool IsAndroidSoftNavigationBar() => phone.HasSoftNavigationBar;
    public static bool IsDontKeepActivitiesEnabled() => phone.EndsLeftScreens;
    public static string GetAndroidWindowInsets() => phone.WindowInsets;
    public static string GetLocaleLanguageCode() => phone.LanguageCode;

    public static bool HasAndroidPermission(string permission) => phone.HasPermission(permission);
    public static bool ShouldAskForAndroidPermission(string permission) => phone.ShouldAskForPermission(permission);

    public static void GetInstallReferrer(Action<int, string> answer) => phone.GetInstallReferrer(answer);

    /// <summary>False for an empty name.</summary>
    public static bool ApplicationInstalled(string gameIdentifier) => gameIdentifier != "" && phone.IsInstalled(gameIdentifier);
    /// <summary>
    /// Passes even an empty name on, unlike ApplicationInstalled, which answers that itself.
    /// </summary>
    public static bool LaunchAndroidAppFromBundleId(string argBundleId) => phone.TryLaunch(argBundleId);

    public static void AndroidMoveTaskToBack() => phone.MoveToBackground();
    public static void AndroidCreateProcessKiller(int timeInSeconds, bool enableLogging) => phone.EndInBackgroundAfter(timeInSeconds, enableLogging);

    /// <summary>
    /// Values keep their stored types, so callers have to test them before use.
    /// </summary>
    public static IReadOnlyDictionary<string, object?> GetAndroidSharedPreferences(string preferencesName) => phone.GetSharedPreferences(preferencesName);

    /// <summary>
    /// A missing key, a null and a value that is no string all give the default: a stored number 5
    /// is not turned into "5". A stored empty string is returned as it is.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetAndroidSharedPreferencesStringSanitized(string preferencesName, string keyName, string? defaultValue = "") =>
        phone.GetSharedPreferences(preferencesName).GetValueOrDefault(keyName) as string ?? defaultValue;

    public static void ClearAndroidSharedPreferences(string preferencesName) => phone.ClearSharedPreferences(preferencesName);
    public static void ClearAndroidDefaultSharedPreferences() => phone.ClearDefaultSharedPreferences();
    /// <summary>
    /// Writes to the default preferences, which ClearAndroidDefaultSharedPreferences empties; the
    /// methods that take a preferencesName work on the set of that name.
    /// </summary>
    public static void SetAndroidDefaultSharedPreferencesString(string keyName, string keyValue) => phone.SetDefaultSharedPreference(keyName, keyValue);

    /// <summary>The rows that the database of an earlier version answers, or null.</summary>
    public static List<int[]>? GetAndroidDatabaseQueryData(string databaseName, string queryString, int expectedColumnCount) =>
        phone.QueryDatabase(databaseName, queryString) is { Length: > 0 } numbers ? ParseListOfIntArraysFromString(numbers, expectedColumnCount) : null;

    /// <summary>
    /// Rows that are still wanted must be read with GetAndroidDatabaseQueryData before this call.
    /// </summary>
    public static void DeleteAndroidDatabase(string databaseName) => phone.DeleteDatabase(databaseName);
}
