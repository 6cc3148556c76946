using Gildrun.Game;
using Gildrun.Maps;
using Gildrun.Screens;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;

namespace Gildrun.Trial;

/// <summary>A map with all that can stand on one. A click on the next level wins it.</summary>
static class TrialMap
{
    public static void Show()
    {
        var wins = int.TryParse(App.Arguments["wins"], out var number) ? number : 2;
        var config = new KTREventsHubSagaMapConfigData
        {
            scenery = MapScenery.Winter, totalNumLevels = 50, markerSprite = Resources.Load<Sprite>("Images/People/p03"),
            blockerDefinition = new() { blockerLevelsDistance = 15 },
        };
        foreach (var (level, name) in new[] { (5, "signpost"), (9, "campfire"), (17, "tent"), (29, "cabin"), (46, "fir") })
        {
            config.specialNodeLocations[level] = NodeType.Decoration;
            config.decorationNodeLevelConfigData[level] = name;
        }
        foreach (var level in new[] { 4, 12, 20, 33, 49 }) config.specialNodeLocations[level] = NodeType.Challenge;
        KTREventsHubSagaMapWorldSpaceController map = new SceneObject("Level map").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(config, wins + 1, Click);
        GameManager.instance.playfield.Object.Active = false;
        UIManager.instance.ShowHUD(false);
        GameManager.instance.gameCamera.Object.Active = false;

        void Click(int level)
        {
            if (level != map.currentDisplayedLevel) return;
            map.UpdateSagaMapCurrentLevel(level + 1);
            map.PrepareTransitionToCurrentLevel();
            map.TransitionFromLastLevelToCurrentLevel(static () => { });
        }
    }
}
