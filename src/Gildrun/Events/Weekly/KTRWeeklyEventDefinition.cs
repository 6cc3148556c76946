namespace Gildrun.Events;

/// <summary>A week as its successor has it, but for the steps of the badge.</summary>
public sealed class KTRWeeklyEventDefinition : KTRHolidayEventDefinition
{
    static KTRWeeklyEventDefinition[]? all;

    KTRWeeklyEventDefinition(KTRHolidayEventDefinition week) : base(week.badge, week.mapTheme, week.decorationRevealedResources)
    {
        (definitionId, eventName) = (week.definitionId, week.eventName);
        rewards = new BadgeRewards(new ColoredBadge(week.badge));
    }

    /// <summary>One for each week of the year.</summary>
    public static IReadOnlyList<KTRWeeklyEventDefinition> All =>
        all ??= [.. GildrunHolidayEvents.All.eventDefinitions.Select(static week => new KTRWeeklyEventDefinition(week))];

    public override KTREventRewards rewards { get; }
}
