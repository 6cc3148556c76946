using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRRoyalGardenEventInstance
{
    const string GARDEN_INDEX_KEY = "GardenIndex";
    const string CURRENT_GARDEN_PREFIX = "RoyalGardenGameData.";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(GARDEN_INDEX_KEY, completedGardensGameData.Count);
        for (var i = 0; i < completedGardensGameData.Count; i++) writer.SaveMyDataWithPrefix(completedGardensGameData[i], CompletedGardenPrefix(i));
        writer.SaveMyDataWithPrefix(gardenGameData, CURRENT_GARDEN_PREFIX);
        writer.SetInt("UnusedWateringCans", unusedWateringCans);
        writer.SetInt("RoyalGardenCansUsedCurrentTier", cansUsedCurrentTier);
        writer.SetInt("RoyalGardenTotalCansUsedCurrentEvent", totalCansUsedCurrentEvent);
        writer.SetInt("RoyalGardenTotalCansEarnedCurrentEvent", totalCansEarnedCurrentEvent);
        writer.SetInt("RoyalGardenCansAwarded_GameWin", wateringCansAwardedGameWin);
        writer.SetInt("RoyalGardenCansAwarded_DCWin", wateringCansAwardedDCWin);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        completedGardensGameData.Clear();
        var completed = Math.Min(reader.GetInt(GARDEN_INDEX_KEY, 0), GetNumberOfLevelsInEvent());
        for (var i = 0; i < completed; i++)
        {
            var garden = new KTRRoyalGardenMiniGameData();
            reader.LoadMyDataWithPrefix(garden, CompletedGardenPrefix(i));
            completedGardensGameData.Add(garden);
        }
        reader.LoadMyDataWithPrefix(gardenGameData, CURRENT_GARDEN_PREFIX);
        unusedWateringCans = reader.GetInt("UnusedWateringCans", 0);
        cansUsedCurrentTier = reader.GetInt("RoyalGardenCansUsedCurrentTier", 0);
        totalCansUsedCurrentEvent = reader.GetInt("RoyalGardenTotalCansUsedCurrentEvent", 0);
        totalCansEarnedCurrentEvent = reader.GetInt("RoyalGardenTotalCansEarnedCurrentEvent", 0);
        wateringCansAwardedGameWin = reader.GetInt("RoyalGardenCansAwarded_GameWin", wateringCansAwardedGameWin);
        wateringCansAwardedDCWin = reader.GetInt("RoyalGardenCansAwarded_DCWin", wateringCansAwardedDCWin);
    }

    static string CompletedGardenPrefix(int index) => $"RoyalGardenCompletedGameData{index}.";
}
