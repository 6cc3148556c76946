namespace Gildrun.Core;

/// <summary>A manager of which there is one. The game manager calls it; it has no frame hook of its own.</summary>
public abstract class KTRSingletonManagerBehaviour<T> : KTRSingletonBehaviour<T>, KTRISingletonManager
    where T : KTRSingletonManagerBehaviour<T>
{
    public virtual void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }
    public virtual void LoadMyData(KTRIStorageReader reader) { }
    public virtual void SaveMyData(KTRIStorageWriter writer) { }
}
