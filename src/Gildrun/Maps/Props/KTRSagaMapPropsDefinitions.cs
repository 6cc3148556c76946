namespace Gildrun.Maps;

/// <summary>What stands beside the way of a map. It changes with the levels, and begins anew after some of them.</summary>
/// <param name="levelRangePropsSets">By ascending levels.</param>
public sealed class KTRSagaMapPropsDefinitions(params KTRSagaMapPropsSetLevelRange[] levelRangePropsSets)
{
    public int loopLevelIndex { get; init; } = 30;

    /// <summary>In the place of the others, for the first piece above the lower end.</summary>
    public KTRSagaMapPropsSetLevelRange? firstLevelPropSet { get; init; }

    /// <summary>For the last piece; it stays free without one.</summary>
    public KTRSagaMapPropsSetLevelRange? lastLevelPropSet { get; init; }

    public KTRSagaMapPropsSetLevelRange? GetPropsSetForElement(int element, int totalNumLevels)
    {
        if (element == 1 && firstLevelPropSet is not null) return firstLevelPropSet;
        if (element == MapPlan.ElementOf(totalNumLevels)) return lastLevelPropSet;

        var levelIndex = (MapPlan.FirstLevelIn(element) - 1) % loopLevelIndex;
        return Array.FindLast(levelRangePropsSets, range => range.startLevelIndex <= levelIndex) ?? levelRangePropsSets[0];
    }
}
