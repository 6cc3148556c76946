/*
 * Gives archived trial events a BadgeRewardsStatus to keep their rewards in.
 */
using Gildrun.Events;

namespace Gildrun.Trial;

sealed class TrialEventArchive : KTREventArchive<TrialEventInstance>
{
    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new BadgeRewardsStatus();
}
