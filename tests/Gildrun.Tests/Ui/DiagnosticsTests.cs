/*
 * Checks the log view and its mail, the frame time report, the bug report form and the effect that
 * sucks a window into a button. Show opens a view and runs half a second before a test touches it.
 * The tests then use the fields and buttons of the view and read what its labels show.
 */
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class DiagnosticsTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_log_can_be_searched_and_forgets_what_was_cleared()
    {
        var log = Show<KTRLogViewController>();
        foreach (var line in new[] { "First fault", "A warning", "Second FAULT" }) log.PushLogMessage(line);
        // The search ignores case and stays in force for lines that are pushed later.
        log.InputSearch("fault");
        log.PushLogMessage("A third Fault");
        log.PushLogMessage("All is well");
        Assert.Equal(["First fault", "Second FAULT", "A third Fault"], Lines());

        // This drops the oldest line, "First fault", so four of the five lines are left once the
        // search is empty.
        log.PopLogMessage();
        log.InputSearch("");
        Assert.Equal(["A warning", "Second FAULT", "A third Fault", "All is well"], Lines());

        // An empty search must not bring cleared lines back, and taking a line from the empty log
        // must do no harm to the next one pushed.
        log.currentlyDisplayedElement.clearButton.Clicked.Invoke();
        log.InputSearch("");
        log.PopLogMessage();
        log.PushLogMessage("Anew");
        Assert.Equal(["Anew"], Lines());

        // Lines that are inactive or already destroyed may still be among the children, so they
        // are left out.
        IEnumerable<string> Lines() => log.currentlyDisplayedElement.scrollViewLayout.Children
            .Where(static line => line is { Active: true, IsDestroyed: false }).Select(static line => line.Get<Label>()!.Text);
    }

    [Fact]
    public void A_mail_holds_the_newest_lines_and_what_reports_are_about()
    {
        // The mail keeps the start of this long line and the bracket with td_session_event; the
        // other two brackets are dropped.
        var report = $"Treasure Data event {new string('x', 100)}(name)(td_session_event start)(more)";
        var mail = KTRLogViewController.MailOf(["New", report, new('o', 40_000)]);
        Assert.StartsWith("(Sorted by newest first):\n\nNew\n\nTreasure Data event xxx", mail);
        Assert.Contains("xxx... (td_session_event start)...\n\nooo", mail);
        // The last line alone has 40,000 characters, so the mail as a whole is cut to this length,
        // at the end where the oldest lines are.
        Assert.Equal(32_760, mail.Length);
    }

    [Fact]
    public void Late_frames_are_counted_while_they_are_recorded()
    {
        var report = KTRFrameTimeReport.Add(KTRUIManager.instance.uiRoot.Object);
        report.ShowReportUI();
        Assert.Equal(("Min: 0.0   Avg: 0.0   Max: 0.0", "Missed: 0   Total: 0   Percent: 0.0 %"), (report.times.Text, report.counts.Text));

        report.buttonRecord.Clicked.Invoke();
        // The times add up to 200 ms, 50 on average. 33 ms is still in time, while 34 and 113 are
        // late: 2 of 4. The long frame after the stop must change nothing.
        foreach (var seconds in new[] { 0.02f, 0.033f, 0.034f, 0.113f }) stage.RunFrame(seconds);
        report.buttonStop.Clicked.Invoke();
        stage.RunFrame(0.5f);
        Assert.Equal(("Min: 20.0   Avg: 50.0   Max: 113.0", "Missed: 2   Total: 4   Percent: 50.0 %"), (report.times.Text, report.counts.Text));
    }

    [Theory]
    [InlineData("", "Torn card", true, "Must enter a user name!")]
    [InlineData("Ada", "", true, "Must enter a title or description!")]
    [InlineData("Ada", "Torn card", false, "")]
    public void A_report_needs_a_name_and_something_to_tell(string user, string title, bool stays, string error)
    {
        var form = Show<KTRJiraReportBugPopupController>();
        // Null means that the form was not dismissed at all. A refused form stays open until the
        // back button dismisses it with true; an accepted one reports false, and the back button
        // must not change that.
        bool? isCanceled = null;
        form.SetOnDismissedAction(value => isCanceled = value);
        form.SetUserName(user);
        form.currentlyDisplayedElement.titleInputField.Text = title;
        form.currentlyDisplayedElement.submitButton.Clicked.Invoke();
        Assert.Equal(error, form.currentlyDisplayedElement.errorText.Text);

        KTRUIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(0.5f);
        Assert.Equal(stays, isCanceled);
    }

    [Fact]
    public void A_window_is_sucked_into_a_button_once_even_if_the_game_is_resized()
    {
        var (form, gone) = (Show<KTRDebugInputDialog>(), 0);
        // The second call comes while the first effect has just begun, yet the callback may run
        // just once. After 0.4 seconds the form is gone but the callback is still due, and the
        // resize falls into that time.
        for (var i = 0; i < 2; i++) KTRUIManager.instance.DismissViewWithGenieEffect(form, KTRUIManager.instance.uiRoot, () => gone++);
        stage.RunFor(0.4f);
        Assert.Equal((0, false), (gone, form.Exists()));

        stage.Host.Resize(800, 1280);
        stage.RunFor(2);
        Assert.Equal(1, gone);
    }

    T Show<T>() where T : Component, KTRIMultiLayoutUI, KTRIPresentableUIView, new()
    {
        var view = KTRUIManager.instance.InstantiateMultiLayoutUI<T>();
        KTRUIManager.instance.ShowView(view);
        stage.RunFor(0.5f);
        return view;
    }
}
