/*
 * Collects one record for each frame between Record and Stop, then turns them into totals and
 * coloured numbers. Add builds the panel; the Record button empties the list and hides the report,
 * EachFrame appends while isRecording holds, and Stop ends that before ShowReportUI reads the
 * list. SetRecording changes the flag and both buttons together, so go through it and not through
 * the flag alone.
 */
using System.Globalization;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Stays on top of all, records how long frames take while one plays on, and shows which ones came late.</summary>
public sealed class KTRFrameTimeReport : Component, IEachFrame
{
    /// <summary>
    /// Each frame keeps the target of its own moment, so a later change of the frame rate does not
    /// judge it anew. With a target of 0.02 seconds, a frame is missed above 40 ms and bad above
    /// 100 ms; a bad frame is therefore always a missed one too.
    /// </summary>
    readonly record struct FrameRecord(float actualDelta, float targetDelta)
    {
        public float Milliseconds => actualDelta * 1000;
        public bool IsBad => actualDelta > 5 * targetDelta;
        public bool IsMissed => actualDelta > 2 * targetDelta;
    }

    const float Width = 1200;
    const float ShortestTarget = 0.0166f;
    const float TimeBetweenChecks = 1;

    // A text for each second, so that only those in sight are drawn.
    const int FramesInLine = 60;

    // Moss, gold ink and red.
    const string goodColor = "#2F6B4F", warningColor = "#7F5416", badColor = "#C4342B";

    public SceneObject parentReport = null!;
    public KTRTMPButton buttonRecord = null!, buttonStop = null!, closeButton = null!;
    public Label times = null!, counts = null!, classes = null!;
    public SceneObject timesOutput = null!;

    readonly List<FrameRecord> frames = [];
    double nextOnTopCheckTimestamp;

    public bool isRecording { get; private set; }

    public static KTRFrameTimeReport Add(SceneObject parent) => parent.AddElement("Frame times", static made =>
    {
        made.Rect.Fill();
        made.StandInColumn(0, ChildAlignment.UpperCenter).Padding = new(Style.ScreenMargin);
        made.Add<KTRFrameTimeReport>(report => report.Build(made.AddPanel(Width)));
    }).Get<KTRFrameTimeReport>()!;

    /// <summary>Waits for the player to begin, without any frame.</summary>
    public void ShowGatheringUI()
    {
        frames.Clear();
        // Recording stays off here; the Record button turns it on after this call.
        SetRecording(false);
        (Object.Active, parentReport.Active) = (true, false);
    }

    public void ShowReportUI()
    {
        var missed = frames.Count(static frame => frame.IsMissed);
        var bad = frames.Count(static frame => frame.IsBad);
        // An empty list becomes a single 0, because Min, Average and Max throw when there is
        // nothing to count.
        var all = frames.Select(static frame => frame.Milliseconds).DefaultIfEmpty().ToArray();
        times.Text = Invariant($"Min: {all.Min():F1}   Avg: {all.Average():F1}   Max: {all.Max():F1}");
        // The divisor is at least 1, so that no frames give 0 percent and not a division of zero
        // by zero. P1 multiplies by 100 itself: 3 missed of 60 show as 5.0.
        counts.Text = Invariant($"Missed: {missed}   Total: {frames.Count}   Percent: {(float)missed / Math.Max(1, frames.Count):P1}");
        // Bad frames are also counted among the missed, so they are taken off again for the middle
        // class: of 100 frames with 12 missed and 2 bad, G is 88, W is 10 and B is 2.
        classes.Text = $"{Colored(goodColor, $"G: {frames.Count - missed}")}   {Colored(warningColor, $"W: {missed - bad}")}   {Colored(badColor, $"B: {bad}")}";
        // Clears the lines of the report before. The children are copied first, since destroying
        // them may change the list being walked.
        foreach (var line in timesOutput.Children.ToArray()) line.Destroy();
        // The last text may be shorter: 150 frames make texts of 60, 60 and 30 numbers.
        foreach (var second in frames.Chunk(FramesInLine)) timesOutput.AddText(Style.SecondText, string.Join(' ', second.Select(Describe)));
        parentReport.Active = true;
    }

    void IEachFrame.EachFrame()
    {
        if (Clock.Time > nextOnTopCheckTimestamp)
        {
            nextOnTopCheckTimestamp = Clock.Time + TimeBetweenChecks;
            // The last child is drawn over its siblings. Others may be added behind this one at
            // any time, so the place is checked again about once a second, and moved only if it
            // was lost.
            if (Object.Parent!.Children[^1] != Object) Object.MoveLast();
        }
        // The target has a floor: at 120 frames a second it would be about 8.3 ms, but 16.6 ms is
        // recorded, so such frames count as missed only above 33.2 ms.
        if (isRecording) frames.Add(new(Clock.Delta, MathF.Max(1f / App.TargetFrameRate, ShortestTarget)));
    }

    void Build(SceneObject panel)
    {
        parentReport = panel.AddColumn();
        times = parentReport.AddBody("");
        counts = parentReport.AddBody("");
        classes = parentReport.AddBody("");
        timesOutput = parentReport.AddList();
        var buttons = panel.AddButtonRow();
        closeButton = buttons.AddButton(ButtonStyle.Ivory, "Close");
        buttonRecord = buttons.AddButton(ButtonStyle.Green, "Record", Icons.Clock);
        buttonStop = buttons.AddButton(ButtonStyle.Red, "Stop", Icons.Stop);
        buttonRecord.Clicked.Add(() =>
        {
            // Must come first, because it also turns recording off; the other way round nothing
            // would be recorded.
            ShowGatheringUI();
            SetRecording(true);
        });
        buttonStop.Clicked.Add(() =>
        {
            SetRecording(false);
            ShowReportUI();
        });
        closeButton.Clicked.Add(() =>
        {
            SetRecording(false);
            // The records stay in the list until ShowGatheringUI clears it and makes the object
            // active again.
            Object.Active = false;
        });
    }

    void SetRecording(bool isOn)
    {
        isRecording = isOn;
        (buttonRecord.Object.Active, buttonStop.Object.Active) = (!isOn, isOn);
    }

    static string Describe(FrameRecord frame) =>
        Colored(frame.IsBad ? badColor : frame.IsMissed ? warningColor : goodColor, Invariant($"{frame.Milliseconds:F1}"));

    static string Colored(string color, string text) => $"<color={color}>{text}</color>";

    /// <summary>
    /// Taking a FormattableString puts off the formatting until the culture is given, so decimals
    /// have a point on every system.
    /// </summary>
    static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
