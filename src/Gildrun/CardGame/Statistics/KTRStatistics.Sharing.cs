using Gildrun.Core;

namespace Gildrun.CardGame;

// The player may clear the records, on this device or on another one that shares them.
public abstract partial class KTRStatistics
{
    const string LATEST_RESET_REQUEST_COUNTER_KEY = "latestResetRequestCounter";

    /// <summary>How often the records were cleared on any device, and how often here.</summary>
    int latestResetRequestCounter;
    int lastResetRequestHandled;

    /// <summary>The player wants to begin anew. The games stay counted.</summary>
    public void ResetAllRecords()
    {
        ClearRecords();
        latestResetRequestCounter++;
        lastResetRequestHandled++;
    }

    /// <summary>Nothing is left of the player.</summary>
    public void ResetPlayerAccountData()
    {
        ClearRecords();
        numGamesEverStarted = numGamesEverWon = numGamesEverLost = 0;
        numGamesReplayed = 0;
        latestResetRequestCounter = lastResetRequestHandled = 0;
    }

    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        MergeGames(new(newDataFromCloud, prevDataFromCloud));
        var resets = newDataFromCloud.GetInt(LATEST_RESET_REQUEST_COUNTER_KEY, latestResetRequestCounter);
        // Before the first merge each side has cleared only what is its own.
        if (!prevDataFromCloud.HasKey(LATEST_RESET_REQUEST_COUNTER_KEY)) latestResetRequestCounter = lastResetRequestHandled = resets;
        // Records that were cleared here must not come back with data from before.
        if (resets < latestResetRequestCounter && prevDataFromCloud.GetInt(LATEST_RESET_REQUEST_COUNTER_KEY, resets) >= resets) return;

        latestResetRequestCounter = Math.Max(latestResetRequestCounter, resets);
        if (lastResetRequestHandled < latestResetRequestCounter) TakeOver(newDataFromCloud);
        else foreach (var record in records.Values) record.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        MergeBestGames(newDataFromCloud);
    }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer)
    {
        foreach (var record in records.Values) record.SaveMyData(writer);
        KeepResets(new(writer));
    }

    /// <summary>The lists of the best games belong to the records.</summary>
    protected virtual void ClearBestGames() { }
    protected virtual void MergeBestGames(KTRIStorageReader newData) { }

    void ClearRecords()
    {
        foreach (var record in records.Values) record.Reset();
        ClearBestGames();
    }

    void TakeOver(KTRIStorageReader newData)
    {
        ClearRecords();
        foreach (var record in records.Values) record.LoadMyData(newData);
        lastResetRequestHandled = latestResetRequestCounter;
    }

    void MergeGames(KTRDataMergeReader merged)
    {
        numGamesEverStarted = Add(numGamesEverStarted, NUM_GAMES_EVER_STARTED_KEY);
        numGamesEverWon = Add(numGamesEverWon, NUM_GAMES_EVER_WON_KEY);
        numGamesEverLost = Add(numGamesEverLost, NUM_GAMES_EVER_LOST_KEY);
        numGamesReplayed = merged.GetMergedLong(MergeStrategy.Delta, numGamesReplayed, NUM_GAMES_REPLAYED, 0);

        int Add(int games, string key) => Math.Max(games, Math.Min(merged.GetMergedInt(MergeStrategy.Delta, games, key, 0), MostGames));
    }

    void KeepResets(KeptValues kept)
    {
        latestResetRequestCounter = kept.Keep(LATEST_RESET_REQUEST_COUNTER_KEY, latestResetRequestCounter);
        lastResetRequestHandled = kept.Keep("lastResetRequestHandled", lastResetRequestHandled);
    }
}
