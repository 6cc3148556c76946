using Gildrun.Core;
using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>How a place looks on its map, and sounds there.</summary>
/// <param name="Scenery">The coast in this season, and in the light of this place.</param>
/// <param name="Things">Stand beside the way now and then.</param>
public sealed record KTRTravelEventMapTheme(MapScenery Scenery, string[] Things)
{
    static MusicTrack? journeyMusic;

    public KTRSagaMapPropsDefinitions propsDefinitions { get; } = MakeProps(Things);
    public MusicTrack musicTrack => journeyMusic ??= new(Resources.Load<SoundClip>("Sounds/music-journey")!);

    static KTRSagaMapPropsDefinitions MakeProps(string[] things)
    {
        var place = new KTRWeightedList<KTRSagaMapPropsZone> { new(4) };
        foreach (var thing in things) place.Add(new(1, (thing, default)));
        var props = new KTRSagaMapPropsSet(place, place, place);
        return new(new KTRSagaMapPropsSetLevelRange(0, props, props));
    }
}
