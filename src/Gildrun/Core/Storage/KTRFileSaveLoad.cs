using System.Globalization;
using System.Text;

namespace Gildrun.Core;

/// <summary>
/// Saves into two files by turns, so that the one before last is still there. They lie in the folder that is asked for, and
/// once more in the data folder when that is another one.
/// </summary>
public sealed class KTRFileSaveLoad(KTRSaveLoadChain subsequentChain, string defaultDirectory, bool useFileAFirst)
    : KTRSaveLoadChain(subsequentChain)
{
    internal const string FileA = "KTRPlayerPrefsA.txt";
    internal const string FileB = "KTRPlayerPrefsB.txt";
    const string Method = "FileSave";
    const string Damaged = ".damaged";

    /// <summary>Null before the first save.</summary>
    public static string? GetLastFileSavedPath() => Preferences.GetText(KTRPlayerPrefs.LAST_SAVE_FILE_KEY, null);

    public static string GetFilePathA(string directory) => Path.Combine(directory, FileA);
    public static string GetFilePathB(string directory) => Path.Combine(directory, FileB);

    public static string GetAlternateFilePath(string pathToFile) =>
        Path.Combine(Path.GetDirectoryName(pathToFile) ?? "", Path.GetFileName(pathToFile) == FileA ? FileB : FileA);

    /// <summary>
    /// All places where a save may be. Not the path of the last save: in a folder that was copied, that still names the
    /// original, which is another player's.
    /// </summary>
    public static List<string> GetPossibleFilePaths(string defaultDirectory, bool checkFileAFirst)
    {
        var paths = new List<string>();
        foreach (var directory in FoldersFor(defaultDirectory))
        {
            var first = checkFileAFirst ? GetFilePathA(directory) : GetFilePathB(directory);
            paths.AddRange([first, GetAlternateFilePath(first)]);
        }
        return paths;
    }

    /// <summary>Saves that could not be read, and were set aside.</summary>
    public static IEnumerable<string> GetDamagedFilePaths(string directory) =>
        new[] { FileA, FileB }.SelectMany(name => Directory.GetFiles(directory, $"{name}*{Damaged}"));

    public static bool DoPlayerPrefsFilesExist(string defaultDirectory, bool searchAltLocations) => searchAltLocations
        ? GetPossibleFilePaths(defaultDirectory, true).Exists(File.Exists)
        : File.Exists(GetFilePathA(defaultDirectory)) || File.Exists(GetFilePathB(defaultDirectory));

    public static void DeleteAllFilesOnDiskInKnownDirectories()
    {
        KTRPlayerPrefs.FinishSaving();
        Delete(GetPossibleFilePaths(Folders.Data, true));
    }

    /// <summary>Also forgets which one was the last.</summary>
    public static void DeleteAllFilesOnDisk(string directory)
    {
        Preferences.Delete(KTRPlayerPrefs.LAST_SAVE_FILE_KEY);
        Delete([GetFilePathA(directory), GetFilePathB(directory)]);
    }

    internal static long NewestNumber(string directory) => GetPossibleFilePaths(directory, true).Max(path => SaveNumber(path) ?? 0);

    protected override bool AttemptLoad(KTRPlayerPrefs playerPrefs)
    {
        var paths = GetPossibleFilePaths(defaultDirectory, useFileAFirst);
        // The preferences may be lost, or one save behind; the saves themselves know which is the newest.
        foreach (var path in paths.Where(SafeFile.MayExist).OrderByDescending(PlaceInAge))
        {
            playerPrefs.DeleteAll();
            if (!TryLoad(playerPrefs, path)) continue;

            if (path != paths[0])
                KTRPlayerPrefs.LogFailure("FileFoundInAltLocation", $"File not found in [{paths[0]}] but found in [{path}]");
            playerPrefs.SetString(KTRPlayerPrefs.LAST_SAVE_FILE_KEY, path);
            return true;
        }

        foreach (var path in paths) SetAsideIfDamaged(path);
        return GetLastFileSavedPath() is not null
            && Fail("SavedFileNotFound", "File not found but expected. Expected location was: [{0}]", paths[0]);
    }

    protected override bool AttemptSave(string saveData)
    {
        string? savedPath = null;
        foreach (var directory in FoldersFor(defaultDirectory))
        {
            var path = useFileAFirst ? GetFilePathA(directory) : GetFilePathB(directory);
            if (!TryWrite(path, saveData))
            {
                path = GetAlternateFilePath(path);
                if (!TryWrite(path, saveData)) continue;
            }
            savedPath ??= path;
        }
        if (savedPath is null) return false;

        Preferences.Set(KTRPlayerPrefs.LAST_SAVE_FILE_KEY, savedPath);
        Preferences.Set(KTRPlayerPrefs.LAST_SAVE_METHOD_KEY, Method);
        // The saves themselves know which is the newest.
        if (!Preferences.Flush()) Fail("FilePlayerPrefsException", "Failed to save to file location in Engine Player Prefs", savedPath);
        return true;
    }

    static string[] FoldersFor(string directory) => directory == Folders.Data ? [directory] : [directory, Folders.Data];

    /// <summary>What can't be opened is taken for the newest save, unless another one was noted as that.</summary>
    static long PlaceInAge(string path) =>
        SaveNumber(path) ?? (Path.GetFileName(GetLastFileSavedPath() ?? path) == Path.GetFileName(path) ? long.MaxValue : -1);

    /// <summary>0 when there is none, null when the file can't be opened.</summary>
    static long? SaveNumber(string path)
    {
        try
        {
            if (!SafeFile.MayExist(path)) return 0;

            using var file = File.OpenText(path);
            var start = new char[KTRPlayerPrefs.NumberedStart];
            return KTRPlayerPrefs.SaveNumber(start.AsSpan(0, file.ReadBlock(start)));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    static bool TryLoad(KTRPlayerPrefs playerPrefs, string path)
    {
        string hidden;
        try
        {
            hidden = File.ReadAllText(path);
        }
        catch (FileNotFoundException)
        {
            return false;
        }
        catch (DirectoryNotFoundException exception)
        {
            return Fail("DirectoryInaccesible", "Directory could not be accessed or found. File was: [{0}]", path, exception);
        }
        catch (Exception exception)
        {
            throw new SaveOutOfReachException(path, exception);
        }

        try
        {
            return playerPrefs.DecryptAndDeserialize(hidden)
                || Fail("FileDecryptionFail", "Failed to decrypt the data stored in the file. File was: {0}", path);
        }
        catch (Exception exception)
        {
            return Fail("FileDecryptionException", "Exception thrown when decrypting file data. File was: {0}", path, exception);
        }
    }

    /// <summary>The game begins anew, or with a much older save. Much of this one may still be read by hand.</summary>
    static void SetAsideIfDamaged(string path)
    {
        try
        {
            if (new FileInfo(path) is not { Exists: true, Length: > 0 }) return;

            var aside = path + Damaged;
            // An earlier one may hold more.
            for (var number = 2; Path.Exists(aside); number++) aside = $"{path}.{number}{Damaged}";
            File.Move(path, aside);
            Log.Warning($"{path} is damaged, and kept as {aside}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next save would take its place.
            throw new SaveOutOfReachException(path, exception);
        }
    }

    /// <summary>Whatever goes wrong, the file stays as it was.</summary>
    static bool TryWrite(string path, string saveData)
    {
        try
        {
            SafeFile.Write(path, Encoding.UTF8.GetBytes(saveData));
            return true;
        }
        catch (Exception exception)
        {
            var (type, description) = exception switch
            {
                UnauthorizedAccessException => ("FileSaveUnauthorizedAccessException",
                    "Access to the save file path was denied. The save file path attempted to use was '{0}'"),
                DirectoryNotFoundException => ("FileSaveDirectoryNotFoundException",
                    "The given path at '{0}' was not valid. The directory could not be found."),
                IOException => ("FileSaveWriteException", "PlayerPrefs was not able to write the encrypted serialized output."),
                _ => ("FileSaveException", "KTRPlayerPrefs.SavePrefs: There was an error with the file path provided. (File Path: {0})"),
            };
            return Fail(type, description, path, exception);
        }
    }

    /// <summary>One that can't be deleted keeps none of the others.</summary>
    internal static void Delete(IEnumerable<string> paths)
    {
        foreach (var path in paths)
        {
            try
            {
                SafeFile.Delete(path);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                KTRLogger.LogException(exception);
            }
        }
    }

    /// <summary>Reports and answers false.</summary>
    static bool Fail(string type, string description, string path, Exception? exception = null)
    {
        KTRPlayerPrefs.LogFailure(type, string.Format(CultureInfo.InvariantCulture, description, path), exception);
        return false;
    }
}
