namespace Gildrun.Platform;

/// <summary>
/// What a phone gives every app, to report crashes and to fetch its configuration. Here it needs no more than a data folder.
/// </summary>
public sealed class PlatformService
{
    const string InstallationIdName = "InstallationId";

    PlatformService() { }

    public static PlatformService Default { get; } = new();

    public RemoteConfiguration RemoteConfiguration { get; } = new("configuration");

    /// <summary>Tells this installation from all others; random, and new when the data folder is.</summary>
    public string InstallationId
    {
        get
        {
            if (Preferences.GetText(InstallationIdName) is { Length: > 0 } known) return known;

            var id = Guid.NewGuid().ToString("N");
            Preferences.Set(InstallationIdName, id);
            Preferences.Flush();
            return id;
        }
    }

    /// <summary>Touches the disk, so it is not for the main thread.</summary>
    public static PlatformStatus Check() => Directory.Exists(Folders.Data) ? PlatformStatus.Available : PlatformStatus.NoDataFolder;
}
