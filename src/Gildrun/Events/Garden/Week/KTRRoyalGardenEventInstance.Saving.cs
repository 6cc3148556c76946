/*
 * Saves a week's finished gardens, its current one and its cans, and loads them again. The
 * finished gardens are stored as a count and one prefix each; KeepCans serves both directions, so
 * the keys of the cans stand in one place.
 */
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
        KeepCans(new(writer));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Loading adds to the list, so gardens already in it would appear twice.
        completedGardensGameData.Clear();
        // No more gardens are read than the event has levels: a stored 5 with 3 levels loads
        // indices 0 to 2. Without a stored count there are none.
        var completed = Math.Min(reader.GetInt(GARDEN_INDEX_KEY, 0), GetNumberOfLevelsInEvent());
        for (var i = 0; i < completed; i++)
        {
            var garden = new KTRRoyalGardenMiniGameData();
            reader.LoadMyDataWithPrefix(garden, CompletedGardenPrefix(i));
            completedGardensGameData.Add(garden);
        }
        reader.LoadMyDataWithPrefix(gardenGameData, CURRENT_GARDEN_PREFIX);
        KeepCans(new(reader));
    }

    void KeepCans(KeptValues kept)
    {
        // Hands in the present value and takes back what Keep returns, whether kept was made from
        // a writer or a reader. A new count needs such a line to be stored.
        unusedWateringCans = kept.Keep("UnusedWateringCans", unusedWateringCans);
        cansUsedCurrentTier = kept.Keep("RoyalGardenCansUsedCurrentTier", cansUsedCurrentTier);
        totalCansUsedCurrentEvent = kept.Keep("RoyalGardenTotalCansUsedCurrentEvent", totalCansUsedCurrentEvent);
        totalCansEarnedCurrentEvent = kept.Keep("RoyalGardenTotalCansEarnedCurrentEvent", totalCansEarnedCurrentEvent);
        wateringCansAwardedGameWin = kept.Keep("RoyalGardenCansAwarded_GameWin", wateringCansAwardedGameWin, wateringCansAwardedGameWin);
        wateringCansAwardedDCWin = kept.Keep("RoyalGardenCansAwarded_DCWin", wateringCansAwardedDCWin, wateringCansAwardedDCWin);
    }

    /// <summary>
    /// The index keeps the gardens apart, as in "RoyalGardenCompletedGameData0." for the first.
    /// With another text here, gardens saved earlier would not be found.
    /// </summary>
    static string CompletedGardenPrefix(int index) => $"RoyalGardenCompletedGameData{index}.";
}
