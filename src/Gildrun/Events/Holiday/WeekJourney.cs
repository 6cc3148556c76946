using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Maps;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;
using static Gildrun.Maps.KTRSagaMapBlockerDefinition;

namespace Gildrun.Events;

/// <summary>The levels of one week of the year. Each week has a country of its own, and tasks that are the same for all players.</summary>
abstract class WeekJourney(KTRDealBase.Type dealType) : Journey(dealType)
{
    protected readonly KTRHolidayEventsObjectives tasks = new();

    protected abstract override KTRHolidayEventInstance? Event { get; }

    /// <summary>When a lock that closes now opens again.</summary>
    protected abstract DateTime GetNextUnblockTime();

    protected override KTRSagaMapBlockerDefinition? blockerDefinition => Event?.levels.blockerDefinition;
    protected override (Sprite? Left, Sprite? Right) Ornaments => Event?.eventDefinition?.eventHubIcon is { } badge ? (badge, badge) : default;

    protected override KTREventsHubSagaMapConfigData CreateSagaMapConfigData()
    {
        var (definition, levelsOfEvent) = (Event!.eventDefinition!, Event.levels);
        var config = new KTREventsHubSagaMapConfigData
        {
            scenery = definition.mapTheme, totalNumLevels = levels, blockerDefinition = levelsOfEvent.blockerDefinition, markerSprite = definition.markerSprite,
            propsDefinitions = definition.propsDefinitions, propsPlacementSeed = definition.definitionId,
        };
        foreach (var level in levelsOfEvent.challengeLevels.Where(levelsOfEvent.IsChallengeLevel)) config.specialNodeLocations[level] = NodeType.Challenge;
        foreach (var (index, level) in levelsOfEvent.decorationLevels.Index())
        {
            config.specialNodeLocations[level] = NodeType.Decoration;
            config.decorationNodeLevelConfigData[level] = definition.decorationRevealedResources[index % definition.decorationRevealedResources.Length];
        }
        foreach (var (index, level) in levelsOfEvent.badgeLevels.Index())
        {
            config.specialNodeLocations[level] = NodeType.Badge;
            config.badgeNodeLevelConfigData[level] = CreateBadge(definition, new() { badgeStep = index + 1 });
        }
        return config;
    }

    /// <summary>To be called with each win.</summary>
    protected void StartBlockerTimerIfReached()
    {
        if (blockerDefinition is not { } blocker) return;

        // The level behind it is won: its time had run out while no map was there to break it.
        if (blocker.blockerTimerState == BlockerState.InProgress) blocker.blockerTimerState = BlockerState.Completed;
        if (highestUnlockedLevel == blocker.GetNextBlockerLevel(levelsWon, levels))
            (blocker.blockerTimerState, blocker.blockerUnblockTime) = (BlockerState.InProgress, GetNextUnblockTime());
    }

    /// <summary>An easy task, on a deal that comes nowhere else in the event.</summary>
    protected KTRHolidayEventDealObjective DrawEasyTask()
    {
        var deals = Enumerable.Range(0, levels).Select(level => GetDealObjective(level)?.dealNumber).Append(currentDealObjective?.dealNumber).ToHashSet();
        return tasks.easyDealObjectives.Where(easy => !deals.Contains(easy.dealNumber)).ToList().SelectRandom() ?? tasks.easyDealObjectives[0];
    }

    /// <summary>What a level with a badge shows.</summary>
    protected virtual KTREventsHubSagaMapBadgeNodeConfigData CreateBadge(KTRHolidayEventDefinition definition, BadgeRewardsStatus status)
    {
        var badge = definition.rewards.badgeReward!;
        return new(badge.GetBadgeSprite(definition, status), definition.lockedBadge, badge.GetBadgeBorderSprite(definition, status)) { badgeColor = badge.GetBadgeColor(definition, status) };
    }
}
