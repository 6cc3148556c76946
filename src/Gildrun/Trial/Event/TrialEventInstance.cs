/*
 * Keeps the progress of one trial event, made from a known definition or from a function that
 * finds one by number.
 */
using Gildrun.Events;

namespace Gildrun.Trial;

/// <summary>Three levels, each with a step of the badge.</summary>
sealed class TrialEventInstance : KTREventInstance<TrialEventDefinition, KTREventRewards, BadgeRewardsStatus>
{
    public TrialEventInstance(TrialEventDefinition definition) : base(definition) { }
    public TrialEventInstance(Func<int, TrialEventDefinition?> findDefinition) : base(findDefinition) { }

    /// <summary>
    /// TrialEventManager also takes this as the badge's last step.
    /// </summary>
    public override int GetNumberOfLevelsInEvent() => 3;
    protected override BadgeRewardsStatus CreateRewardsStatus() => new();
}
