namespace Gildrun.Core;

/// <summary>One way to save and load, and the next one to try when it fails.</summary>
public abstract class KTRSaveLoadChain(KTRSaveLoadChain? subsequentChain)
{
    readonly KTRSaveLoadChain? nextChain = subsequentChain;

    /// <summary>
    /// Fills the store from the first link that has a whole save. One that only can't be opened now ends the search with a
    /// <see cref="SaveOutOfReachException"/>.
    /// </summary>
    public bool Load(KTRPlayerPrefs playerPrefs)
    {
        playerPrefs.DeleteAll();
        try
        {
            if (AttemptLoad(playerPrefs)) return true;
        }
        catch (Exception exception) when (exception is not SaveOutOfReachException)
        {
            KTRLogger.LogError("Exception raised during loading process! Moving to next chain!\n" + exception);
        }
        return nextChain?.Load(playerPrefs) ?? false;
    }

    /// <summary>True once a link has the data safe on the disk.</summary>
    public bool Save(string saveData)
    {
        try
        {
            if (AttemptSave(saveData)) return true;
        }
        catch (Exception exception)
        {
            KTRLogger.LogError("Failed to save data! Moving to next chain!\n" + exception);
        }
        return nextChain?.Save(saveData) ?? false;
    }

    protected abstract bool AttemptLoad(KTRPlayerPrefs playerPrefs);
    protected abstract bool AttemptSave(string saveData);
}
