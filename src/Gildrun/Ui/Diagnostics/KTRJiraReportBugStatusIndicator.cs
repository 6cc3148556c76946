/*
 * Switches lists of objects on and off by status, and moves the dots of a waiting text. The two
 * work apart: UpdateStatus acts only when called, while EachFrame goes on writing into statusText
 * whatever the status is, so that label must be assigned before the first half second is over.
 */
namespace Gildrun.Ui;

/// <summary>Says how far the sending of a report is.</summary>
public sealed class KTRJiraReportBugStatusIndicator : Component, IEachFrame
{
    public enum JiraReportBugStatus { None = 0, Pending = 1, Success = 2, Failure = 3 }

    const float UPDATE_LOADING_TEXT_TIME = 0.5f;
    const int MostDots = 3;

    public SceneObject[] pendingObjects = [], successObjects = [], failureObjects = [];
    public Label statusText = null!;

    float timeElapsed;
    int dotCount;

    /// <summary>
    /// With None no list matches, so all listed objects are hidden.
    /// </summary>
    public void UpdateStatus(JiraReportBugStatus argJiraReportBugStatus)
    {
        Show(pendingObjects, JiraReportBugStatus.Pending);
        Show(successObjects, JiraReportBugStatus.Success);
        Show(failureObjects, JiraReportBugStatus.Failure);

        void Show(SceneObject[] parts, JiraReportBugStatus status)
        {
            foreach (var part in parts) part.Active = status == argJiraReportBugStatus;
        }
    }

    void IEachFrame.EachFrame()
    {
        timeElapsed += Clock.Delta;
        if (timeElapsed < UPDATE_LOADING_TEXT_TIME) return;

        timeElapsed = 0;
        // The count runs 1, 2, 3, 0 and round again; the modulus is one more than MostDots so that
        // three dots are reached.
        dotCount = (dotCount + 1) % (MostDots + 1);
        statusText.Text = "Ticket Sending" + new string('.', dotCount);
    }
}
