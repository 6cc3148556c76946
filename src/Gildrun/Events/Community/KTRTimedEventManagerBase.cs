using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>A family of timed events, as <see cref="KTRTimedEventLibraryManager"/> knows it. The library alone drives it.</summary>
public abstract class KTRTimedEventManagerBase : Component, KTRISaveable
{
    /// <summary>The event that is on now, or null.</summary>
    public abstract KTRTimedEventData? GetActiveEvent();

    /// <summary>Begins an event if one is due.</summary>
    public abstract void AttemptToActivateEvent();

    /// <summary>Ends the active event if its time is over.</summary>
    public abstract void AttemptToDeactivateEvent();

    public virtual void HandleAdParamsReady() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }
    public virtual void OnGameWon() { }

    /// <summary>Whether there was something to show.</summary>
    public virtual bool ShowStartupPrompts() => false;
    public virtual bool ShowAfterGamePrompts() => false;

    /// <summary>Adds to the results of a won game.</summary>
    public virtual void ConfigureResultsScreen(KTRResultsController results) { }

    public virtual bool ShouldShowToolbar() => GetActiveEvent() is not null;
    public virtual void HandleToolbarButtonClicked() { }

    /// <summary>What stands on the event's button.</summary>
    public abstract string GetToolbarCaption();

    /// <summary>News for the bar, or null. Whoever asks has to show them: they are told once.</summary>
    public virtual string? GetToolbarMessageText() => null;

    public virtual void PopulatePlayerData(IDictionary<string, object> data) { }

    public abstract void LoadMyData(KTRIStorageReader reader);
    public abstract void SaveMyData(KTRIStorageWriter writer);
}
