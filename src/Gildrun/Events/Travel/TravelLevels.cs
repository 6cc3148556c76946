using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>The levels of a journey of some days. The last one always brings its last badge.</summary>
sealed class TravelLevels : EventLevels
{
    public const int MAX_SAGA_MAP_NUM_NODES = 150;

    const string DistanceKey = "travel_saga_map_blocker_level_distance";

    public TravelLevels()
    {
        numberOfNodes = 30;
        badgeLevels = [10, 20, 30];
        (decorationLevels, challengeLevels) = ([], []);
    }

    protected override void Read(FirebaseRemoteConfig values, int mostLevels)
    {
        numberOfNodes = ReadInRange(values, "travel_saga_map_total_number_of_nodes", numberOfNodes, 1, mostLevels);
        var last = badgeLevels[^1];
        badgeLevels = ReadLevels(badgeLevels, static index => $"travel_saga_map_badge_{index}_level",
            (key, usual) => usual == last ? numberOfNodes : ReadInRange(values, key, usual, 1, numberOfNodes));
        if (!ReadBlockerDistance(values, DistanceKey)) return;

        // Without the first level that has no lock any more, the distance alone is refused.
        var start = ReadInRange(values, "travel_saga_map_blocker_exclude_start_level", 0, 1, numberOfNodes, NoExclusion);
        blockerDefinition.excludedBlockerLevels.Add(new(start, numberOfNodes));
        CheckBlockedLevels(DistanceKey);
    }
}
