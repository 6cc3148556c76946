using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>What an occurrence of an event is made from. Several occurrences may share one.</summary>
public interface KTRIEventDefinition
{
    /// <summary>Under this number occurrences are saved, and find their definition again.</summary>
    int definitionId { get; }
    KTRIEventAssets assets { get; }
    KTREventRewards rewards { get; }
    LocString GetEventName();

    /// <summary>The colours of its card.</summary>
    KTREventHubWidgetThemeDefinition GetEventHubTheme();
}
