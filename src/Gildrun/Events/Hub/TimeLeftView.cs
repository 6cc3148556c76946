using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>How long an event still takes, below its name: a clock and the time.</summary>
static class TimeLeftView
{
    public static Label AddTimeLeft(this SceneObject column)
    {
        var time = SceneObject.ForInterface("Time", column);
        time.StandInRow(Style.Tight);
        time.AddIcon(Icons.Clock, Style.SmallIcon, Style.PaleInk);
        return time.AddLine(Style.RowText, "", Style.Ivory);
    }
}
