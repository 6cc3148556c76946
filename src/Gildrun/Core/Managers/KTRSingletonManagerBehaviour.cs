namespace Gildrun.Core;

/// <summary>A manager of which there is one. The game manager calls it; it has no frame hook of its own.</summary>
public abstract class KTRSingletonManagerBehaviour<T> : KTRSingletonBehaviour<T>, KTRISingletonManager
    where T : KTRSingletonManagerBehaviour<T>
{
    public abstract void DoFirstUpdate();
    public abstract void DoUpdate(KTRTimeVals timeVals);
    public abstract void LoadMyData(KTRIStorageReader reader);
    public abstract void SaveMyData(KTRIStorageWriter writer);
}
