using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Online;

// What other computers have added comes in.
public abstract partial class KTRCloudSaveClientBase
{
    /// <summary>What is to be done with a copy that came from the cloud.</summary>
    /// <param name="cachedData">The copy that the new one is compared with; what both have is known here.</param>
    /// <param name="encounteredNewData">Another computer was there.</param>
    /// <param name="hasDelayedSuccessfulSave">A write whose answer was lost has arrived after all.</param>
    protected readonly record struct Comparison(bool needsMerge, string? cachedData = null, bool encounteredNewData = false, bool hasDelayedSuccessfulSave = false);

    DateTime startRequestTime;

    /// <summary>Reads the cloud, and saves what came of it.</summary>
    public void LoadLatestCloud(LoadCompleted? then = null) => LoadLastSaveFileFromCloud((isLoaded, result, message) =>
    {
        if (isLoaded) SaveWhatCame();
        then?.Invoke(isLoaded, result, message);
    });

    public virtual void LoadLastSaveFileFromCloud(LoadCompleted then)
    {
        if (isThereAnInCompleteCloudCallbackThisSession)
        {
            then(false, CloudLoadResult.UnknownError, Busy);
            return;
        }
        startRequestTime = Clock.UtcNow;
        var handle = BeginRequest(() => then(false, CloudLoadResult.UnknownError, OtherPlayer));
        ReadDataFromCloudServer((error, data, code, information) => handle(() =>
        {
            var failure = Take(error, data, ref code);
            var message = failure ?? (string.IsNullOrEmpty(information) ? code.ToString() : information);
            if (failure is null) MarkReadSuccessful();
            else Explain(message);
            then(failure is null, code, message);
        }));
    }

    protected abstract void ReadDataFromCloudServer(OnReadDataCallback answer);
    protected abstract Comparison DetermineWhetherNeedsToMergeData(string newCloudData, KTRPlayerPrefs store);

    /// <summary>Returns what went wrong, or null.</summary>
    string? Take(bool error, string? data, ref CloudLoadResult code)
    {
        // Both are answers, whatever else is said of them.
        if (code == CloudLoadResult.ContainerDoesNotExist) ForgetCloudData();
        else if (code == CloudLoadResult.DataLoadedAndIsStale) ForgetSubmittedData();
        else if (error) return code.ToString();
        else if (BuildPlayerPrefsFromData(data) is not { } store)
        {
            code = CloudLoadResult.DataNotFoundOrInvalid;
            return "parse-error";
        }
        else if (!PutCopy(data!))
        {
            code = CloudLoadResult.StorageError;
            return "can't write to disk";
        }
        else HandleNewCloudData(data!, store);
        return null;
    }

    void MarkReadSuccessful()
    {
        lastTimeDataReadSuccessfully = KTRDateTime.Now;
        anyCloudReadWasSuccessfulThisSession = true;
    }

    void HandleNewCloudData(string newCloudData, KTRPlayerPrefs store)
    {
        var found = DetermineWhetherNeedsToMergeData(newCloudData, store);
        if (found.needsMerge) HandleLocalMergeOfData(store, found.cachedData);
        if (found.encounteredNewData) lastTimeDataLoadedThatIsNewToDevice = KTRDateTime.Now;
        if (found.hasDelayedSuccessfulSave) lastTimeDataSavedToCloudFromThisDevice = KTRDateTime.Now;
        SetLastConfirmedCloudData(newCloudData, store);
        ForgetSubmittedData();
    }

    void HandleLocalMergeOfData(KTRPlayerPrefs store, string? cachedData)
    {
        isPerformingMerge = true;
        Game.MergeNewDataFromCloud(store, BuildPlayerPrefsFromData(cachedData) ?? (lastCloudDataMergedHash == "" ? new(null) : FindCommon(store)));
        isPerformingMerge = false;
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.TreasureData, "CloudDataMergeSucceeded", new Dictionary<string, object?>
        {
            [KTRAnalyticsKeys.CLOUD_MERGE_DURATION] = (float)(Clock.UtcNow - startRequestTime).TotalMilliseconds,
        });
    }

    /// <summary>
    /// Stands in for the copy of the last merge when its file is damaged, or the cloud has lost it: compared with nothing, all that both
    /// sides have would count twice.
    /// </summary>
    static KTRPlayerPrefs FindCommon(KTRPlayerPrefs cloud)
    {
        using var here = new KTRPlayerPrefs(null);
        Game.SaveMyData(here);
        var common = new KTRPlayerPrefs(null);
        common.AddMissing(
            from entry in cloud.GetDictionary()
            join own in here.GetDictionary() on entry.Key equals own.Key
            select KeyValuePair.Create(entry.Key, IsMore(entry.Value, own.Value) ? own.Value : entry.Value));
        return common;

        static bool IsMore(object? one, object? other) =>
            one is IComparable number and not (string or bool) && one.GetType() == other?.GetType() && number.CompareTo(other) > 0;
    }
}
