namespace Gildrun.Platform;

/// <summary>
/// Answers for a desktop: a recent phone without peculiarities, on which no earlier version of the game ever was.
/// </summary>
public class DesktopSystem : IPhoneSystem
{
    public int VersionCode => typeof(DesktopSystem).Assembly.GetName().Version?.Build ?? 0;
    public string UserAgent => $"{Device.ProductName}/{Device.Version}";
    public string FilesFolder => Folders.Data;
    public string ExternalFilesFolder => "";
    public string? LaunchUrl => App.Arguments.Link;
    public string? LaunchNotification => App.Arguments["reminder"];

    public string DeviceId => PlatformService.Default.InstallationId;
    public string Brand => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public string DeviceName => Device.Model;
    public string Model => $"{Brand} {DeviceName}";
    public string Release => Environment.OSVersion.Version.ToString();

    /// <summary>High enough to save when the window loses the focus, too low to ask for leave to notify.</summary>
    public int ApiLevel => 32;
    public bool IsLowMemoryEdition => false;
    public bool IsChromeOS => false;
    public bool HasSoftNavigationBar => false;
    public bool EndsLeftScreens => false;
    public string WindowInsets => "";

    public string LanguageCode => Device.Culture.TwoLetterISOLanguageName;
    public string GetCountryCode(bool byLanguageOnly) => App.Arguments["country"] ?? Device.Country;

    public bool HasPermission(string permission) => true;
    public bool ShouldAskForPermission(string permission) => false;

    // There is no store.
    public void GetInstallReferrer(Action<int, string> answer) => answer(0, "");

    // Our other games are for phones.
    public bool IsInstalled(string program) => false;
    public bool TryLaunch(string program) => false;

    public bool RemindsWhileClosed => false;

    /// <summary>A window that is left is closed.</summary>
    public void MoveToBackground() => App.Quit();
    public void EndInBackgroundAfter(int seconds, bool log) { }

    public IReadOnlyDictionary<string, object?> GetSharedPreferences(string name) => SharedPreferences.Read(name);
    public void ClearSharedPreferences(string name) => SharedPreferences.Clear(name);
    public void ClearDefaultSharedPreferences() => SharedPreferences.Clear(SharedPreferences.Default);
    public void SetDefaultSharedPreference(string key, string value) => SharedPreferences.Set(SharedPreferences.Default, key, value);
    public string? QueryDatabase(string database, string query) => null;
    public void DeleteDatabase(string database) { }
}
