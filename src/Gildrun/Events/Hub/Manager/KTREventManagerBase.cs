using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Events;

/// <summary>
/// An event that comes again and again. It makes the occurrences, lets them begin and end, remembers them, and tells the hub. An event
/// derives its manager from this, says when it begins and from which definition, and adds its screen, its deals and its questions.
/// </summary>
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive> : KTRSingletonManagerBehaviour<TManager>, KTRIEventManager
    where TManager : KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>
    where TEventInstance : class, KTRIEventInstance
    where TDefinition : class, KTRIEventDefinition
    where TArchive : KTREventArchive<TEventInstance>
{
    public KTREventDefinitionCollectionSO<TDefinition>? eventDefinitionCollection;

    // One at most in each.
    protected readonly List<TEventInstance> upcomingEvents = [], activeEvents = [], expiredEvents = [];

    public event Action<TEventInstance>? onEventUpcoming, onEventStarted, onEventExpired;

    public TEventInstance? upcomingEvent => upcomingEvents.FirstOrDefault();
    public TEventInstance? activeEvent => activeEvents.FirstOrDefault();
    public TEventInstance? expiredEvent => expiredEvents.FirstOrDefault();

    /// <summary>Stands before each key under which this event is saved.</summary>
    public abstract string EVENTS_TYPE_PREFIX { get; }

    protected static GameLogic Logic => GameManager.instance.gameLogic;

    public static bool IsFeatureAvailable() => instance.Exists() && instance.IsFeatureEnabled();
    public virtual bool IsFeatureEnabled() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        ResetEventArchives();
    }

    /// <summary>A manager that derives from this checks the events at the end of its own first update, when its settings are known.</summary>
    public override void DoFirstUpdate()
    {
        if (eventDefinitionCollection is null) KTRLogger.LogError("Event Definition Collection is null. Did you forget to assign it in the inspector?");
        if (KTREventsHubManager.IsFeatureAvailable()) KTREventsHubManager.instance.RegisterEventManager(this);
    }

    protected virtual void HandleEventQueued(TEventInstance instance) => Tell(onEventUpcoming, instance);

    /// <summary>Gives a new occurrence what it begins with. One that goes on has it.</summary>
    protected virtual void PrepareEvent(TEventInstance instance) { }

    protected virtual void HandleEventStarted(TEventInstance instance) => Tell(onEventStarted, instance);

    /// <summary>It is over, or had begun too early. If only the clock was wrong, it goes on later.</summary>
    protected virtual void HandleEventLeft(TEventInstance instance) { }

    protected virtual void HandleEventExpired(TEventInstance instance)
    {
        if (instance.HasEventBeenAttempted() && !instance.HasMadeProgressInEvent()) CountAsIgnored(instance);
        RecordEventArchive(instance);
        Tell(onEventExpired, instance);
    }

    /// <summary>A new occurrence, still without its times.</summary>
    protected abstract TEventInstance CreateEventInstance(TDefinition definition);

    /// <summary>An empty occurrence, to be loaded.</summary>
    protected abstract TEventInstance CreateEventInstance(Func<int, TDefinition?> findDefinition);

    static void Tell(Action<TEventInstance>? listeners, TEventInstance instance)
    {
        listeners.InvokeNullCheck(instance);
        if (KTREventsHubManager.IsFeatureAvailable()) KTREventsHubManager.instance.HandleEventsHubEventsUpdated();
    }
}
