namespace Gildrun.Online;

/// <summary>The cloud that a phone's maker keeps for each program, in containers. Only programs on such a phone reach it: here every request fails.</summary>
public abstract class KTRCloudSaveClientAppleCloudKit : KTRCloudSaveClientBase
{
    protected override void ReadDataFromCloudServer(OnReadDataCallback answer) => answer(true, null, CloudLoadResult.UnknownError, null);
    protected override void WriteDataToCloudServer(OnWriteDataCallback answer) => answer(true, null);
}
