namespace Gildrun.Platform;

/// <summary>What the game asks of the phone system that it was written for.</summary>
public interface IPhoneSystem
{
    static IPhoneSystem Current { get; set; } = new DesktopSystem();

    int VersionCode { get; }
    string UserAgent { get; }

    /// <summary>Empty when the system names none.</summary>
    string FilesFolder { get; }
    string ExternalFilesFolder { get; }

    /// <summary>The link that opened the game, or null.</summary>
    string? LaunchUrl { get; }

    /// <summary>What the reminder carries that opened the game, as JSON, or null.</summary>
    string? LaunchNotification { get; }

    string DeviceId { get; }
    string Brand { get; }
    string DeviceName { get; }
    string Model { get; }
    string Release { get; }

    /// <summary>The level of the system's interface, by which the game knows what it can do.</summary>
    int ApiLevel { get; }
    bool IsLowMemoryEdition { get; }
    bool IsChromeOS { get; }
    bool HasSoftNavigationBar { get; }

    /// <summary>A developer's option: the system ends each screen that is left.</summary>
    bool EndsLeftScreens { get; }
    string WindowInsets { get; }

    string LanguageCode { get; }
    string GetCountryCode(bool byLanguageOnly);

    bool HasPermission(string permission);
    bool ShouldAskForPermission(string permission);

    /// <summary>Asks the store which link led to the game; the code is 0 when it says so. The answer may come on another thread.</summary>
    void GetInstallReferrer(Action<int, string> answer);

    /// <summary>Other programs, by the names under which the system knows them.</summary>
    bool IsInstalled(string program);
    bool TryLaunch(string program);

    /// <summary>Whether it can show a reminder while the game is closed.</summary>
    bool RemindsWhileClosed { get; }

    void MoveToBackground();

    /// <summary>Ends the program when it has been in the background for so long.</summary>
    void EndInBackgroundAfter(int seconds, bool log);

    /// <summary>What earlier versions of the game and other libraries left: values by name.</summary>
    IReadOnlyDictionary<string, object?> GetSharedPreferences(string name);
    void ClearSharedPreferences(string name);
    void ClearDefaultSharedPreferences();
    void SetDefaultSharedPreference(string key, string value);

    /// <summary>Whole numbers, separated by blanks, from the database of an earlier version, or null.</summary>
    string? QueryDatabase(string database, string query);
    void DeleteDatabase(string database);
}
