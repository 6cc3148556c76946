/*
 * Puts up a panel with a text, one input field and two buttons, to have a value typed in by hand.
 * The template assigns the controls of KTRDebugInputElements when a layout is built; texts and
 * callbacks then reach them through ForEachLayout, and InputText gives back what was typed.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Asks those who test the game for a value. The buttons do what they are told; none of them closes it by itself.</summary>
public sealed class KTRDebugInputDialog : PopupUI<KTRDebugInputElements>
{
    static readonly Template<KTRDebugInputElements> view = Template.For<KTRDebugInputElements>("Debug input", static dialog =>
    {
        var panel = dialog.AddPanel("");
        dialog.descText = panel.AddBody("");
        dialog.inputField = panel.AddTextField();
        var buttons = panel.AddButtonRow();
        dialog.leftButton = buttons.AddButton(ButtonStyle.Ivory, "");
        dialog.rightButton = buttons.AddButton(ButtonStyle.Green, "");
    });

    /// <summary>
    /// Read from the element on display alone, while the setters below write through ForEachLayout.
    /// </summary>
    public string InputText => currentlyDisplayedElement.inputField.Text;

    protected override IReadOnlyList<Template<KTRDebugInputElements>> layoutPrefabs => [view];

    public void SetTextAreasText(string argTitleText, string argDescText, string argLeftButtonText, string argRightButtonText) => ForEachLayout(dialog =>
    {
        (dialog.title.Text, dialog.descText.Text) = (argTitleText, argDescText);
        (dialog.leftButton.label.Text, dialog.rightButton.label.Text) = (argLeftButtonText, argRightButtonText);
    });

    public void SetButtonCallbacks(Action leftButtonAction, Action rightButtonAction) => ForEachLayout(dialog =>
    {
        // The old callbacks go first, so that a second call replaces the pair; otherwise one click
        // would run the old action and the new one.
        dialog.leftButton.Clicked.RemoveAll();
        dialog.leftButton.Clicked.Add(leftButtonAction);
        dialog.rightButton.Clicked.RemoveAll();
        dialog.rightButton.Clicked.Add(rightButtonAction);
    });
}
