/*
 * Lets a tester write a report and tells its owner, once the form is gone, whether it was
 * submitted. Submit has the elements look for a gap; if there is one, its message is shown and the
 * form stays, otherwise isCanceled is cleared and the form is dismissed. ViewWasDismissed then
 * passes that flag to the callback, and the owner can read the fields through the getters.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A form for those who test the game. Whoever shows it fills it, and sends what is written there.</summary>
public sealed class KTRJiraReportBugPopupController : PopupUI<KTRJiraReportBugPopupElements>
{
    static readonly Template<KTRJiraReportBugPopupElements> view = Template.For<KTRJiraReportBugPopupElements>("Fault", static form => form.Build());

    Action<bool>? onDismissedAction;
    /// <summary>
    /// Stays true unless Submit finds no error, so that any other way out counts as cancelling.
    /// </summary>
    bool isCanceled = true;

    // What is half written must not be lost to a slip.
    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRJiraReportBugPopupElements>> layoutPrefabs => [view];

    /// <summary>Called when the form has gone, with whether the player left it without submitting.</summary>
    public void SetOnDismissedAction(Action<bool> argOnDismissedAction) => onDismissedAction = argOnDismissedAction;

    public void SetUserName(string argUserName) => ForEachLayout(form => form.userNameInputField.Text = argUserName);
    public void SetJiraProjectKey(string argJiraProjectKey) => ForEachLayout(form => form.selectJiraProjectKeyText.Text = argJiraProjectKey);
    public void SetJiraIssueParent(string argJiraIssueParent) => ForEachLayout(form => form.selectJiraIssueParentText.Text = argJiraIssueParent);

    public string GetUserName() => currentlyDisplayedElement.userNameInputField.Text;
    public string GetTitle() => currentlyDisplayedElement.titleInputField.Text;
    public string GetDescription() => currentlyDisplayedElement.descriptionInputField.Text;
    public string GetJiraBoardName() => currentlyDisplayedElement.selectJiraProjectKeyText.Text;
    public string GetJiraParentIssue() => currentlyDisplayedElement.selectJiraIssueParentText.Text;

    public override void ViewWasDismissed()
    {
        // Runs before the base class does its part; keep this order, as the callback may want to
        // read the form.
        onDismissedAction.InvokeNullCheck(isCanceled);
        base.ViewWasDismissed();
    }

    protected override void Connect(KTRJiraReportBugPopupElements form)
    {
        form.submitButton.Clicked.Add(Submit);
        form.cancelButton.Clicked.Add(Close);
        // The message is worked out only on Submit, so any change in a text field takes the old
        // one away until the next try.
        foreach (var field in new[] { form.userNameInputField, form.titleInputField, form.descriptionInputField })
            field.Changed.Add(_ => form.errorText.Text = "");
    }

    void Submit()
    {
        var error = currentlyDisplayedElement.FindError();
        // The displayed form is checked, but the message goes to all layouts; without an error it
        // is emptied.
        ForEachLayout(form => form.errorText.Text = error ?? "");
        if (error is not null) return;

        // Must be set before Dismiss, since ViewWasDismissed reports this flag.
        isCanceled = false;
        Dismiss();
    }
}
