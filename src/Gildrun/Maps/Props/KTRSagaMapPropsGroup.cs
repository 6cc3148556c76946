namespace Gildrun.Maps;

/// <summary>Fills the free places of a piece of the map, which lie across the way from its levels.</summary>
public sealed class KTRSagaMapPropsGroup : Component
{
    // From the middle of the map, and below the middle of the level.
    const float Aside = 400, Below = 60;

    readonly List<SpriteRenderer> things = [];
    int shown;

    internal void OnSegmentIndexChanged(KTREventsHubSagaMapConfigData config, MapPictures pictures, int element)
    {
        shown = 0;
        if (config.propsDefinitions?.GetPropsSetForElement(element, config.totalNumLevels) is { } range) Fill(range, config, pictures, element);
        for (var i = 0; i < things.Count; i++) things[i].Enabled = i < shown;
    }

    void Fill(KTRSagaMapPropsSetLevelRange range, KTREventsHubSagaMapConfigData config, MapPictures pictures, int element)
    {
        for (var i = 0; i < MapPlan.LevelsInElement; i++)
        {
            var level = MapPlan.FirstLevelIn(element) + i;
            // Something that the player earns there has the room for itself.
            if (level > config.totalNumLevels || MapPlan.ElementOf(level) != element || config.decorationNodeLevelConfigData.ContainsKey(level)) continue;

            var isLeft = MapPlan.PlaceOf(level).X > 0;
            var zone = (isLeft ? range.leftPropsSet : range.rightPropsSet)?.GetZone(i, config.propsPlacementSeed, element);
            if (zone is null) continue;

            var middle = new Vector2(isLeft ? -Aside : Aside, MapPlan.PlaceOf(level).Y - MapPlan.FootOf(element) - Below);
            foreach (var (picture, place) in zone.props) Show(pictures.Thing($"decoration-{picture}"), middle + place);
        }
    }

    void Show(Sprite picture, Vector2 place)
    {
        if (shown == things.Count) things.Add(Object.AddPicture("Thing", null, MapOrder.Thing));
        var thing = things[shown++];
        (thing.Sprite, thing.Transform.LocalPosition) = (picture, new(place, 0));
    }
}
