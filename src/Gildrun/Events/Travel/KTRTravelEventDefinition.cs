/*
 * Ties a week's number, badge and map theme together as an event, with the week serving as its id.
 */
using Gildrun.Maps;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A place on the northern coast, to which one week of the year leads.</summary>
public class KTRTravelEventDefinition : KTRHolidayEventDefinition
{
    readonly KTRTravelEventMapTheme theme;

    /// <summary>
    /// Week 7 is named by TRAVEL_EVENTS_NAME_WEEK_7; Enum.Parse throws when LocKey.KTR has no such
    /// member.
    /// </summary>
    public KTRTravelEventDefinition(int week, string badge, KTRTravelEventMapTheme theme) : base(badge, theme.Scenery, decorations: [])
    {
        this.theme = theme;
        (definitionId, eventName) = (week, Enum.Parse<LocKey.KTR>($"TRAVEL_EVENTS_NAME_WEEK_{week}"));
    }

    public MusicTrack musicTrack => theme.musicTrack;

    public override KTREventRewards rewards => field ??= new BadgeRewards(new ColoredBadge(badge));
    public override KTRSagaMapPropsDefinitions propsDefinitions => theme.propsDefinitions;
}
