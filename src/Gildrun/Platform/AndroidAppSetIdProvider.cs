namespace Gildrun.Platform;

/// <summary>By which id the system knows all games of one maker here. There is but this one, so it is that of the installation.</summary>
public static class AndroidAppSetIdProvider
{
    /// <summary>How far the id reaches.</summary>
    public const string Scope = "SCOPE_APP";

    public static string AppSetId => PlatformService.Default.InstallationId;
}
