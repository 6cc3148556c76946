namespace Gildrun.Core;

/// <summary>Knows a star and a W when they are drawn in one stroke: points that straight lines join, with y upwards.</summary>
public static partial class KTRUtil
{
    const float ShortestWay = 0.00001f;
    const int CornersOfShape = 5;

    static readonly Vector3 upRight = Vector3.Normalize(new(1, 1, 0));

    public static Vector3 FindMidpointOfPoints(IReadOnlyCollection<Vector3> list) =>
        list.Aggregate(Vector3.Zero, static (sum, point) => sum + point) / list.Count;

    public static float GetTotalLengthOfAllLineSegments(IReadOnlyList<Vector3> lineSegments)
    {
        var length = 0f;
        for (var i = 1; i < lineSegments.Count; i++) length += Vector3.Distance(lineSegments[i - 1], lineSegments[i]);
        return length;
    }

    /// <summary>The point at this distance from the beginning, and which way the stroke runs there.</summary>
    public static (Vector3 Origin, Vector3 Direction) GetRayAtDistanceAlongLineSegments(IReadOnlyList<Vector3> lineSegments, float distance)
    {
        for (var i = 1; i < lineSegments.Count; i++)
        {
            var way = lineSegments[i] - lineSegments[i - 1];
            var length = way.Length();
            if (distance <= length || i == lineSegments.Count - 1)
                return (lineSegments[i - 1] + way * (length > 0 ? Math.Clamp(distance / length, 0, 1) : 0), DirectionOf(way));

            distance -= length;
        }
        return default;
    }

    /// <summary>
    /// Both ends of a stroke, and between them each corner: where it runs another way than a little before. The stroke is looked at
    /// in so many steps, and the two places that are compared lie a share of its length apart.
    /// </summary>
    public static List<Vector3> FindShapeVertices(
        IReadOnlyList<Vector3> shapePoints, float minAngleDegreesToBeConsideredVertex, int numLineSegmentsToDivideInto, float findVertexWindowSizeRatio)
    {
        if (shapePoints.Count == 0) return [];

        List<Vector3> corners = [shapePoints[0]];
        var length = GetTotalLengthOfAllLineSegments(shapePoints);
        var window = length * findVertexWindowSizeRatio;
        var step = length / numLineSegmentsToDivideInto;
        var straightest = MathF.Cos(float.DegreesToRadians(minAngleDegreesToBeConsideredVertex));
        for (var at = window; at + window < length; at += step)
        {
            var before = GetRayAtDistanceAlongLineSegments(shapePoints, at).Direction;
            var after = GetRayAtDistanceAlongLineSegments(shapePoints, at + window).Direction;
            if (Vector3.Dot(before, after) > straightest) continue;

            corners.Add(GetRayAtDistanceAlongLineSegments(shapePoints, at + window / 2).Origin);
            at += window;
        }
        corners.Add(shapePoints[^1]);
        return corners;
    }

    /// <summary>The corner from which the middle lies most nearly up and to the right; -1 where there is none.</summary>
    public static int FindBottomLeftMostVertexIndex(IReadOnlyList<Vector3> vertices, Vector3 midPoint)
    {
        var (found, least) = (-1, float.PositiveInfinity);
        for (var i = 0; i < vertices.Count; i++)
        {
            var way = DirectionOf(midPoint - vertices[i]);
            var angle = way == Vector3.Zero ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(way, upRight), -1, 1));
            if (angle < least) (found, least) = (i, angle);
        }
        return found;
    }

    /// <summary>Puts this point first and keeps the order, as in a ring.</summary>
    public static void ReorderListStartingWithIndex(List<Vector3> points, int index)
    {
        var before = points[..index];
        points.RemoveRange(0, index);
        points.AddRange(before);
    }

    /// <summary>Whether the first five corners are those of a star, wherever it was begun.</summary>
    public static bool IsShapeA5PointedStar(IReadOnlyList<Vector3> points)
    {
        if (points.Count < CornersOfShape) return false;

        List<Vector3> corners = [.. points.Take(CornersOfShape)];
        ReorderListStartingWithIndex(corners, FindBottomLeftMostVertexIndex(corners, FindMidpointOfPoints(corners)));
        var (lowerLeft, top, lowerRight, left, right) = (corners[0], corners[1], corners[2], corners[3], corners[4]);
        return lowerLeft.Y < left.Y && lowerLeft.X < top.X && top.X < lowerRight.X
            && lowerRight.Y < MathF.Min(left.Y, right.Y)
            && left.X < top.X && top.X < right.X
            && IsArm(left) && IsArm(right);

        bool IsArm(Vector3 arm) => MathF.Max(lowerLeft.Y, lowerRight.Y) < arm.Y && arm.Y < top.Y;
    }

    /// <summary>Whether the first five corners are those of a W that was begun on the left.</summary>
    public static bool IsShapeAW(IReadOnlyList<Vector3> points)
    {
        if (points.Count < CornersOfShape) return false;

        var (start, firstFoot, middle, secondFoot, end) = (points[0], points[1], points[2], points[3], points[4]);
        var highest = MathF.Max(start.Y, end.Y);
        var tolerance = (highest - MathF.Min(firstFoot.Y, secondFoot.Y)) * 0.4f;
        return start.X < firstFoot.X && firstFoot.X < middle.X && middle.X < secondFoot.X && secondFoot.X < end.X
            && MathF.Max(firstFoot.Y, secondFoot.Y) < middle.Y && middle.Y < highest + (start.Y - firstFoot.Y) * 0.15f
            && MathF.Abs(end.Y - start.Y) < tolerance;
    }

    static Vector3 DirectionOf(Vector3 way) => way.Length() > ShortestWay ? Vector3.Normalize(way) : Vector3.Zero;
}
