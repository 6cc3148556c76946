using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>What may stand in the free places of one piece of a map.</summary>
/// <param name="zones">For each of its places, from below; one that has none stays empty.</param>
public sealed class KTRSagaMapPropsSet(params KTRWeightedList<KTRSagaMapPropsZone>[] zones)
{
    // Places of one piece don't all get the same.
    const int Apart = 7919;

    /// <summary>The same seed and piece always bring the same.</summary>
    public KTRSagaMapPropsZone? GetZone(int place, int seed, int piece) =>
        zones.GetIndexOrDefault(place)?.GetRandomItem(seed + piece / 2 + piece % 2 + place * Apart);
}
