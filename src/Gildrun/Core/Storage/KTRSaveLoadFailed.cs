namespace Gildrun.Core;

/// <summary>The end of each chain. A game without a save begins anew; one that can't save goes on and tries again.</summary>
public sealed class KTRSaveLoadFailed() : KTRSaveLoadChain(null)
{
    protected override bool AttemptLoad(KTRPlayerPrefs playerPrefs)
    {
        if (Preferences.Has(KTRPlayerPrefsSaveLoad.StorageKey))
            KTRPlayerPrefs.LogFailure("FailedToLoadAll", "No file was loaded, and player prefs could not be loaded either.");
        return true;
    }

    protected override bool AttemptSave(string saveData)
    {
        KTRLogger.LogError("All attempts to save has failed!");
        return false;
    }
}
