namespace Gildrun.Customization;

/// <summary>What the player can choose from in one folder.</summary>
/// <param name="Folder">Null for the drives of Windows, which stand above their folders.</param>
sealed record FolderContent(DirectoryInfo? Folder, DirectoryInfo[] Folders, FileInfo[] Pictures)
{
    /// <summary>The path of all drives.</summary>
    public const string Drives = "";

    static readonly string[] endings = [".png", ".jpg", ".jpeg", ".webp", ".bmp", ".gif"];
    static readonly EnumerationOptions visible = new() { AttributesToSkip = FileAttributes.Hidden | FileAttributes.System };

    /// <summary>Null when the folder can't be opened; of the one above when it has gone. Takes long where there are thousands of files; any thread may do it.</summary>
    public static FolderContent? Read(string path)
    {
        // Without a disk, a drive has nothing to show.
        if (path == Drives) return new(null, [.. DriveInfo.GetDrives().Where(static drive => drive.IsReady).Select(static drive => drive.RootDirectory)], []);

        var folder = new DirectoryInfo(path);
        // It may have been deleted, or its disk taken out.
        if (!folder.Exists && Above(folder) is { } above) return Read(above);

        try
        {
            return new(folder,
                [.. folder.GetDirectories("*", visible).OrderBy(static inner => inner.Name, StringComparer.CurrentCultureIgnoreCase)],
                // The newest is wanted most often.
                [.. folder.GetFiles("*", visible).Where(IsPicture).OrderByDescending(static picture => picture.LastWriteTimeUtc)]);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>The path of what holds this folder, or null at the top.</summary>
    public static string? Above(DirectoryInfo? folder) =>
        folder?.Parent?.FullName ?? (folder is not null && OperatingSystem.IsWindows() ? Drives : null);

    // Whoever opened a pipe without an end would wait for ever.
    static bool IsPicture(FileInfo file) => endings.Contains(file.Extension, StringComparer.OrdinalIgnoreCase) && file is { Exists: true, Length: > 0 };
}
