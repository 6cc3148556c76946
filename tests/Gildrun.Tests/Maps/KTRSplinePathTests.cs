/*
 * Checks that a path meets its points in order and joins its curves smoothly, and that a single
 * point gives no path.
 */
using Gildrun.Maps;

namespace Gildrun.Tests.Maps;

public sealed class KTRSplinePathTests
{
    [Fact]
    public void A_way_leads_through_all_its_points_without_a_corner()
    {
        Vector3[] points = [new(0, 0, 0), new(4, 5, 0), new(-3, 10, 0), new(-3, 15, 0)];
        var curves = new KTRSplinePath(points).GetBezierSplinePath()!.bezierCurves;

        Assert.Equal(points, curves.Select(static curve => curve.GetEndPoint()).Prepend(curves[0].GetStartPoint()));
        // Where two curves meet, their tangents have to agree, up to the rounding of floats.
        for (var i = 1; i < curves.Count; i++) Assert.True((curves[i].GetTangentAlongCurve(0) - curves[i - 1].GetTangentAlongCurve(1)).Length() < 1e-4f);
        Assert.Null(new KTRSplinePath([Vector3.Zero]).GetBezierSplinePath());
    }
}
