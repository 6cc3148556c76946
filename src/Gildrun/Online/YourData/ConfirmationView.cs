/*
 * Builds the popup in which a player types a word to confirm. The template runs Build on an
 * elements object, and Build creates the controls and stores them in its fields. Texts that depend
 * on the question stay empty for KTRUserDataRightsConfirmationController to fill.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>A question, the word that answers it, and a field for that.</summary>
static class ConfirmationView
{
    const int INPUT_FIELD_CHARACTER_LIMIT = 20;

    public static readonly Template<KTRUserDataRightsConfirmationElements> Any =
        Template.For<KTRUserDataRightsConfirmationElements>("Typed confirmation", Build);

    static void Build(KTRUserDataRightsConfirmationElements question)
    {
        var panel = question.AddPanel("", Style.ListWidth);
        question.closeButton.Object.Active = false;
        question.mainText = panel.AddBody("");
        question.confirmationCodeText = panel.AddText(Style.ValueText with { Align = TextAlign.Center }, "", Style.Moss);
        question.confirmationInputField = panel.AddTextField();
        question.confirmationInputField.Limit = INPUT_FIELD_CHARACTER_LIMIT;
        var buttons = panel.AddButtonRow();
        question.cancelButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        question.confirmCopyButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.GDPR_CONFIRMATION_COPY_BUTTON);
        question.confirmDeleteButton = buttons.AddButton(ButtonStyle.Red, "");
        // Offer in the controller turns on the button that gets an action, so a question about a
        // copy shows no red button.
        question.confirmCopyButton.Object.Active = question.confirmDeleteButton.Object.Active = false;
    }
}
