using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>The dots from a level to the next one. Behind the player they are of gold.</summary>
public sealed class KTREventsHubSagaMapPathSegment : Renderer
{
    const float DotDistance = 66;

    /// <summary>From the middle of a level to its first dot.</summary>
    const float FreeEnd = 135;

    // In parts of the way: how exactly the dots are placed.
    const float Fineness = 1 / 200f;

    // How many dots grow at the same time while the way is filled.
    const float Growing = 2;

    readonly List<Vector3> dots = [];
    Sprite lockedDot = null!, unlockedDot = null!;
    float filled;

    internal void Init(MapPictures pictures) => (lockedDot, unlockedDot) = (pictures.Part("path-dot"), pictures.Part("path-dot-filled"));

    /// <summary>Lays the dots along another way.</summary>
    public void SetPath(KTRBezierCurve path)
    {
        dots.Clear();
        var free = path.GetLengthOfCurve() - 2 * FreeEnd;
        var steps = MathF.Round(free / DotDistance);
        var (way, last) = (-FreeEnd, path[0]);
        for (var part = 0f; dots.Count <= steps && part < 1; part += Fineness)
        {
            var next = path[part];
            way += Vector3.Distance(last, next);
            if (way >= dots.Count * free / steps) dots.Add(next);
            last = next;
        }
        Redraw.Request();
    }

    public void SetLockedState(bool argIsLocked) => Fill(argIsLocked ? 0 : 1);

    /// <summary>Turns the dots to gold one after another.</summary>
    public KTRTweenerBase GetPathFillTween(float argDuration, Easing argTweenEasing) => new KTRGenericTweener(Fill, new(argDuration, 0, argTweenEasing));

    public override void Draw(Painter painter)
    {
        for (var i = 0; i < dots.Count; i++)
        {
            var grown = Math.Clamp(filled * (dots.Count + Growing - 1) / Growing - i / Growing, 0, 1);
            if (grown < 1) Draw(painter, lockedDot, dots[i], 1);
            if (grown > 0) Draw(painter, unlockedDot, dots[i], KTRTweenerBase.BackOut(grown));
        }
    }

    void Draw(Painter painter, Sprite dot, Vector3 place, float size)
    {
        var half = dot.Size / 2 * size;
        ref readonly var toWorld = ref Transform.Matrix;
        Span<Vector3> corners =
        [
            Vector3.Transform(place + new Vector3(-half.X, -half.Y, 0), toWorld), Vector3.Transform(place + new Vector3(-half.X, half.Y, 0), toWorld),
            Vector3.Transform(place + new Vector3(half.X, half.Y, 0), toWorld), Vector3.Transform(place + new Vector3(half.X, -half.Y, 0), toWorld),
        ];
        painter.Quad(corners, dot.Coordinates, dot.Texture, null, Color, isAtRest: size == 1);
    }

    void Fill(float part)
    {
        filled = part;
        Redraw.Request();
    }
}
