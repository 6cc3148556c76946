namespace Gildrun.Events;

// A week that was played on two devices.
public sealed partial class KTRRoyalGardenEventInstance
{
    int AllCans => totalCansUsedCurrentEvent + unusedWateringCans;

    /// <summary>
    /// Goes on with the gardens of the device that got further, and with the cans of the one that had more: none is lost, and none
    /// counts twice. True when the gardens are others now.
    /// </summary>
    public bool MergeWith(KTRRoyalGardenEventInstance theirs)
    {
        engagedWithEventStartedPrompt |= theirs.engagedWithEventStartedPrompt;
        hasSeenEventStartedPopup |= theirs.hasSeenEventStartedPopup;
        hasEventBeenAttempted |= theirs.hasEventBeenAttempted;
        rewardsStatus.SetNewlyEarned(rewardsStatus.IsNewlyEarned() || theirs.rewardsStatus.IsNewlyEarned());
        rewardsStatus.badgeStep = Math.Max(rewardsStatus.badgeStep, theirs.rewardsStatus.badgeStep);

        var cans = Math.Max(AllCans, theirs.AllCans);
        var areTheyAhead = (theirs.currentTierIndex, theirs.totalCansUsedCurrentEvent).CompareTo((currentTierIndex, totalCansUsedCurrentEvent)) > 0;
        if (areTheyAhead) TakeGardensOf(theirs);
        unusedWateringCans = Math.Max(0, cans - totalCansUsedCurrentEvent);
        totalCansEarnedCurrentEvent = AllCans;
        return areTheyAhead;
    }

    void TakeGardensOf(KTRRoyalGardenEventInstance theirs)
    {
        SetEventProgress(theirs.currentTierIndex);
        (gardenGameData, completedGardensGameData) = (theirs.gardenGameData, theirs.completedGardensGameData);
        (cansUsedCurrentTier, totalCansUsedCurrentEvent) = (theirs.cansUsedCurrentTier, theirs.totalCansUsedCurrentEvent);
    }
}
