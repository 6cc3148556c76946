using Gildrun.Core;
using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>How a place looks on its map, and sounds there.</summary>
/// <param name="Light">Colours the chart of the north.</param>
public sealed record KTRTravelEventMapTheme(Color Light)
{
    static readonly KTRSagaMapPropsSet things = MakeThings();
    static MusicTrack? journeyMusic;

    public MapScenery Scenery => MapScenery.Travel with { Light = Light };
    public KTRSagaMapPropsDefinitions propsDefinitions { get; } = new(new KTRSagaMapPropsSetLevelRange(0, things, things));
    public MusicTrack musicTrack => journeyMusic ??= new(Resources.Load<SoundClip>("Sounds/music-journey")!);

    static KTRSagaMapPropsSet MakeThings()
    {
        var place = new KTRWeightedList<KTRSagaMapPropsZone>
        {
            new(4), new(1, ("tent", default)), new(1, ("campfire", default)), new(1, ("standing-stone", default)), new(1, ("beehive", default)), new(1, ("signpost", default)),
        };
        return new(place, place, place);
    }
}
