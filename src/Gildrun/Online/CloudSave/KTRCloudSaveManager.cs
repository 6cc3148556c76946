using Gildrun.Core;
using static Gildrun.Core.KTRGameManagerBase;

namespace Gildrun.Online;

/// <summary>Drives all clouds that keep a copy of the player's progress. Without any it removes itself, and nobody who asks finds it.</summary>
public sealed class KTRCloudSaveManager : KTRSingletonBehaviour<KTRCloudSaveManager>, KTRISaveable, IAppListener
{
    // A server that doesn't answer must not hold a closed window for longer.
    static readonly TimeSpan longestFarewell = TimeSpan.FromSeconds(2);

    /// <summary>Each on an object of its own. All are called in this order.</summary>
    public List<KTRCloudSaveClientBase> clients = [];

    public static bool IsFeatureAvailable() => instance.Exists() && instance.clients.Count > 0;

    protected override void OnCreated()
    {
        var unused = clients.FindAll(static client => client.CheckIfShouldBeDestroyed());
        clients = [.. clients.Except(unused)];
        foreach (var client in unused) client.Object.Destroy();
        if (clients.Count > 0) base.OnCreated();
        else Destroy();
    }

    public T? GetClient<T>() where T : KTRCloudSaveClientBase => clients.OfType<T>().FirstOrDefault();

    public KTRCloudSaveClientBase? GetCurrentlyMergingClient() => clients.Find(static client => client.isPerformingMerge);

    /// <summary>Progress comes over from another edition of the game, in which the player began.</summary>
    public bool IsPerformingFreeTransferMerge() => GetCurrentlyMergingClient() is KTRCloudSaveClientAppleFreeContainer;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var client in clients) client.SaveMyData(writer);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        foreach (var client in clients)
        {
            client.LoadMyData(reader);
            client.LoadFilesFromDisk();
        }
    }

    public void DoFirstUpdate()
    {
        foreach (var client in clients) client.DoFirstUpdate();
        LoadLatestCloud();
    }

    public void LoadLatestCloud()
    {
        foreach (var client in clients) client.LoadLatestCloud();
    }

    /// <param name="then">Comes when all clouds have answered, whatever they said.</param>
    public void LoadLatestAndSaveToCloud(CloudSaveType cloudRules, Action? then = null)
    {
        var left = clients.Count;
        foreach (var client in clients)
            client.LoadLatestAndSaveToCloud(cloudRules, () =>
            {
                if (--left == 0) then?.Invoke();
            });
    }

    /// <summary>The player is back, and may have played elsewhere.</summary>
    public void OnAppResume()
    {
        foreach (var client in clients)
        {
            client.ClearAnyThisSessionCloudLoadWasSuccessful();
            if (client.usesFrameDelayOnAppResume) KTRTimerManager.instance.StartFrameTimer(2, _ => client.LoadLatestCloud());
            else client.LoadLatestCloud();
        }
    }

    public void DeleteAllCachedAndSubmittedDataOnDisk()
    {
        foreach (var client in clients) client.DeleteAllCachedAndSubmittedDataOnDisk();
    }

    public void OnQuit() => GetClient<KTRCloudSaveClientQVCloud>()?.FinishRequests(longestFarewell);
}
