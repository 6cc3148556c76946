/*
 * Builds the fields of the report form and checks whether enough has been written. Build has to
 * run before anything else touches the fields, which are null until then; the controller's
 * template sees to that. FindError only reads the texts and names one gap at a time, the user name
 * first, and leaves it to the controller to show it.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The fields of the form, and what it still wants to know.</summary>
public sealed class KTRJiraReportBugPopupElements : PanelElements
{
    public TextField userNameInputField = null!, titleInputField = null!, descriptionInputField = null!;
    public KTRTMPButton submitButton = null!, cancelButton = null!;
    public Label selectJiraProjectKeyText = null!, selectJiraIssueParentText = null!;
    public Label errorText = null!;

    public void Build()
    {
        var panel = AddPanel("Report a fault", Style.MenuWidth);
        userNameInputField = panel.AddTextField("Your name");
        titleInputField = panel.AddTextField("What went wrong");
        descriptionInputField = panel.AddTextField("How it came about");
        // Project and parent are labels, not text fields: the controller writes them with its
        // setters and reads them back from the same labels.
        selectJiraProjectKeyText = panel.AddRow("Project", Icons.Folder).AddValue("");
        selectJiraIssueParentText = panel.AddRow("Belongs to", Icons.Number).AddValue("");
        // Empty until the controller writes an error here.
        errorText = panel.AddBody("", Style.Red);
        var buttons = panel.AddButtonRow();
        cancelButton = buttons.AddButton(ButtonStyle.Ivory, "Cancel");
        submitButton = buttons.AddButton(ButtonStyle.Green, "Submit", Icons.Mail);
    }

    /// <summary>What is missing, or null.</summary>
    public string? FindError() =>
        userNameInputField.Text == "" ? "Must enter a user name!"
        : titleInputField.Text == "" && descriptionInputField.Text == "" ? "Must enter a title or description!"
        : null;
}
