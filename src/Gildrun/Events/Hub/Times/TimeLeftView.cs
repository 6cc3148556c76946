using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>How long an event still takes, below its name: a clock and the time.</summary>
static class TimeLeftView
{
    public static Label AddTimeLeft(this SceneObject column) => column.AddTimeLeft(Style.RowText, Style.Ivory);

    public static Label AddTimeLeft(this SceneObject column, TextStyle style, Color color)
    {
        var time = SceneObject.ForInterface("Time", column);
        time.StandInRow(Style.Tight);
        time.AddIcon(Icons.Clock, Style.SmallIcon, color);
        return time.AddLine(style, "", color);
    }
}
