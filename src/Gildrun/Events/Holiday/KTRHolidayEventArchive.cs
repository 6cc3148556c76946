namespace Gildrun.Events;

/// <summary>The record of a past week. Its progress are the levels won.</summary>
public sealed class KTRHolidayEventArchive : ProgressArchive<KTRHolidayEventInstance>
{
    protected override KTRIEventRewardsStatus CreateEventRewardStatus() => new BadgeRewardsStatus();
}
