using Gildrun.Screens;

namespace Gildrun.Events;

// What the player waters with.
public sealed partial class KTRRoyalGardenEventInstance
{
    static KTRRoyalGardenEventsManager Manager => KTRRoyalGardenEventsManager.instance;

    /// <summary>What a win brings in this week, whatever changes meanwhile.</summary>
    public int wateringCansAwardedGameWin { get; private set; } = KTRRoyalGardenAwardedCansConfig.wateringCansAwardedGameWin;
    public int wateringCansAwardedDCWin { get; private set; } = KTRRoyalGardenAwardedCansConfig.wateringCansAwardedDCWin;

    public int unusedWateringCans { get; private set; }
    public int cansUsedCurrentTier { get; private set; }
    public int totalCansUsedCurrentEvent { get; private set; }
    public int totalCansEarnedCurrentEvent { get; private set; }

    /// <summary>Cans that are still on their way into the event's button count as not there.</summary>
    public int badgeNumberOffset { get; set; }

    /// <summary>The first cans of a new week.</summary>
    public void UpdateWateringCansAwarded(int forWin, int forDay)
    {
        (wateringCansAwardedGameWin, wateringCansAwardedDCWin) = (forWin, forDay);
        AwardWateringCans(KTRRoyalGardenAwardedCansConfig.startingWateringCans);
    }

    public void AwardWateringCans(int count)
    {
        unusedWateringCans += count;
        totalCansEarnedCurrentEvent += count;
    }

    public void SpendWateringCan()
    {
        unusedWateringCans--;
        cansUsedCurrentTier++;
        totalCansUsedCurrentEvent++;
    }

    // Whoever knows the garden sees its cans beside the table, however new.
    public override bool ShouldShowPlayfieldButtonDuringSuppression() => Manager.hasViewedRoyalGardenScreen && Manager.IsPlayingEventDeal();
    public override bool ShouldShowPlayfieldButtonDuringFTUE() => ShouldShowPlayfieldButtonDuringSuppression();
    public override bool ShouldShowPlayfieldButtonForWinSequence() => UIManager.instance.AreEarnedCansShown;
    public override int GetEventHubBadgeNumber() => IsEventCompleted() ? 0 : GetPlayfieldButtonBadgeNumber();
    public override int GetPlayfieldButtonBadgeNumber() => unusedWateringCans + badgeNumberOffset;
}
