namespace Gildrun.Core;

public sealed partial class KTRPlayerPrefs
{
    /// <summary>Preferences that tell which file, and which kind of save, was the last one.</summary>
    internal const string LAST_SAVE_FILE_KEY = "KTR_LastSaveFile", LAST_SAVE_METHOD_KEY = "KTR_LastSaveMethod";

    /// <summary>Raised on the main thread after loading or saving failed, with the kind of failure and a description.</summary>
    public static readonly KTREvent<string, string> Failed = new();

    /// <summary>Raised on the main thread when no way of saving has worked. What was to be saved is on no disk yet.</summary>
    public static readonly KTREvent NotSaved = new();

    /// <summary>
    /// Replaces the content by the newest whole save; by nothing if there is none. Throws a <see cref="SaveOutOfReachException"/>
    /// when a save is there that can't be opened now.
    /// </summary>
    public void LoadPrefs()
    {
        FinishSaving();
        // They may hold a save themselves.
        if (!Preferences.AreWithinReach) throw new SaveOutOfReachException(Preferences.FilePath);

        var end = new KTRSaveLoadFailed();
        var useFileAFirst = LastFileName is null or KTRFileSaveLoad.FileA;
        KTRSaveLoadChain chain = KTRPlayerPrefsSaveLoad.WasLast(Directory)
            ? new KTRPlayerPrefsSaveLoad(new KTRFileSaveLoad(end, Directory, useFileAFirst))
            : new KTRFileSaveLoad(new KTRPlayerPrefsSaveLoad(end), Directory, useFileAFirst);
        chain.Load(this);
    }

    /// <summary>
    /// Hands over what is in the store now, if it changed, and goes on: the files are written on another thread, in the order
    /// of the calls. A save that fails leaves the store marked as changed.
    /// </summary>
    public void SavePrefs()
    {
        if (!dictionaryChanged) return;

        _dictionaryChanged = false;
        // A copy of references: neither keys nor values ever change.
        var entries = dictionary.ToArray();
        SaveQueue.Add(() =>
        {
            if (Save(entries)) return;

            _dictionaryChanged = true;
            KTRThreadManager.ExecuteOnMainThread(NotSaved.Trigger);
        });
    }

    /// <summary>Waits until all that was saved so far is on the disk, or has failed.</summary>
    public static void FinishSaving() => SaveQueue.Finish();

    public static bool DoesPlayerPrefsDataExist(string defaultDirectory) =>
        KTRFileSaveLoad.DoPlayerPrefsFilesExist(defaultDirectory, true) || KTRPlayerPrefsSaveLoad.DoesPlayerPrefsSaveDataExist();

    public static void DeleteAllFilesOnDisk(string directory)
    {
        FinishSaving();
        KTRFileSaveLoad.DeleteAllFilesOnDisk(directory);
    }

    public static void ClearAllPlayerPrefsSaveData(string directory)
    {
        DeleteAllFilesOnDisk(directory);
        KTRPlayerPrefsSaveLoad.DeleteKnownPlayerDataFromPlayerPrefs();
    }

    /// <summary>Reports one failure of loading or saving. For any thread.</summary>
    internal static void LogFailure(string failType, string failDesc, Exception? ex = null)
    {
        KTRLogger.LogException(failType, failDesc, ex, true);
        KTRThreadManager.ExecuteOnMainThread(() => Failed.Trigger(failType, failDesc));
    }

    string Directory => defaultDirectory ?? throw new InvalidOperationException("This store has no folder for files.");
    static string? LastFileName => Path.GetFileName(KTRFileSaveLoad.GetLastFileSavedPath());

    /// <summary>On the thread that saves. True when the entries are safe on the disk.</summary>
    bool Save(IReadOnlyCollection<KeyValuePair<string, object?>> entries)
    {
        if (entries.Count == 0) KTRFileSaveLoad.DeleteAllFilesOnDisk(Directory);

        string hidden;
        try
        {
            var number = 1 + Math.Max(KTRFileSaveLoad.NewestNumber(Directory), KTRPlayerPrefsSaveLoad.SaveNumber);
            hidden = entries.Count == 0 ? "" : Encrypt(SaveSeal.Put(number, Serialize(entries)));
        }
        catch (Exception exception)
        {
            LogFailure("SaveSerializationException", "Exception thrown when serializing data", exception);
            return false;
        }

        var useFileAFirst = LastFileName is null or KTRFileSaveLoad.FileB;
        return new KTRFileSaveLoad(new KTRPlayerPrefsSaveLoad(new KTRSaveLoadFailed()), Directory, useFileAFirst).Save(hidden);
    }
}
