/*
 * Counts the cans that a player has, has used and has earned. An award raises unused and earned
 * alike, and spending moves one can from unused to used, so earned stays the sum of the other two;
 * MergeWith sets it to that sum again.
 */
namespace Gildrun.Events;

// What the player waters with.
public sealed partial class KTRRoyalGardenEventInstance
{
    /// <summary>What a win brings in this week, whatever changes meanwhile.</summary>
    public int wateringCansAwardedGameWin { get; private set; } = KTRRoyalGardenAwardedCansConfig.wateringCansAwardedGameWin;
    public int wateringCansAwardedDCWin { get; private set; } = KTRRoyalGardenAwardedCansConfig.wateringCansAwardedDCWin;

    public int unusedWateringCans { get; private set; }
    protected override int Unused => unusedWateringCans;

    public int cansUsedCurrentTier { get; private set; }
    public int totalCansUsedCurrentEvent { get; private set; }
    public int totalCansEarnedCurrentEvent { get; private set; }

    /// <summary>The first cans of a new week.</summary>
    public void UpdateWateringCansAwarded(int forWin, int forDay)
    {
        (wateringCansAwardedGameWin, wateringCansAwardedDCWin) = (forWin, forDay);
        // Adds to what is there, so a second call in the same week would bring the 5 cans again.
        AwardWateringCans(KTRRoyalGardenAwardedCansConfig.startingWateringCans);
    }

    public void AwardWateringCans(int count)
    {
        unusedWateringCans += count;
        totalCansEarnedCurrentEvent += count;
    }

    public void SpendWateringCan()
    {
        // Needs a can to spend: with 0 left, the count would become -1.
        unusedWateringCans--;
        cansUsedCurrentTier++;
        totalCansUsedCurrentEvent++;
    }
}
