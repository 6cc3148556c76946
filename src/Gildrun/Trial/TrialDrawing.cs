/*
 * Judges a single stroke of the pointer. Beginning a drag clears the last drawing, each drag event
 * adds a point in local coordinates, and the end of the drag has the corners found and the verdict
 * written into the menu's description. Only the pointer's own points are judged; the gold dots
 * between them are just for the eye.
 */
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>An area on which one draws a star or a W in one stroke: start with "--show drawing".</summary>
sealed class TrialDrawing : Component, IBeginDrag, IDrag, IEndDrag
{
    const float Height = 1000;
    const float DotSize = 16;
    const float DotGap = 8;

    // Turns of more than this are corners, if they are within a twentieth of the stroke.
    const float LeastAngle = 50;
    const int Steps = 200;
    const float Window = 0.05f;

    readonly List<Vector3> points = [];
    /// <summary>
    /// Set by Show as soon as the component is added; each layout of the page has its own paper and
    /// label.
    /// </summary>
    Label answer = null!;

    public static void Show()
    {
        var page = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRTextBlockMenuController>();
        page.PopulateText("Draw a star or a W", "A star begins at its lower left.");
        page.ForEachLayout(static menu => menu.descriptionLabel.Object.Parent!.AddElement("Paper", paper =>
        {
            paper.TakeSize(0, Height).FlexibleWidth = 1;
            paper.Add<Picture>(static picture => picture.Sprite = Frames.Felt);
            paper.Add<ClipArea>();
            paper.Add<TrialDrawing>(drawing => drawing.answer = menu.descriptionLabel);
        }));
        KTRUIManager.instance.ShowView(page);
    }

    void IBeginDrag.OnBeginDrag(PointerEvent pointer)
    {
        points.Clear();
        // Walks over a copy, since destroying the dots changes the children.
        foreach (var dot in Object.Children.ToArray()) dot.Destroy();
        Add(pointer.PressPosition);
    }

    void IDrag.OnDrag(PointerEvent pointer) => Add(pointer.Position);

    void IEndDrag.OnEndDrag(PointerEvent pointer)
    {
        var corners = KTRUtil.FindShapeVertices(points, LeastAngle, Steps, Window);
        // The star is asked first, so a shape that passed both tests would be called a star.
        answer.Text = KTRUtil.IsShapeA5PointedStar(corners) ? "A star" : KTRUtil.IsShapeAW(corners) ? "A W" : "Neither a star nor a W";
        Log.Info($"Drawn: {answer.Text}");
    }

    void Add(Vector2 pixel)
    {
        var point = Rect.ToLocal(KTRUIManager.instance.uiCamera.ScreenToWorld(pixel));
        // The first point has none before it and is compared with itself. The way is then 0 long,
        // the loop below does not run, and nothing is divided by zero.
        var before = points.Count > 0 ? points[^1] : point;
        // Dots start at the earlier point and stop short of the new one: a way of 20 gets them at
        // 0, 8 and 16, and the next way begins with its own at 20.
        var way = point - before;
        // Also a slow hand leaves a line.
        for (var at = 0f; at < way.Length(); at += DotGap) AddDot(before + way * (at / way.Length()));
        points.Add(point);
    }

    void AddDot(Vector3 place)
    {
        // The dots take no hits, so the pointer still meets the paper beneath them.
        var dot = Object.AddPicture(Frames.Plate, DotSize, DotSize);
        (dot.Color, dot.TakesHits, dot.Rect.LocalPosition) = (Style.Gold, false, place);
    }
}
