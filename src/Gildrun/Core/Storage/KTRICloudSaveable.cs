namespace Gildrun.Core;

/// <summary>Something whose state follows the player to other devices.</summary>
public interface KTRICloudSaveable
{
    /// <summary>The second reader holds what the cloud had at the last merge, so that only later changes count.</summary>
    void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud);

    /// <summary>Writes what is carried over to the other edition of the game.</summary>
    void SaveFreeToTamskCloudData(KTRIStorageWriter writer);
}
