namespace Gildrun.Events;

// How the player gets to the event.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
{
    /// <summary>Opens the event's own screen.</summary>
    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    protected abstract void ShowEventView(string entryPoint);
    public abstract bool IsEventViewDisplayed();
    public virtual bool ShouldHidePlayfieldButton() => false;

    public void HandleEventSelected(KTRIEventInstance instance)
    {
        if (instance is TEventInstance own) HandleEventSelectedTyped(own);
    }

    /// <summary>The player chose the event's card in the hub.</summary>
    protected abstract void HandleEventSelectedTyped(TEventInstance instance);
}
