using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>A day of the calendar: its number, or the crown that was won.</summary>
public sealed class KTRDailyChallengeDayIcon : KTRToggle
{
    public Picture crownImage = null!, currentDayIndicator = null!, ground = null!;

    public DateTime date { get; private set; }

    /// <summary>How high a crown stands in the calendar.</summary>
    public Vector2 GetImageDimensions() => crownImage.Rect.Size;

    public void SetData(DateTime newDate, KTRDailyChallengeStatus status)
    {
        date = newDate;
        label!.Text = date.Day.ToString();
        label.Object.Active = !status.IsCompleted();
        crownImage.Object.Active = status.IsCompleted();
        crownImage.Sprite = CalendarParts.Crowns[status];
    }

    /// <summary>Says all that the day before it in this place may have left.</summary>
    public void SetPlace(bool isToday, bool isAhead, bool isOpen)
    {
        currentDayIndicator.Object.Active = isToday;
        // Days to come have no ground yet.
        ground.Color = isOpen && !isAhead ? Color.White : Color.Clear;
        colorTargets[0].activeOffColor = isAhead ? Style.GoldInk : Style.Spruce;
        Interactable = isOpen;
        UpdateColorTargets();
    }

    // The chosen day stays chosen.
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!IsOn) base.OnPointerClick(pointer);
    }
}
