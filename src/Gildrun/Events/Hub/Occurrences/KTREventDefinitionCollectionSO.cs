namespace Gildrun.Events;

/// <summary>All definitions of an event. Of two with the same number the first one counts.</summary>
public class KTREventDefinitionCollectionSO<T> where T : KTRIEventDefinition
{
    public List<T> eventDefinitions = [];

    public virtual IReadOnlyList<T> GetEventDefinitions() => eventDefinitions;
}
