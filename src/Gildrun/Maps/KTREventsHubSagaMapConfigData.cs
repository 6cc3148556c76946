using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>What a map shows. Its owner tells it all: a map knows no event. Levels count from 1.</summary>
public sealed class KTREventsHubSagaMapConfigData
{
    /// <summary>For a map that never ends.</summary>
    public const int Endless = int.MaxValue;

    public required MapScenery scenery { get; init; }
    public required int totalNumLevels { get; init; }

    /// <summary>The lock of the map, if it has one.</summary>
    public KTRSagaMapBlockerDefinition? blockerDefinition { get; init; }

    /// <summary>Off: the level itself shines where the player is.</summary>
    public bool hasMarker { get; init; } = true;

    /// <summary>How the way to a new level fills.</summary>
    public float pathFillDuration { get; init; } = 0.5f;
    public Easing pathFillTweenCurve { get; init; } = Easing.CubeInOut;

    /// <summary>In place of the usual ones, for the way and for the level at its end.</summary>
    public KTRAudioHook? pathFillSound { get; set; }
    public KTRAudioHook? levelOpenSound { get; set; }

    /// <summary>Levels that were won can be played again.</summary>
    public bool canReplayLevels { get; init; }

    /// <summary>Stands on a level, and waits for the player.</summary>
    public MapGift? gift { get; set; }

    /// <summary>Looks out of the marker, as its player does.</summary>
    public Sprite? markerSprite { get; init; }

    /// <summary>What stands beside the way, if anything. The same seed always gives the same.</summary>
    public KTRSagaMapPropsDefinitions? propsDefinitions { get; init; }
    public int propsPlacementSeed { get; init; } = 999;

    /// <summary>By level, as are the next two. All others are normal ones.</summary>
    public Dictionary<int, KTREventsHubSagaMapLevelNode.NodeType> specialNodeLocations { get; } = [];

    public Dictionary<int, KTREventsHubSagaMapBadgeNodeConfigData> badgeNodeLevelConfigData { get; } = [];

    /// <summary>What the player earns with a level and then finds beside it: one of the pictures "decoration-…".</summary>
    public Dictionary<int, string> decorationNodeLevelConfigData { get; } = [];

    /// <summary>The next level of a kind, or -1.</summary>
    public int GetNextNodeOfType(int level, KTREventsHubSagaMapLevelNode.NodeType type, bool inclusive)
    {
        var next = -1;
        foreach (var (place, kind) in specialNodeLocations)
            if (kind == type && (place > level || inclusive && place == level) && (next < 0 || place < next)) next = place;
        return next;
    }
}
