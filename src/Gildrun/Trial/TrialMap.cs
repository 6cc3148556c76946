/*
 * Builds a map of fifty levels with decorations, badges, challenges, clouds and blockers, and
 * shows it with its screen. Both the play button and a click on the map lead to Play, which either
 * lifts a block or counts the level as won and moves on. ShowLevel then brings the button up to
 * date, as the callback of whichever happened. The map and Play share one config, through which
 * the blocker's timer is set.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Maps;
using Gildrun.Screens;
using Gildrun.Services;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;

namespace Gildrun.Trial;

/// <summary>A map with all that can stand on one. A click on the next level wins it.</summary>
static class TrialMap
{
    public static void Show()
    {
        // Without a number there are 2 wins, so the map opens on level 3, the first with a badge.
        var wins = int.TryParse(App.Arguments["wins"], out var number) ? number : 2;
        var things = new KTRWeightedList<KTRSagaMapPropsZone>
        {
            new(2, ("fir", new(-60, 30)), ("fir", new(50, 0))), new(1, ("standing-stone", default)), new(1, ("tent", default)), new(1, ("fir", default)),
        };
        var props = new KTRSagaMapPropsSet(things, things, things);
        var config = new KTREventsHubSagaMapConfigData
        {
            scenery = MapScenery.Winter, totalNumLevels = 50, markerSprite = Resources.Load<Sprite>("Images/People/p03"),
            blockerDefinition = new() { blockerLevelsDistance = 10 },
            propsDefinitions = new(new KTRSagaMapPropsSetLevelRange(0, props, props)),
        };
        // The node's type and its details lie in two dictionaries under the same level, so both
        // need an entry. The three lists of levels must not overlap: a level holds one type, and a
        // later loop would replace an earlier one's.
        foreach (var (level, name) in new[] { (5, "signpost"), (9, "campfire"), (17, "tent"), (29, "cabin"), (46, "fir") })
        {
            config.specialNodeLocations[level] = NodeType.Decoration;
            config.decorationNodeLevelConfigData[level] = name;
        }
        foreach (var (level, rim) in new[] { (3, null), (13, null), (25, "rim-bronze"), (40, "rim-silver"), (50, "rim-gold") })
        {
            config.specialNodeLocations[level] = NodeType.Badge;
            // Levels 3 and 13 have no rim.
            config.badgeNodeLevelConfigData[level] = new(SteppedBadge.Load("frost"), SteppedBadge.Load("frost-grey"), rim is null ? null : SteppedBadge.Load(rim));
        }
        foreach (var level in new[] { 4, 12, 20, 33, 49 }) config.specialNodeLocations[level] = NodeType.Challenge;
        var hud = UIManager.instance;
        var screen = hud.InstantiateMultiLayoutUI<KTREventsHubSagaMapScreenController>();
        var map = new SceneObject("Level map").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(config, wins + 1, Play);
        // With 30 wins or more, level 30 is already behind the player, and its clouds are left
        // out.
        if (wins < 30) map.SetCloudLevel(30);
        screen.Configure(map, "Skating days", "Trial");
        screen.SetSagaMapUIButtonCallback(() => Play(map.currentDisplayedLevel), () => hud.DismissView(screen));
        screen.UpdateTimeLeftLabel("2d 5h");
        // Called before the screen is shown, so that the button has its text from the start.
        ShowLevel();
        hud.ShowView(screen);

        // Reads the map's current level each time, so it must run again after every change of
        // level or block.
        void ShowLevel()
        {
            screen.UpdatePlayButtonText(KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_PLAY_LEVEL_X, map.currentDisplayedLevel), map.IsLevelBlocked(map.currentDisplayedLevel));
            screen.SetPlayButtonEnabled(true, gleam: true, config.specialNodeLocations.GetValueOrDefault(map.currentDisplayedLevel) == NodeType.Challenge);
        }

        void Play(int level)
        {
            // Clicks on levels other than the current one do nothing.
            if (level != map.currentDisplayedLevel) return;

            if (map.IsLevelBlocked(level))
            {
                // This press only lifts the block. The level is still to be won, which takes
                // another one.
                map.UnblockLevel(ShowLevel);
                return;
            }
            // Winning level 30 removes the clouds that were set there at the start.
            if (level == 30) map.ClearClouds();
            map.UpdateSagaMapCurrentLevel(level + 1);
            // If the next level is blocked, its wait starts now and ends 20 seconds later.
            if (map.IsLevelBlocked(level + 1))
                (config.blockerDefinition.blockerTimerState, config.blockerDefinition.blockerUnblockTime) = (KTRSagaMapBlockerDefinition.BlockerState.InProgress, KTRDateTime.Now.AddSeconds(20));
            // The button stays off during the walk to the next level; ShowLevel, passed on below,
            // turns it on again.
            screen.SetPlayButtonEnabled(false, gleam: false, border: false);
            map.PrepareTransitionToCurrentLevel();
            map.TransitionFromLastLevelToCurrentLevel(ShowLevel);
        }
    }
}
