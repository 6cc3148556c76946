using Gildrun.Engagement;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    bool isDataDeleted;

    /// <summary>Deletes all that is kept of the player. A feature with files of its own deletes them here, too.</summary>
    /// <param name="argAllowSaving">Off: the game is about to close, and leaves nothing behind.</param>
    public virtual void DeleteGameData(bool argAllowSaving)
    {
        SetSavingIsAllowed(argAllowSaving);
        isDataDeleted = true;
        KTRFileSaveLoad.DeleteAllFilesOnDiskInKnownDirectories();
        KTRPlayerPrefsSaveLoad.DeleteKnownPlayerDataFromPlayerPrefs();
        KTRUserDataRightsFlags.DeleteNativeData();
        IConsentPlatform.Current?.Reset();
        KTRAnalyticsManager.instance.ForgetPlayer();
        CrashReporter.DeleteReports();
    }

    // Until the game closes, it goes on to report what happens.
    void DeleteWhatCameSince()
    {
        if (!isDataDeleted || savingIsAllowed) return;

        DeleteGameData(argAllowSaving: false);
        CrashReporter.DeleteReportsForGood();
    }
}
