namespace Gildrun.Core;

/// <summary>One of the ways in which something can be. Its first update comes when it is entered.</summary>
public abstract class KTRState : KTRIUpdatable
{
    public virtual void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }
    public virtual bool CanExit() => true;
    public virtual void DoExit() { }
}
