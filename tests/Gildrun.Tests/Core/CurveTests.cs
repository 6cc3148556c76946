/*
 * Checks single Bézier curves, paths joined from them, and the parser that makes a path from an
 * SVG outline. Points are compared by distance, because the calculation rounds. Outlines are
 * compared by the ends of their curves, which Ends writes as text, and by total length at two
 * scales.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class CurveTests
{
    [Fact]
    public void A_curve_runs_through_its_ends_and_bends_towards_its_controls()
    {
        var curve = new KTRBezierCurve(new(0, 0, 0), new(1, 2, 0), new(2, 0, 0));
        // The exact length is about 2.958, so the expected value is that of an approximation
        // slightly below it.
        Assert.Equal(2.952f, curve.GetLengthOfCurve(), 0.001f);
        Near(new(1, 1, 0), curve[0.5f]);
        // Twice the way from the start to the control point. For the cubic below it is three
        // times.
        Near(new(2, 4, 0), curve.GetTangentAlongCurve(0));
        // The indexer stops at the end of the curve, while GetPointAlongCurve follows the formula
        // beyond it: -1.5 * (1, 2) + 2.25 * (2, 0) = (3, -3).
        Assert.Equal(new(2, 0, 0), curve[1.7f]);
        Near(new(3, -3, 0), curve.GetPointAlongCurve(1.5f));

        var cubic = new KTRBezierCurve(new(0, 0, 0), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0));
        Near(new(0.5f, 0.75f, 0), cubic[0.5f]);
        Near(new(0, 3, 0), cubic.GetTangentAlongCurve(0));
    }

    [Fact]
    public void A_path_is_walked_by_its_length()
    {
        var path = new KTRBezierPath();
        Assert.Equal(Vector3.Zero, path.GetPointOnPath(0.5f));
        path.AddBezierCurve(new(new(0, 0, 0), new(3, 0, 0)));
        // A curve without length, which the walk has to get across. The lengths are 3, 0 and 1, so
        // half of the path is 2 along the first curve.
        path.AddBezierCurve(new(new(3, 0, 0), new(3, 0, 0)));
        path.AddBezierCurve(new(new(3, 0, 0), new(3, 1, 0)));

        Near(new(2, 0, 0), path.GetPointOnPath(0.5f));
        Near(new(3, 1, 0), path.GetPointOnPath(1.5f));
        Near(new(0, 1, 0), path.GetTangentAlongPath(1.25f));
        path.GetPointAndTanAlongPath(1.25f, out var point, out _);
        // 1.25 of 4 is 5, one unit past the end in the direction of the last curve. GetPointOnPath
        // stops at the end instead.
        Near(new(3, 2, 0), point);
        // Four points lie 4 / 4 = 1 apart, so the last is at length 3 and the end of the path is
        // not among them.
        Assert.Equal([0, 1, 2, 3], path.GetPointsAlongPath(4).Select(p => MathF.Round(p.X, 3)));
    }

    /// <summary>
    /// SVG counts y downwards, so its sign changes. After z the stray 9 9 is skipped, and m1 1
    /// counts from the start of the closed figure: (1, 1) becomes (2, 2), and the line ends at (3,
    /// 2).
    /// </summary>
    [Theory]
    [InlineData("M10 20 L30 40", "10,-20 30,-40")]
    [InlineData("m10 20 30 40", "10,-20 40,-60")]
    [InlineData("M0 0 H10 V10 Z", "0,0 10,0 10,-10 0,0")]
    [InlineData("m1 1h2v3z 9 9m1 1l1 0", "1,-1 3,-1 3,-4 1,-1 3,-2")]
    [InlineData("M0,0C0,1,1,1,1,0S2,1,2,0", "0,0 1,0 2,0")]
    [InlineData("M0 0Q1 1 2 0T4 0", "0,0 2,0 4,0")]
    [InlineData("M.5-.5L1e1 5e-1", "0.5,0.5 10,-0.5")]
    [InlineData("7 M0 0 A1 2 3 4 5 L1 1", "0,0 1,-1")]
    public void An_outline_becomes_a_path(string outline, string points)
    {
        var path = Parse(outline, 1);
        Assert.Equal(points, Ends(path));
        Assert.Equal(2 * path.totalCurveLength, Parse(outline, 2).totalCurveLength, 0.001f);
    }

    [Fact]
    public void A_text_without_an_outline_gives_no_path()
    {
        using var log = new LogLines();
        // XML without a path and text that is no XML both give null instead of an exception.
        Assert.Null(KTRBezierPathSVGParser.CreateBezierPathFromTextAsset("<svg/>", 1));
        Assert.Null(KTRBezierPathSVGParser.CreateBezierPathFromTextAsset("none", 1));
        Assert.All(log, line => Assert.StartsWith("Error parsing SVG Path: ", line));
    }

    static KTRBezierPath Parse(string outline, float scale) => KTRBezierPathSVGParser.CreateBezierPathFromTextAsset(
        $"<svg xmlns=\"http://www.w3.org/2000/svg\"><title/><path d=\"{outline}\"/></svg>", scale)!;

    /// <summary>
    /// Only the very first start is listed, so a jump between two figures does not show.
    /// </summary>
    static string Ends(KTRBezierPath path) => string.Join(' ', path.bezierCurves.Select(curve => curve.GetEndPoint())
        .Prepend(path.bezierCurves[0].GetStartPoint()).Select(p => FormattableString.Invariant($"{p.X},{p.Y}")));

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.0001f, $"{actual}, not {expected}");
}
