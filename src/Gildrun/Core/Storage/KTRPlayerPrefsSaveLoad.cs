namespace Gildrun.Core;

/// <summary>Saves into the preferences, when no save file can be written.</summary>
public sealed class KTRPlayerPrefsSaveLoad(KTRSaveLoadChain subsequentChain) : KTRSaveLoadChain(subsequentChain)
{
    internal const string StorageKey = "PlayerPrefsStorage";
    const string Method = "EnginePlayerPrefsSave";

    /// <summary>0 when there is none.</summary>
    internal static long SaveNumber => KTRPlayerPrefs.SaveNumber(Preferences.GetText(StorageKey));

    /// <summary>Whether the last save went here. One in a file may be newer, if the program ended before it was noted.</summary>
    internal static bool WasLast(string directory) =>
        Preferences.GetText(KTRPlayerPrefs.LAST_SAVE_METHOD_KEY) == Method && SaveNumber >= KTRFileSaveLoad.NewestNumber(directory);

    public static bool DoesPlayerPrefsSaveDataExist() => Preferences.GetText(StorageKey) is { Length: > 0 };

    /// <summary>Deletes every preference, whoever it belongs to.</summary>
    public static void DeleteKnownPlayerDataFromPlayerPrefs()
    {
        KTRPlayerPrefs.FinishSaving();
        Preferences.DeleteAll();
        if (!Preferences.Flush()) KTRLogger.LogError("The deleted preferences are still on the disk.");
    }

    protected override bool AttemptLoad(KTRPlayerPrefs playerPrefs)
    {
        var hidden = Preferences.GetText(StorageKey);
        if (string.IsNullOrEmpty(hidden)) return false;

        Exception? failure = null;
        try
        {
            if (playerPrefs.DecryptAndDeserialize(hidden)) return true;
        }
        catch (Exception exception)
        {
            failure = exception;
        }
        KTRPlayerPrefs.LogFailure("PlayerPrefsLoadException", "Unknown exception thrown when loading from PlayerPrefs", failure);
        return false;
    }

    protected override bool AttemptSave(string saveData)
    {
        Preferences.Set(StorageKey, saveData);
        Preferences.Set(KTRPlayerPrefs.LAST_SAVE_METHOD_KEY, Method);
        if (Preferences.Flush()) return true;

        KTRPlayerPrefs.LogFailure("PlayerPrefsSaveException", "Unknown exception thrown when loading from PlayerPrefs");
        return false;
    }
}
