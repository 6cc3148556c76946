/*
 * Builds the saga map of the weekly event out of the active week. CreateSagaMapConfigData takes
 * the look from the week's definition and the positions from its levels, then marks challenges,
 * decorations and badges by level number. The same part answers a closed lock with a prompt that
 * can open the way, and starts the lock's waiting time.
 */
using Gildrun.Maps;
using Gildrun.Services;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// Each week has a country of its own.
sealed partial class HolidayJourney
{
    const string BlockerPicture = "Images/Message Box Images/img_Popup_Gildrun_Icon_MessageBox_level-blocked";

    protected override string videoRewardName => "holiday_event";
    /// <summary>
    /// Without an active week both sides are null.
    /// </summary>
    protected override (Sprite? Left, Sprite? Right) Ornaments => Event?.eventDefinition?.eventHubIcon is { } badge ? (badge, badge) : default;

    protected override KTREventsHubSagaMapConfigData CreateSagaMapConfigData()
    {
        // A week must be active here, as neither it nor its definition is checked for null.
        var (definition, levelsOfEvent) = (Event!.eventDefinition!, Event.levels);
        var config = new KTREventsHubSagaMapConfigData
        {
            scenery = definition.mapTheme, totalNumLevels = levels, blockerDefinition = levelsOfEvent.blockerDefinition, markerSprite = definition.markerSprite,
        };
        // The order of the three loops matters: a level that stands in several lists keeps the
        // type written last, so a badge wins over a decoration, and that over a challenge.
        foreach (var level in levelsOfEvent.challengeLevels.Where(levelsOfEvent.IsChallengeLevel)) config.specialNodeLocations[level] = NodeType.Challenge;
        foreach (var (index, level) in levelsOfEvent.decorationLevels.Index())
        {
            config.specialNodeLocations[level] = NodeType.Decoration;
            // The n-th decoration level takes the n-th name, so there must be no more such levels
            // than names.
            config.decorationNodeLevelConfigData[level] = definition.decorationRevealedResources[index];
        }
        foreach (var (index, level) in levelsOfEvent.badgeLevels.Index())
        {
            config.specialNodeLocations[level] = NodeType.Badge;
            // The status is a new one, not the player's own: the first badge level shows step 1,
            // the second step 2, whatever has been won.
            config.badgeNodeLevelConfigData[level] = CreateBadge(definition, new() { badgeStep = index + 1 });
        }
        return config;
    }

    protected override void ShowEventSagaMapBlockerPopup(int level) => Hud.ShowEventsPrompt(new(
        popupPrefix + "NoMoreObjectives", KTRLocalization.Get(GENERAL_LEVEL_X, level), HOLIDAY_EVENTS_COME_BACK_TOMORROW_OR_WATCH_RV,
        new(HOLIDAY_EVENTS_BLOCKER_POPUP_UNLOCK_NOW_BUTTON, "UnlockLevels", () =>
        {
            Logic.SetLastKnownEntryPoint("BlockerPromptUnlockLevelsButton");
            PlayNextLevelOnSagaMap(fromBlockerPrompt: true);
        }),
        new(CLOSE, "Close"))
    {
        Picture = Resources.Load<Sprite>(BlockerPicture),
    });

    static KTREventsHubSagaMapBadgeNodeConfigData CreateBadge(KTRHolidayEventDefinition definition, BadgeRewardsStatus status)
    {
        var badge = definition.rewards.badgeReward!;
        return new(badge.GetBadgeSprite(definition, status), definition.lockedBadge, badge.GetBadgeBorderSprite(definition, status));
    }

    void StartBlockerTimerIfReached(KTRHolidayEventInstance active)
    {
        var blocker = active.levels.blockerDefinition;
        // State and opening time are set together, so that a lock in progress has an end to wait
        // for.
        if (highestUnlockedLevel == blocker.GetNextBlockerLevel(levelsWon, levels))
            (blocker.blockerTimerState, blocker.blockerUnblockTime) = (KTRSagaMapBlockerDefinition.BlockerState.InProgress, manager.GetNextUnblockTime());
    }
}
