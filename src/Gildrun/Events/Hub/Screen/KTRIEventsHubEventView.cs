namespace Gildrun.Events;

/// <summary>Marks a screen that shows one event: a link opens no other over it.</summary>
public interface KTRIEventsHubEventView;
