/*
 * Reads the reward status of an archived week as one number, by which the collection adds up and
 * compares weeks.
 */
namespace Gildrun.Events;

public sealed class KTRRoyalGardenEventArchive : KTREventArchive<KTRRoyalGardenEventInstance>
{
    public int gardenStatus => rewardsStatus.GetCurrentRewardStatusValue();

    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new KTRRoyalGardenEventRewardsStatus();
}
