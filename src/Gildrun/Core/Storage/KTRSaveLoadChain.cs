namespace Gildrun.Core;

/// <summary>One way to save and load, and the next one to try when it fails.</summary>
public abstract class KTRSaveLoadChain(KTRSaveLoadChain? subsequentChain)
{
    readonly KTRSaveLoadChain? nextChain = subsequentChain;

    /// <summary>Fills the store from the first link that has a whole save.</summary>
    public bool Load(KTRPlayerPrefs argPlayerPrefs)
    {
        argPlayerPrefs.DeleteAll();
        try
        {
            if (AttemptLoad(argPlayerPrefs)) return true;
        }
        catch (Exception exception)
        {
            KTRLogger.LogError("Exception raised during loading process! Moving to next chain!\n" + exception);
        }
        return nextChain?.Load(argPlayerPrefs) ?? false;
    }

    /// <summary>True once a link has the data safe on the disk.</summary>
    public bool Save(string argSaveData)
    {
        try
        {
            if (AttemptSave(argSaveData)) return true;
        }
        catch (Exception exception)
        {
            KTRLogger.LogError("Failed to save data! Moving to next chain!\n" + exception);
        }
        return nextChain?.Save(argSaveData) ?? false;
    }

    protected abstract bool AttemptLoad(KTRPlayerPrefs argPlayerPrefs);
    protected abstract bool AttemptSave(string argSaveData);
}
