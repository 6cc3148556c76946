/*
 * Opens views for testers, and a sample box that leaves with the genie effect. Each public method
 * makes its view, sets texts and callbacks, and then shows it; they share no changing state and
 * can be called in any order. ShowLog alone stays subscribed to something outside its view, until
 * Done is pressed.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Trial;

/// <summary>What the game itself never opens: tools for those who test it, and parts that wait for their use.</summary>
static class TrialTools
{
    const int MostLines = 200;

    /// <summary>Its button sucks the box into the toolbar.</summary>
    public static void ShowGenie(string text)
    {
        // The click itself must not dismiss the box, because the effect does that and needs the
        // box still there.
        var box = UIManager.instance.CreateMessageBox().SetTitle(LocKey.KTR.HOW_TO_PLAY).SetMainText(text).SetDismissOnButton2Click(false);
        box.SetButton2(LocKey.KTR.OK, () => KTRUIManager.instance.DismissViewWithGenieEffect(
            box, UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(KTRToolbarButtons.Goals)!.Rect, static () => Log.Info("The box is gone")));
        box.Show();
    }

    /// <summary>Follows the program's log, whose lines come from any thread.</summary>
    public static void ShowLog()
    {
        var log = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRLogViewController>();
        log.delOnDoneButtonPressed = () =>
        {
            // Follow is the same local function with the same captured view as in the subscription
            // below, so this removes exactly that handler.
            Log.Written -= Follow;
            KTRUIManager.instance.DismissView(log);
        };
        KTRUIManager.instance.ShowView(log);
        // Subscribed before the line below is logged, so the view's first entry shows that
        // following works.
        Log.Written += Follow;
        Log.Info("The log is followed");

        void Follow(LogLevel level, string text) => MainThread.Post(() =>
        {
            // A line posted before Done was pressed may run after the view is gone.
            if (!log.Exists()) return;
            // Makes room first: at 200 lines one is popped and one pushed, so the count stays at
            // 200.
            if (log.LineCount >= MostLines) log.PopLogMessage();
            log.PushLogMessage($"{level}: {text}");
        });
    }

    public static void ShowFrameTimes() => KTRFrameTimeReport.Add(KTRUIManager.instance.uiRoot.Object).ShowGatheringUI();

    public static void ShowInputDialog()
    {
        var dialog = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRDebugInputDialog>();
        dialog.SetTextAreasText("Debug input", "Which deal is to be written into the log?", "Cancel", "Write");
        dialog.SetButtonCallbacks(dialog.Dismiss, () => Log.Info($"Deal {dialog.InputText}"));
        KTRUIManager.instance.ShowView(dialog);
    }

    /// <summary>Sends nothing.</summary>
    public static void ShowFaultReport()
    {
        var form = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRJiraReportBugPopupController>();
        form.SetUserName("Ada");
        form.SetJiraProjectKey("TRIAL");
        form.SetJiraIssueParent("TRIAL-1");
        form.SetOnDismissedAction(static isCanceled =>
        {
            // Only a form that was sent goes on to the toast, which is pending for two seconds and
            // then reports a failure.
            if (isCanceled) return;

            var status = KTRDebugStatusToast.Add(KTRUIManager.instance.uiRoot.Object);
            status.Indicator.UpdateStatus(KTRJiraReportBugStatusIndicator.JiraReportBugStatus.Pending);
            KTRTimerManager.instance.StartCountdownTimer(2, _ => status.ShowResult(isSent: false, "This is a trial: nothing was sent"));
        });
        KTRUIManager.instance.ShowView(form);
    }
}
