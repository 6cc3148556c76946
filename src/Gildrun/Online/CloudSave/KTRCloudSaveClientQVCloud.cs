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
        KeepPrompts(new(writer));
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
        KeepPrompts(new(reader));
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
        // It is a lower one when the server has lost some.
        if (localParsedChunkVersionFromInProgressRequest > 0) latestChunkVersion = localParsedChunkVersionFromInProgressRequest;
        ClearAllMigratedPendingSentHashes();
    }

    /// <summary>Once a day, or after each win while another computer is in use, too.</summary>
    protected override bool ShouldSaveCloudDataWithRules() =>
        (KTRDateTime.Now - lastTimeDataLoadedThatIsNewToDevice).TotalHours < HoursBetweenSaves
        || (KTRDateTime.Now - lastTimeDataSavedToCloudFromThisDevice).TotalHours >= HoursBetweenSaves;

    /// <summary>The new copy is compared with the last one known here on which it was built.</summary>
    protected override Comparison DetermineWhetherNeedsToMergeData(string newCloudData, KTRPlayerPrefs store)
    {
        var before = KnownCopies.In(store);
        var isUnseen = !knownCopies.Contains(newCloudData);
        var isSubmitted = HasSubmittedData() && newCloudData == submittedDataSentToCloud;
        var submittedVersion = deviceHistory.submittedChunkVersion;
        // A computer with a copy of the data folder has the same name at the server, whose word counts only where the list says nothing.
        var hasArrived = isSubmitted || HasSubmittedData() && (IsBuiltOn(submittedDataSentToCloud!, submittedVersion)
            ?? deviceHistory.RetrieveLastSuccessfulChunkVersionOnCloudForThisDevice() == submittedVersion);
        var shared = hasArrived ? submittedDataSentToCloud
            : lastConfirmedRemoteOnCloud is { } confirmed && IsBuiltOn(confirmed, latestChunkVersion) != false ? confirmed : null;
        return new(isUnseen, shared, encounteredNewData: isUnseen && !isSubmitted, hasArrived);

        // Null for a copy that is older than the list.
        bool? IsBuiltOn(string copy, long version) =>
            before.Contains(copy) ? true : localParsedChunkVersionFromInProgressRequest - version > before.Count ? null : false;
    }

    static void ClearAllMigratedPendingSentHashes()
    {
        if (Preferences.Has(MigratedHashesPreference)) Preferences.Delete(MigratedHashesPreference);
    }
}
