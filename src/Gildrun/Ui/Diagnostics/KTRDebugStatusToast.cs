/*
 * Builds a small box at the top of its parent with two lines, one for the time of waiting and one
 * for the outcome. Add makes the whole and returns the toast, whose Indicator callers can drive
 * while the report is on its way. ShowResult writes the outcome, hands the status on to the
 * indicator and starts the countdown after which the toast destroys itself.
 */
using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Tells for some seconds how the sending of a report goes, and what came of it.</summary>
public sealed class KTRDebugStatusToast : Component
{
    const float DEFAULT_SHOW_TIME = 5;

    public Label _statusText = null!, _loadingText = null!;

    public KTRJiraReportBugStatusIndicator Indicator { get; private set; } = null!;

    public static KTRDebugStatusToast Add(SceneObject parent) => parent.AddElement("Status", static made =>
    {
        made.Pin(new(0.5f, 1), new(0, -Style.ScreenMargin));
        // With the pivot in the middle of the upper edge, the box grows downwards and to both
        // sides when the fitter follows a longer text.
        made.Rect.Pivot = new(0.5f, 1);
        made.Add<Picture>(static face => (face.Sprite, face.TakesHits) = (Frames.Toast, false));
        made.StandInColumn(0).Padding = new(Style.Wide, Style.Near, Style.Wide, Style.Near);
        made.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        made.Add<KTRDebugStatusToast>(toast =>
        {
            toast._loadingText = made.AddLine(Style.RowText, "", Style.Ivory);
            toast._statusText = made.AddLine(Style.RowText, "", Style.Ivory);
            // The indicator writes its moving dots into the loading line, so they never overwrite
            // the result, which has a line of its own.
            toast.Indicator = made.Add<KTRJiraReportBugStatusIndicator>(indicator => (indicator.statusText, indicator.pendingObjects,
                indicator.successObjects, indicator.failureObjects) = (toast._loadingText, [toast._loadingText.Object], [toast._statusText.Object], [toast._statusText.Object]));
        });
    }).Get<KTRDebugStatusToast>()!;

    /// <summary>The report has arrived, or why it has not.</summary>
    public void ShowResult(bool isSent, string text)
    {
        _statusText.Text = text;
        Indicator.UpdateStatus(isSent ? KTRJiraReportBugStatusIndicator.JiraReportBugStatus.Success : KTRJiraReportBugStatusIndicator.JiraReportBugStatus.Failure);
        // The countdown starts only with a result; until then nothing here takes the toast away,
        // however long the sending lasts.
        KTRTimerManager.instance.StartCountdownTimer(DEFAULT_SHOW_TIME, _ => Object.Destroy());
    }
}
