using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>
/// Stands between the game and all timed events, of which at most one is on. Their managers are on its object and below it; the
/// first in this order that has an event goes first.
/// </summary>
public sealed class KTRTimedEventLibraryManager : KTRSingletonManagerBehaviour<KTRTimedEventLibraryManager>
{
    List<KTRTimedEventManagerBase> eventManagers = [];

    static UIManager Hud => UIManager.instance;

    public override void LoadMyData(KTRIStorageReader reader)
    {
        eventManagers = Object.AllInChildren<KTRTimedEventManagerBase>();
        ForEachManager(manager => manager.LoadMyData(reader));
    }

    public override void SaveMyData(KTRIStorageWriter writer) => ForEachManager(manager => manager.SaveMyData(writer));

    public override void DoFirstUpdate()
    {
        UpdateActiveEventStatusIfNeeded();
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        foreach (var manager in eventManagers) manager.DoUpdate(timeVals);
        Hud.timedEventToolbar.OrNull()?.DoUpdate(timeVals);
    }

    /// <summary>Ends what is over and begins what is due. Between two deals an event stays what it is.</summary>
    public void UpdateActiveEventStatusIfNeeded()
    {
        ForEachManager(static manager => manager.AttemptToDeactivateEvent());
        ForEachManager(manager =>
        {
            if (GetActiveManager() is null) manager.AttemptToActivateEvent();
        });
        Hud.UpdateTimedEventToolbar();
    }

    public KTRTimedEventManagerBase? GetActiveManager() => eventManagers.Find(static manager => manager.GetActiveEvent() is not null);

    public void OnGameWon() => GetActiveManager()?.OnGameWon();
    public bool ShowStartupPrompts() => GetActiveManager()?.ShowStartupPrompts() ?? false;
    public bool ShowAfterGamePrompts() => GetActiveManager()?.ShowAfterGamePrompts() ?? false;
    public void ConfigureResultsScreen(KTRResultsController results) => GetActiveManager()?.ConfigureResultsScreen(results);

    public bool ShouldShowToolbar() => GetActiveManager()?.ShouldShowToolbar() ?? false;
    public void HandleToolbarButtonClicked() => GetActiveManager()?.HandleToolbarButtonClicked();

    public void PopulatePlayerData(IDictionary<string, object> data) => ForEachManager(manager => manager.PopulatePlayerData(data));

    void HandleAdParamsReady()
    {
        ForEachManager(static manager => manager.HandleAdParamsReady());
        UpdateActiveEventStatusIfNeeded();
    }

    // One that fails costs neither the others nor the deal that is being prepared.
    void ForEachManager(Action<KTRTimedEventManagerBase> action)
    {
        foreach (var manager in eventManagers) action.InvokeNullCheck(manager);
    }
}
