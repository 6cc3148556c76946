using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Keeps the player's copy on the game's server. The copy has a version that each write raises, and the server knows which computer wrote
/// which one; so a write is known again whose answer was lost.
/// </summary>
public sealed partial class KTRCloudSaveClientQVCloud : KTRCloudSaveClientBase
{
    const string KeyPrefix = "QVCloudSave";
    const string ChunkVersionKey = KeyPrefix + "LatestChunkVersion";
    const string ReadTimeKey = KeyPrefix + "LastTimeDataReadSuccessfully";
    const string NewDataTimeKey = KeyPrefix + "LastTimeNewDataLoaded";
    const string SaveTimeKey = KeyPrefix + "LastTimeDataSaved";
    const string CopyFile = "lastCloudSavedData.txt", SubmittedDataFile = "QVCloud_SubmittedData.txt";
    const string MigratedHashesPreference = KeyPrefix + "LastSentDataHashes";
    const char MIGRATED_LAST_SENT_DATA_HASHES_DELIMITER = ',';
    const double HoursBetweenSaves = 24;

    readonly KTRCloudServerHostedDeviceHistory deviceHistory = new("QVCloud_");
    readonly KnownCopies knownCopies = new();

    // That of the answer which is being handled, or 0.
    int localParsedChunkVersionFromInProgressRequest;

    /// <summary>The version that this computer knows; 0 for none.</summary>
    public int latestChunkVersion { get; private set; }

    public static KTRCloudSaveClientQVCloud? instance => KTRCloudSaveManager.instance.OrNull()?.GetClient<KTRCloudSaveClientQVCloud>();
    public static bool IsFeatureAvailable() => instance.Exists();

    /// <summary>They stay when the game is started without accounts.</summary>
    public static IEnumerable<string> Files => [.. CloudCopies.FilesFor(CopyFile), Path.Combine(Folders.Data, SubmittedDataFile)];

    // The window comes first.
    public override bool usesFrameDelayOnAppResume => true;
    protected override bool usesCompressedData => true;

    protected override string GetLastConfirmedRemoteOnCloudFilename() => CopyFile;
    protected override string GetSubmittedDataSentToCloudFilename() => SubmittedDataFile;
    protected override string GetCloudLastDataMergedHashKey() => KeyPrefix + "LastSavedDataHash";
    protected override string GetClientAnalyticsName() => "QV_Cloud";

    /// <summary>This game keeps it only for trials, where the server has an address.</summary>
    public override bool CheckIfShouldBeDestroyed() => cloudLoadURLs.value is null;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        deviceHistory.SaveMyData(writer);
        knownCopies.SaveMyData(writer);
        base.SaveMyData(writer);
        writer.SetInt(ChunkVersionKey, latestChunkVersion);
        writer.SetDateTime(ReadTimeKey, lastTimeDataReadSuccessfully);
        writer.SetDateTime(NewDataTimeKey, lastTimeDataLoadedThatIsNewToDevice);
        writer.SetDateTime(SaveTimeKey, lastTimeDataSavedToCloudFromThisDevice);
        SavePrompts(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        deviceHistory.LoadMyData(reader);
        knownCopies.LoadMyData(reader);
        // What an earlier version has sent from this computer.
        knownCopies.Add(Preferences.GetText(MigratedHashesPreference)!.Split(MIGRATED_LAST_SENT_DATA_HASHES_DELIMITER, StringSplitOptions.RemoveEmptyEntries));
        base.LoadMyData(reader);
        latestChunkVersion = reader.GetInt(ChunkVersionKey, 0);
        lastTimeDataLoadedThatIsNewToDevice = reader.GetDateTime(NewDataTimeKey, default);
        lastTimeDataReadSuccessfully = reader.GetDateTime(ReadTimeKey, lastTimeDataLoadedThatIsNewToDevice);
        lastTimeDataSavedToCloudFromThisDevice = reader.GetDateTime(SaveTimeKey, default);
        LoadPrompts(reader);
    }

    public override void ForgetCloudData()
    {
        base.ForgetCloudData();
        latestChunkVersion = 0;
        knownCopies.Clear();
        ClearAllMigratedPendingSentHashes();
    }

    protected override bool HasSubmittedData() => base.HasSubmittedData() && deviceHistory.HasSubmittedChunkVersion();

    protected override void MarkSubmission() => deviceHistory.SetSubmittedChunkVersion(latestChunkVersion + 1);

    protected override void ForgetSubmittedData()
    {
        // A slow server may still take it.
        if (submittedDataSentToCloud is { } sent) knownCopies.Add(sent);
        base.ForgetSubmittedData();
        deviceHistory.ClearSubmittedData();
    }

    protected override void SetLastConfirmedCloudData(string text, KTRIStorageReader? content)
    {
        base.SetLastConfirmedCloudData(text, content);
        if (content is not null) knownCopies.Add(KnownCopies.In(content));
        knownCopies.Add(text);
        latestChunkVersion = Math.Max(latestChunkVersion, localParsedChunkVersionFromInProgressRequest);
        ClearAllMigratedPendingSentHashes();
    }

    /// <summary>Once a day, or after each win while another computer is in use, too.</summary>
    protected override bool ShouldSaveCloudDataWithRules() =>
        (KTRDateTime.Now - lastTimeDataLoadedThatIsNewToDevice).TotalHours < HoursBetweenSaves
        || (KTRDateTime.Now - lastTimeDataSavedToCloudFromThisDevice).TotalHours >= HoursBetweenSaves;

    protected override Comparison DetermineWhetherNeedsToMergeData(string newCloudData, KTRPlayerPrefs store)
    {
        var hasArrived = HasSubmittedData() && HasArrived(newCloudData, store);
        var isUnseen = !knownCopies.Contains(newCloudData);
        return new(isUnseen, hasArrived ? submittedDataSentToCloud : lastConfirmedRemoteOnCloud, isUnseen && newCloudData != submittedDataSentToCloud, hasArrived);
    }

    /// <summary>Whether the copy is the one that was sent, or was built on it.</summary>
    bool HasArrived(string newCloudData, KTRPlayerPrefs store)
    {
        var before = KnownCopies.In(store);
        if (newCloudData == submittedDataSentToCloud || before.Contains(submittedDataSentToCloud!)) return true;

        // Only where the list ends, the server's word must do: a computer with a copy of the data folder has the same name there.
        var submitted = deviceHistory.submittedChunkVersion;
        return localParsedChunkVersionFromInProgressRequest - submitted > before.Count
            && deviceHistory.RetrieveLastSuccessfulChunkVersionOnCloudForThisDevice() == submitted;
    }

    static void ClearAllMigratedPendingSentHashes()
    {
        if (Preferences.Has(MigratedHashesPreference)) Preferences.Delete(MigratedHashesPreference);
    }
}
