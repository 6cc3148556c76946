using Gildrun.Core;
using Gildrun.Game;
using static Gildrun.Core.KTRGameManagerBase;

namespace Gildrun.Online;

/// <summary>
/// Keeps a copy of the whole saved state in one cloud, and brings in what other computers have added to it. How the cloud is asked, and
/// what in its copy is new, the classes derived from this one know.
/// </summary>
public abstract partial class KTRCloudSaveClientBase : Component, KTRISaveable
{
    /// <summary>What came of a read.</summary>
    public enum CloudLoadResult
    {
        DataLoadedSuccessfully = 0, DataNotFoundOrInvalid = 1, RestRequestFailed = 2,
        /// <summary>The cloud has nothing that this computer doesn't know.</summary>
        DataLoadedAndIsStale = 3,
        NotLoggedIn = 4,
        /// <summary>The cloud has no copy of this player's.</summary>
        ContainerDoesNotExist = 10,
        StorageError = 11, UnknownError = 12, DebugError = 100,
    }

    /// <summary>Hears whether a read succeeded, what came of it, and why.</summary>
    public delegate void LoadCompleted(bool isLoaded, CloudLoadResult result, string message);

    protected delegate void OnReadDataCallback(bool error, string? data, CloudLoadResult code, string? information);
    protected delegate void OnWriteDataCallback(bool error, string? information);

    const string OtherPlayer = "The player is another one now";
    const string Busy = "Unable to read file from cloud due to being busy with an active request";

    // A read or a write is under way. There is but one at a time.
    bool isThereAnInCompleteCloudCallbackThisSession;
    Action? afterRequest;

    // An answer that was meant for another player counts for nothing.
    int playersSoFar;

    /// <summary>Since the start, or since the player came back to the window.</summary>
    protected bool anyCloudReadWasSuccessfulThisSession { get; private set; }

    public DateTime lastTimeDataReadSuccessfully { get; protected set; }

    /// <summary>When another computer's progress last came in.</summary>
    public DateTime lastTimeDataLoadedThatIsNewToDevice { get; protected set; }
    public DateTime lastTimeDataSavedToCloudFromThisDevice { get; protected set; }

    /// <summary>What comes into the game now comes from this cloud.</summary>
    public bool isPerformingMerge { get; private set; }

    public virtual bool usesFrameDelayOnAppResume => false;
    protected virtual bool usesCompressedData => false;
    protected virtual bool requiresSuccessfulReadDuringSessionBeforeWriting => true;
    protected virtual bool restrictCloudSaveDuringAds => false;

    protected abstract string GetLastConfirmedRemoteOnCloudFilename();
    protected abstract string GetSubmittedDataSentToCloudFilename();
    protected abstract string GetCloudLastDataMergedHashKey();
    protected abstract string GetClientAnalyticsName();

    /// <summary>Whether this game does without the cloud.</summary>
    public virtual bool CheckIfShouldBeDestroyed() => true;

    public virtual void DoFirstUpdate() { }

    public virtual void SaveMyData(KTRIStorageWriter writer) => writer.SetString(GetCloudLastDataMergedHashKey(), Copies.Hash);

    public virtual void LoadMyData(KTRIStorageReader reader) => Copies.Hash = reader.GetString(GetCloudLastDataMergedHashKey(), "")!;

    /// <summary>Nothing is written until another read has succeeded: meanwhile another computer may have been there.</summary>
    public void ClearAnyThisSessionCloudLoadWasSuccessful() => anyCloudReadWasSuccessfulThisSession = false;

    /// <summary>Reads the cloud if the rule says so, and writes what is here now.</summary>
    /// <param name="then">Comes in any case, once all has been answered.</param>
    public virtual void LoadLatestAndSaveToCloud(CloudSaveType cloudRules, Action? then = null)
    {
        if (cloudRules is CloudSaveType.SaveForAccountSwitch or CloudSaveType.SaveWithoutLoading && isThereAnInCompleteCloudCallbackThisSession)
        {
            // The player leaves the account, or the window. There may be no later save.
            afterRequest += () => LoadLatestAndSaveToCloud(cloudRules, then);
            return;
        }
        if (cloudRules == CloudSaveType.SaveWithoutLoading) Write();
        else if (cloudRules == CloudSaveType.DontSave) then?.Invoke();
        else LoadLastSaveFileFromCloud((isLoaded, _, _) =>
        {
            if (isLoaded) Write();
            else then?.Invoke();
        });

        void Write()
        {
            if (SaveCurrentDataToCloud(cloudRules, then)) return;

            SaveWhatCame();
            then?.Invoke();
        }
    }

    /// <summary>Another player's copy is read and written from now on.</summary>
    public void OnGamePlayerIDChanged()
    {
        playersSoFar++;
        isThereAnInCompleteCloudCallbackThisSession = anyCloudReadWasSuccessfulThisSession = false;
        ForgetCloudData();
    }

    /// <summary>Parses a copy; null when there is none, or it is damaged.</summary>
    protected KTRPlayerPrefs? BuildPlayerPrefsFromData(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;

        var store = new KTRPlayerPrefs(null);
        try
        {
            return (usesCompressedData ? store.DecompressAndDeserialize(text) : store.DecryptAndDeserialize(text)) ? store : null;
        }
        // Whatever a server may send.
        catch (Exception exception)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    /// <summary>What the last save has written, for the cloud.</summary>
    protected virtual string BuildDataStringFromAppState() => usesCompressedData
        ? KTRStorageManager.instance.GetSerializedAndCompressedPlayerPrefs()
        : KTRStorageManager.instance.GetBlobFromStorageWriter();

    /// <summary>Returns what handles the answer: once the table rests, since what comes in changes it, and is saved with it.</summary>
    /// <param name="forAnother">In place of that, when the player is another one by then.</param>
    Action<Action> BeginRequest(Action? forAnother)
    {
        isThereAnInCompleteCloudCallbackThisSession = true;
        var player = playersSoFar;
        return handle => Game.WhenAtRest(() =>
        {
            if (player == playersSoFar)
            {
                isThereAnInCompleteCloudCallbackThisSession = false;
                handle();
            }
            else forAnother?.Invoke();
            ContinueAfterRequest();
        });
    }

    void ContinueAfterRequest()
    {
        if (isThereAnInCompleteCloudCallbackThisSession) return;

        var next = afterRequest;
        afterRequest = null;
        next?.Invoke();
    }

    void Explain(string message) => Log.Info($"{GetClientAnalyticsName()}: {message}");

    static GameManager Game => GameManager.instance;
}
