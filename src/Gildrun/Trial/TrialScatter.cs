/*
 * Builds an expedition map of 30 levels, hangs a group of picture holders on each scroller
 * element, and opens the map in a screen. Show loads the sprites from the map's own pictures, so
 * the map has to exist first. The groups get their holders through AddGroup and are then
 * randomized with the index of their element, before the screen is shown.
 */
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Maps;
using Gildrun.Screens;
using Gildrun.Services;
using static Gildrun.Expedition.SagaMapImageHolderType;

namespace Gildrun.Trial;

/// <summary>The expedition's country with pictures that are scattered over it.</summary>
static class TrialScatter
{
    public static void Show()
    {
        var map = new SceneObject("Scattered pictures").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(new() { scenery = MapScenery.Expedition, totalNumLevels = 30, hasMarker = false }, 1, static _ => { });
        var config = new SagaMapImageHolderConfiguration([false, false, true], new Dictionary<SagaMapImageHolderType, Sprite[]>
        {
            [A] = Load(map, "tent", "cabin", "stall"), [B] = Load(map, "fir", "standing-stone"), [C] = Load(map, "lantern", "signpost", "beehive"),
        });
        foreach (var element in map.Object.AllInChildren<KTREventsHubSagaMapScrollerElement>())
            new SceneObject("Scattered", element.Object).Add<SagaMapImageHolderGroupLogic>(group =>
            {
                group.config = config;
                // AddGroup gets the group as an argument, because it runs inside this callback,
                // before the field is set and before Randomize.
                group.imageHolderDefinitions = [new([AddGroup(group, -460), AddGroup(group, 540)], 1, 2), new([AddGroup(group, -420), AddGroup(group, 500)])];
            }).Randomize(element.currentIndex);

        var screen = UIManager.instance.InstantiateMultiLayoutUI<KTREventsHubSagaMapScreenController>();
        screen.Configure(map, "Scattered pictures", "Trial");
        screen.SetSagaMapUIButtonCallback(static () => { }, () => UIManager.instance.DismissView(screen));
        screen.UpdatePlayButtonText(KTRLocalization.Get(LocKey.Game.EXPEDITION_PLAY_LEVEL_X, 1), isLevelBlocked: false);
        screen.SetPlayButtonEnabled(true, gleam: false, border: false);
        screen.UpdateTimeLeftLabel("2d 5h");
        UIManager.instance.ShowView(screen);
    }

    /// <summary>
    /// The prefix is added here, so "tent" asks for the picture "decoration-tent".
    /// </summary>
    static Sprite[] Load(KTREventsHubSagaMapWorldSpaceController map, params string[] names) => [.. names.Select(name => map.pictures.Thing($"decoration-{name}"))];

    /// <summary>
    /// With x = -460 the first holder stands at (-460, 700), the required one at (-340, 620) and
    /// the two randomized ones at (-530, 900) and (-390, 940).
    /// </summary>
    static SagaMapImageHolder AddGroup(SagaMapImageHolderGroupLogic group, float x)
    {
        var first = AddHolder(A, new(x, 700));
        first.secondaryImageHoldersRequired = [AddHolder(C, new(x + 120, 620))];
        first.secondaryImageHoldersRandomized = [AddHolder(B, new(x - 70, 900)), AddHolder(B, new(x + 70, 940))];
        return first;

        SagaMapImageHolder AddHolder(SagaMapImageHolderType type, Vector2 place)
        {
            // No sprite is given yet: the holder takes the renderer together with its type, the
            // key under which the configuration lists sprites.
            var picture = group.Object.AddPicture("Picture", null, MapOrder.Thing, place);
            return picture.Object.Add<SagaMapImageHolder>(holder => (holder.holderType, holder.spriteRenderer) = (type, picture));
        }
    }
}
