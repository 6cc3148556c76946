/*
 * Merges the player's progress with that of another device, using the data last seen in the cloud
 * as the common starting point. Experience is compared as a total from the very beginning, and the
 * local gain since then is added to the cloud's total. Title and gender are chosen afterwards by
 * KTRDataMergeReader.
 */
using Gildrun.Core;

namespace Gildrun.Progression;

// What other devices of the same player have gained is added, and nothing is taken away.
public sealed partial class KTRPlayerProfile : KTRICloudSaveable
{
    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader? prevDataFromCloud)
    {
        var manager = KTRProgressionManager.instance;
        var (cloud, previous) = (Read(newDataFromCloud), Read(prevDataFromCloud));
        // Read would turn a missing title into 0, so the key is read here with -1, which counts as
        // having had the newest title.
        var previousTitle = prevDataFromCloud?.GetInt(PROGRESSION_TITLE_ID_KEY, -1) ?? -1;
        var previousWasNewest = previousTitle < 0 || IsNewest(previousTitle, previous.progressionLevel);

        var (local, before) = (manager.GetTotalPlayerExp(), TotalExp(previous));
        // With 500 before, 700 here and 900 in the cloud, the result is 900 + 200 = 1100, so 400
        // are added. The result is never below local, so the unsigned subtraction that follows
        // can't wrap.
        var merged = local >= before ? Math.Max(local, TotalExp(cloud) + local - before) : local;
        manager.AddExpToPlayer(merged - local, doQueueDelta: false, allowUpdateNewTitleList: false);

        var merge = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud);
        var isNewest = IsNewest(progressionTitleID, progressionLevel);
        var cloudIsNewest = IsNewest(cloud.progressionTitleID, cloud.progressionLevel);
        if (merge.GetSelectionMergeValue(isNewest, cloudIsNewest, previousWasNewest))
            progressionTitleID = manager.GetNewestTitleForLevel(progressionLevel)?.titleID ?? progressionTitleID;
        else if (!isNewest && !cloudIsNewest)
            progressionTitleID = merge.GetSelectionMergeValue(progressionTitleID, cloud.progressionTitleID, previousTitle);
        else if (isNewest) progressionTitleID = cloud.progressionTitleID;
        progressionTitleGender = merge.GetSelectionMergeValue(progressionTitleGender, cloud.progressionTitleGender, previous.progressionTitleGender);

        bool IsNewest(int title, uint level) => manager.GetNewestTitleForLevel(level)?.titleID == title;
        uint TotalExp(KTRPlayerProfile profile) => manager.GetTotalExperiencePointsNeededForLevel(profile.progressionLevel) + profile.progressionExp;
    }

    static KTRPlayerProfile Read(KTRIStorageReader? reader)
    {
        // Without a reader this stays a profile at level 1 with no experience.
        var profile = new KTRPlayerProfile { progressionLevel = 1 };
        if (reader is not null) profile.LoadMyData(reader);
        profile.progressionLevel = Math.Min(profile.progressionLevel, KTRProgressionManager.HighestRestoredLevel);
        return profile;
    }
}
