/*
 * Snaps a recycling list once a drag ends or the wheel's movement has died down, and stops that
 * snap when new input comes. Whenever the list scrolls, the delegate can restyle the active cells
 * by their distance from the middle.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A list that comes to rest with a cell in its middle, and whose cells can change with their distance from there.</summary>
public sealed class KTRCarouselScroller : RecyclingList, IBeginDrag, IEndDrag, IPointerClick, IScroll
{
    public Action? onDragEndedAction;
    public Action<PointerEvent>? onPointerClickAction;

    FrameTask? snapAfterWheel;

    public KTRICarouselScrollerDelegate? carouselDelegate
    {
        get => (KTRICarouselScrollerDelegate?)Data;
        set
        {
            Data = value;
            // A notch of the wheel brings the next cell.
            if (value?.GetNumberOfCells() > 0) View.WheelStep = value.GetCellViewSize(0) + Spacing;
        }
    }

    public void DecorateActiveCells()
    {
        for (var i = 0; i < ActiveCells.Count; i++)
        {
            var cell = ActiveCells[i];
            carouselDelegate?.DecorateCellView(this, cell, CalculateElementDistance(cell.Rect), cell.DataIndex, i);
        }
    }

    /// <summary>
    /// From 0 in the middle of the view to 1 at half its length or beyond: in a view 600 long, a
    /// cell centred 150 away gives 150 / 300 = 0.5, and one 450 away is capped at 1.
    /// </summary>
    public float CalculateElementDistance(UIRect cell)
    {
        var half = Rect.Size.Along(Direction) / 2;
        var middle = Rect.ToLocal(cell.ToWorld(new(cell.Area.Center, 0)));
        var away = new Vector2(middle.X, middle.Y) - Rect.Area.Center;
        return MathF.Min(half, MathF.Abs(away.Along(Direction))) / half;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        // A snap still waiting for the wheel would otherwise pull at the list during the drag.
        snapAfterWheel?.Stop();
        StopSnapping();
    }

    public void OnScroll(PointerEvent pointer)
    {
        StopSnapping();
        // Each notch starts the wait anew, so a quick row of notches ends in one snap.
        snapAfterWheel?.Stop();
        snapAfterWheel = Run(SnapAfterWheel());
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Snap();
        RefreshActiveCells();
        onDragEndedAction.InvokeNullCheck();
    }

    public void OnPointerClick(PointerEvent pointer) => onPointerClickAction.InvokeNullCheck(pointer);

    IEnumerator<Wait> SnapAfterWheel()
    {
        while (View.IsMoving) yield return Wait.Frame;
        Snap();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KTRFrameRateLimiter.ObserveScrollRect(View);
    }

    protected override void HandleScrolled()
    {
        base.HandleScrolled();
        DecorateActiveCells();
    }
}
