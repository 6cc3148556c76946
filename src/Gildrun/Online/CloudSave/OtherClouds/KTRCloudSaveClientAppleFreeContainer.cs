using Gildrun.Core;
using Gildrun.Game;
using static Gildrun.Core.KTRGameManagerBase;

namespace Gildrun.Online;

/// <summary>The container of the free edition, out of which the one that players subscribe to takes over their progress. It is only written.</summary>
public sealed class KTRCloudSaveClientAppleFreeContainer : KTRCloudSaveClientAppleCloudKit
{
    const string ConfirmKey = "needsToConfirmMergeDataFromFreeToTamsk";

    /// <summary>The other edition has still to ask its player. Only carried along here.</summary>
    public bool needsToConfirmMergeDataFromFreeToTamsk { get; private set; } = true;

    protected override bool usesCompressedData => true;
    protected override bool requiresSuccessfulReadDuringSessionBeforeWriting => false;

    protected override string GetLastConfirmedRemoteOnCloudFilename() => "cachedFreeCloudData.txt";
    protected override string GetSubmittedDataSentToCloudFilename() => "minimizedCloudData.txt";
    protected override string GetCloudLastDataMergedHashKey() => "lastFreeCloudDataMergedHash";
    protected override string GetClientAnalyticsName() => "Apple_Free_Cloud";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(ConfirmKey, needsToConfirmMergeDataFromFreeToTamsk);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        needsToConfirmMergeDataFromFreeToTamsk = reader.GetBool(ConfirmKey, true);
    }

    public override void LoadLatestAndSaveToCloud(CloudSaveType cloudRules, Action? then = null)
    {
        if (!SaveCurrentDataToCloud(cloudRules, then)) then?.Invoke();
    }

    public override void LoadLastSaveFileFromCloud(LoadCompleted then) =>
        then(false, CloudLoadResult.UnknownError, "Unable to load Tamsk save file from iCloud due to access permissions");

    public override bool SaveCurrentDataToCloud(CloudSaveType cloudRules, Action? then = null) =>
        cloudRules != CloudSaveType.SaveForAccountSwitch && base.SaveCurrentDataToCloud(cloudRules, then);

    public override void ApplyGivenResetOnCachedFiles(Action<KTRPlayerPrefs>? onReset) { }

    /// <summary>Only what another edition can take over, in a store of its own.</summary>
    protected override string BuildDataStringFromAppState()
    {
        using var progress = new KTRPlayerPrefs(null);
        GameManager.instance.SaveFreeToTamskCloudData(progress);
        return progress.SerializeAndCompress();
    }

    protected override Comparison DetermineWhetherNeedsToMergeData(string newCloudData, KTRPlayerPrefs store) =>
        new(true, lastConfirmedRemoteOnCloud, encounteredNewData: true);
}
