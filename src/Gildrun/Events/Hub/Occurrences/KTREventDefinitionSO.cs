using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A definition with its number and its name; each event adds what it needs.</summary>
public abstract class KTREventDefinitionSO : KTRIEventDefinition
{
    public LocString eventName;

    public int definitionId { get; init; }
    public abstract KTRIEventAssets assets { get; }
    public abstract KTREventRewards rewards { get; }
    public virtual LocString GetEventName() => eventName;
    public abstract KTREventHubWidgetThemeDefinition GetEventHubTheme();
}
