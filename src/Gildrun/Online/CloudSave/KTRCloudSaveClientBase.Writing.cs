using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using static Gildrun.Core.KTRGameManagerBase;

namespace Gildrun.Online;

// What is here goes out. Copy and save belong together: a program that ends between any two of these steps goes on from the last one that
// the save on the disk knows of, and counts nothing twice.
public abstract partial class KTRCloudSaveClientBase
{
    bool isSubmittedFileThere;

    CloudCopies Copies => field ??= new(GetLastConfirmedRemoteOnCloudFilename());

    string SubmittedFile => Path.Combine(Folders.Data, GetSubmittedDataSentToCloudFilename());

    /// <summary>What the cloud held when it was last heard of.</summary>
    protected string? lastConfirmedRemoteOnCloud => Copies.Text;

    /// <summary>By this the copy of the cloud is known again; empty when there is none.</summary>
    protected string lastCloudDataMergedHash => Copies.Hash;

    /// <summary>What was sent and never confirmed.</summary>
    protected string? submittedDataSentToCloud { get; private set; }

    protected virtual bool HasSubmittedData() => !string.IsNullOrEmpty(submittedDataSentToCloud);
    protected virtual bool ShouldSaveCloudDataWithRules() => true;

    /// <summary>Notes in the saved state that it is about to be sent.</summary>
    protected virtual void MarkSubmission() { }
    protected abstract void WriteDataToCloudServer(OnWriteDataCallback answer);

    /// <summary>False when nothing may be sent now; then nobody is called.</summary>
    public virtual bool SaveCurrentDataToCloud(CloudSaveType cloudRules, Action? then = null)
    {
        if ((FindRefusal(cloudRules) ?? Submit()) is { } refusal)
        {
            Explain(refusal);
            return false;
        }
        var handle = BeginRequest(then);
        WriteDataToCloudServer((error, information) => handle(() =>
        {
            if (!HasSubmittedData()) (error, information) = (true, "Lost Submitted Data");
            if (error) HandleNotWritten(information ?? "");
            else HandleDidSuccessfullyWriteToServer();
            then?.Invoke();
        }));
        return true;
    }

    /// <summary>Reads the copies to which the loaded save belongs.</summary>
    public void LoadFilesFromDisk()
    {
        Copies.Load();
        submittedDataSentToCloud = CloudCopies.Read(SubmittedFile);
        isSubmittedFileThere = submittedDataSentToCloud is not null;
    }

    /// <summary>The cloud has nothing of this player's any more, or the player is another one.</summary>
    public virtual void ForgetCloudData()
    {
        Copies.Hash = "";
        ForgetSubmittedData();
        lastTimeDataReadSuccessfully = lastTimeDataLoadedThatIsNewToDevice = lastTimeDataSavedToCloudFromThisDevice = default;
    }

    public void DeleteAllCachedAndSubmittedDataOnDisk()
    {
        ForgetCloudData();
        KTRFileSaveLoad.Delete([.. Copies.Files, SubmittedFile]);
    }

    /// <summary>Corrects what later merges compare with, after the same was corrected here.</summary>
    public virtual void ApplyGivenResetOnCachedFiles(Action<KTRPlayerPrefs>? onReset)
    {
        if (BuildPlayerPrefsFromData(lastConfirmedRemoteOnCloud) is not { } store) return;

        onReset.InvokeNullCheck(store);
        var text = usesCompressedData ? store.SerializeAndCompress() : store.SerializeAndEncrypt();
        if (!PutCopy(text)) return;

        Copies.Take(text);
        SaveAllFilesAndDataToDisk();
    }

    /// <param name="content">Null when it was written here.</param>
    protected virtual void SetLastConfirmedCloudData(string text, KTRIStorageReader? content) => Copies.Take(text);
    protected virtual void ForgetSubmittedData() => submittedDataSentToCloud = null;

    /// <summary>Most often there is no news, and a save at once would be felt.</summary>
    void SaveWhatCame()
    {
        if (Copies.IsNewerWaiting || isSubmittedFileThere && submittedDataSentToCloud is null) SaveAllFilesAndDataToDisk();
        else Game.SaveSoon();
    }

    /// <summary>Only when the save stands, the files go that older saves needed.</summary>
    bool SaveAllFilesAndDataToDisk()
    {
        if (!Game.SaveNow()) return false;

        Copies.Settle();
        if (submittedDataSentToCloud is not null || !isSubmittedFileThere) return true;

        KTRFileSaveLoad.Delete([SubmittedFile]);
        isSubmittedFileThere = false;
        return true;
    }

    bool PutCopy(string text) => (!Copies.IsNewerWaiting || SaveAllFilesAndDataToDisk()) && Copies.Put(text);

    string? FindRefusal(CloudSaveType cloudRules)
    {
        if (cloudRules == CloudSaveType.DontSave) return "[KTRAuth] Unable to write save file to cloud as rules say don't save";
        if (cloudRules == CloudSaveType.SaveWithoutLoading && restrictCloudSaveDuringAds && KTRAdManager.instance.OrNull() is { isShowingAd: true })
            return "[KTRAuth] Not saving data because we are restricted by game implementation";
        if (cloudRules == CloudSaveType.SaveWithRules && !ShouldSaveCloudDataWithRules()) return "[KTRAuth] Not saving data because rules wouldn't allow it";
        if (isThereAnInCompleteCloudCallbackThisSession) return "[KTRAuth] Unable to write save file to cloud as locked by active request";
        if (requiresSuccessfulReadDuringSessionBeforeWriting && !anyCloudReadWasSuccessfulThisSession)
            return "[KTRAuth] Unable to write save file to cloud as no read has been successful";
        return HasSubmittedData() ? "[KTRAuth] Unable to send data for this write" : null;
    }

    /// <summary>What is sent is what the save holds, so that neither can be ahead of the other. Returns what went wrong, or null.</summary>
    string? Submit()
    {
        MarkSubmission();
        if (SaveAllFilesAndDataToDisk())
        {
            var text = BuildDataStringFromAppState();
            if (CloudCopies.Write(SubmittedFile, text))
            {
                (submittedDataSentToCloud, isSubmittedFileThere) = (text, true);
                return null;
            }
        }
        ForgetSubmittedData();
        return "[KTRAuth] Unable to write to disk, delaying writing";
    }

    void HandleDidSuccessfullyWriteToServer()
    {
        // Else the next read finds it there.
        if (!PutCopy(submittedDataSentToCloud!)) return;

        lastTimeDataSavedToCloudFromThisDevice = KTRDateTime.Now;
        SetLastConfirmedCloudData(submittedDataSentToCloud!, content: null);
        ForgetSubmittedData();
        SaveAllFilesAndDataToDisk();
    }

    /// <summary>What was sent is kept: it may have arrived all the same.</summary>
    void HandleNotWritten(string reason)
    {
        Explain(reason);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, "CloudSyncFailed", KTRAnalyticsKeys.CLOUD_SAVE_FAILURE_REASON_PARAM_KEY, reason);
    }
}
