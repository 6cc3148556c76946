/*
 * Checks the geometry of drawn strokes: which corners count as a star or a W, where a stroke
 * turns, and which place and direction belong to a distance along it. Points are written as "x,y"
 * pairs with blanks between them, which Read turns into vectors with a z of 0.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class StrokeTests
{
    /// <summary>
    /// The second star is the first one begun at its third corner; the third row has the last two
    /// corners swapped.
    /// </summary>
    [Theory]
    [InlineData("0,0 2,4 4,0 0,2.5 4,2.5", "star")]
    [InlineData("4,0 0,2.5 4,2.5 0,0 2,4", "star")]
    [InlineData("0,0 2,4 4,0 4,2.5 0,2.5", "")]
    [InlineData("0,4 1,0 2,2 3,0 4,4", "W")]
    [InlineData("0,4 1,0 2,2 3,0 4,7", "")]
    [InlineData("0,4 1,0 2,2 3,0", "")]
    public void Corners_make_a_star_or_a_W(string corners, string shape)
    {
        var points = Read(corners);
        Assert.Equal((shape == "star", shape == "W"), (KTRUtil.IsShapeA5PointedStar(points), KTRUtil.IsShapeAW(points)));
    }

    [Theory]
    [InlineData("0,0 5,0 10,0", "0,0 10,0")]
    [InlineData("0,0 10,0 10,10", "0,0 10,0 10,10")]
    [InlineData("0,0 10,40 20,0 30,40", "0,0 10,40 20,0 30,40")]
    [InlineData("3,3", "3,3 3,3")]
    [InlineData("", "")]
    public void A_stroke_has_a_corner_where_it_turns(string stroke, string corners)
    {
        var found = KTRUtil.FindShapeVertices(Read(stroke), 45, 100, 0.05f);
        // Zip stops at the shorter list, so a missing corner would go unnoticed without this.
        Assert.Equal(Read(corners).Count, found.Count);
        Assert.All(found.Zip(Read(corners)), static pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0, 3));
    }

    /// <summary>
    /// The stroke bends at 10 and ends at 20: 14 lies 4 up the second part, while -1 and 99 are
    /// held at the ends.
    /// </summary>
    [Theory]
    [InlineData(-1, "0,0", "1,0")]
    [InlineData(14, "10,4", "0,1")]
    [InlineData(99, "10,10", "0,1")]
    public void A_distance_is_a_place_on_the_stroke(float distance, string place, string direction) =>
        Assert.Equal((Read(place)[0], Read(direction)[0]), KTRUtil.GetRayAtDistanceAlongLineSegments(Read("0,0 10,0 10,10"), distance));

    static List<Vector3> Read(string points) =>
        [.. points.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static point => point.Split(',')).Select(static xy => new Vector3(xy[0].ToFloat(0), xy[1].ToFloat(0), 0))];
}
