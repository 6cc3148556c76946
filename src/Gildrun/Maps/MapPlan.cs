using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>Where everything lies on a map. Its units are those of its pictures; level 1 stands at the origin, the others above it.</summary>
static class MapPlan
{
    public const float Width = 2048;

    /// <summary>Of the pieces that lie beside the map in wide windows.</summary>
    public const float SideWidth = 1024;

    public const float LevelDistance = 512;
    public const int LevelsInElement = 3;
    public const float ElementHeight = LevelsInElement * LevelDistance;

    /// <summary>Of the pieces below the first element and above the last one.</summary>
    public const float EndHeight = 1024;

    /// <summary>From the first level to the lower edge of the map.</summary>
    public const float Below = 768;

    /// <summary>The way swings from side to side in a soft bend, and is back after this many levels.</summary>
    const int Swing = 6;

    public static SagaMapNodeLocation LocationOf(int level) => level < 2 ? SagaMapNodeLocation.Center : ((level - 2) % Swing) switch
    {
        0 => SagaMapNodeLocation.Right,
        1 or 5 => SagaMapNodeLocation.CenterRight,
        3 => SagaMapNodeLocation.Left,
        _ => SagaMapNodeLocation.CenterLeft,
    };

    public static Vector2 PlaceOf(int level) => new(LocationOf(level) switch
    {
        SagaMapNodeLocation.Left => -404,
        SagaMapNodeLocation.CenterLeft => -210,
        SagaMapNodeLocation.CenterRight => 210,
        SagaMapNodeLocation.Right => 404,
        _ => 0,
    }, (level - 1) * LevelDistance);

    /// <summary>The first level stands alone below all elements, in number 0.</summary>
    public static int ElementOf(int level) => level < 2 ? 0 : (level - 2) / LevelsInElement + 1;

    public static int FirstLevelIn(int element) => element == 0 ? 1 : (element - 1) * LevelsInElement + 2;

    /// <summary>Where the upper end of the map begins.</summary>
    public static float HeadAbove(int lastLevel) => PlaceOf(lastLevel).Y + LevelDistance / 2;

    /// <summary>The lower edge of an element.</summary>
    public static float FootOf(int element) => element == 0 ? -Below : EndHeight - Below + (element - 1) * ElementHeight;

    /// <summary>The way from a level to the next one, bent so that it goes on softly in both.</summary>
    /// <param name="above">How much higher it runs than the levels lie.</param>
    public static KTRBezierCurve PathFrom(int level, float above = 0)
    {
        var places = Enumerable.Range(level - 1, 4).Select(level => new Vector3(PlaceOf(level) + new Vector2(0, above), 0)).ToArray();
        return new KTRSplinePath(places).GetBezierSplinePath()!.bezierCurves[1];
    }
}
