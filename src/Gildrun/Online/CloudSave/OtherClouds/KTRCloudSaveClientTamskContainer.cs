/*
 * Gives each write a random id, filed under this device in the history that is saved with the
 * state. When a copy comes in, the id listed there for this device is compared with the one held
 * here, which tells whether a pending write arrived. That decides which earlier data the copy is
 * compared with.
 */
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// The container of the edition that players subscribe to. Each copy names the write by which it came, so that one is known again whose
/// answer was lost.
/// </summary>
public sealed class KTRCloudSaveClientTamskContainer : KTRCloudSaveClientAppleCloudKit
{
    readonly KTRCloudDeviceHistory deviceHistory = new("AppleCloud_");

    protected override string GetLastConfirmedRemoteOnCloudFilename() => "cachedCloudData.txt";
    protected override string GetSubmittedDataSentToCloudFilename() => "AppleCloud_SubmittedCloudData.txt";
    protected override string GetCloudLastDataMergedHashKey() => "lastCloudDataMergedHash";
    protected override string GetClientAnalyticsName() => "Apple_Tamsk_Cloud";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        deviceHistory.SaveMyData(writer);
        base.SaveMyData(writer);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        deviceHistory.LoadMyData(reader);
        base.LoadMyData(reader);
    }

    protected override bool HasSubmittedData() => base.HasSubmittedData() && deviceHistory.GetLastTransactionSentOnThisDevice() is not null;

    protected override void MarkSubmission() => deviceHistory.SetLastTransactionForThisDevice(Guid.NewGuid().ToString());

    protected override Comparison DetermineWhetherNeedsToMergeData(string newCloudData, KTRPlayerPrefs store)
    {
        var isUnseen = lastCloudDataMergedHash != KTRUtil.CalcMD5(newCloudData);
        if (!HasSubmittedData()) return new(isUnseen, lastConfirmedRemoteOnCloud, encounteredNewData: isUnseen);

        // If this device last filed T2 and the copy lists T2 for it, the write arrived, even if
        // another device has written since, so the submitted data is the shared base. If it lists
        // T1 or nothing, the last confirmed copy remains the base.
        return deviceHistory.GetLastTransactionSentOnThisDevice() == deviceHistory.RetrieveLastTransactionFromCloudForThisDevice(store)
            ? new(true, submittedDataSentToCloud, submittedDataSentToCloud != newCloudData, hasDelayedSuccessfulSave: true)
            : new(true, lastConfirmedRemoteOnCloud, isUnseen);
    }
}
