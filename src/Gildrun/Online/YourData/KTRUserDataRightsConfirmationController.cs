/*
 * Runs a popup that lets its action go ahead only after the right word is typed. The caller sets
 * the texts, then one confirm button with its action, then shows the view. Typing enables or
 * disables the buttons through IsRight, and a click or the field's own confirmation leads to
 * Confirm, which runs the action once and closes the popup when loading has ended.
 */
using System.Globalization;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>Goes on only when the player has typed a certain word: nobody does that by mistake.</summary>
public sealed class KTRUserDataRightsConfirmationController : PopupUI<KTRUserDataRightsConfirmationElements>
{
    // Also the accents of capitals, which not all keyboards have; the Turkish "SİL" is "sil", too.
    const CompareOptions Leniently = CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace | CompareOptions.IgnoreWidth;

    string confirmationCode = "";
    Action? confirmAction;

    protected override IReadOnlyList<Template<KTRUserDataRightsConfirmationElements>> layoutPrefabs => [ConfirmationView.Any];

    public void SetTexts(Wording title, Wording main, Wording code)
    {
        confirmationCode = WithoutBlanks(code.Text);
        ForEachLayout(question => (question.title.Text, question.mainText.Text, question.confirmationCodeText.Text) = (title.Text, main.Text, code.Text));
    }

    public void SetCopyConfirmButton(Action confirmed) => Offer(static question => question.confirmCopyButton, confirmed);

    public void SetDeleteConfirmButton(Wording text, Action confirmed)
    {
        ForEachLayout(question => question.confirmDeleteButton.label.Text = text.Text);
        Offer(static question => question.confirmDeleteButton, confirmed);
    }

    public override void ViewWasShown() => currentlyDisplayedElement.confirmationInputField.Select();

    protected override void Connect(KTRUserDataRightsConfirmationElements question)
    {
        question.cancelButton.Clicked.Add(Dismiss);
        question.confirmationInputField.Changed.Add(UpdateButtons);
        question.confirmationInputField.Confirmed.Add(() =>
        {
            // The field can confirm while the buttons are disabled, so the word is checked here
            // again.
            if (IsRight(question.confirmationInputField.Text)) Confirm();
        });
    }

    void Offer(Func<KTRUserDataRightsConfirmationElements, KTRTMPButton> button, Action confirmed)
    {
        confirmAction = confirmed;
        ForEachLayout(question =>
        {
            button(question).Object.Active = true;
            button(question).Clicked.Add(Confirm);
        });
        // The field starts empty. SetTexts must have run by now: with the code still empty,
        // nothing typed would count as right and the button would start enabled.
        UpdateButtons("");
    }

    void UpdateButtons(string typed) => ForEachLayout(question =>
        question.confirmCopyButton.Interactable = question.confirmDeleteButton.Interactable = IsRight(typed));

    /// <summary>
    /// Blanks, case and accents don't count: for the code "DELETE ME", both "delete me" and
    /// "deleteme" compare as 0.
    /// </summary>
    bool IsRight(string typed) => CultureInfo.InvariantCulture.CompareInfo.Compare(WithoutBlanks(typed), confirmationCode, Leniently) == 0;

    void Confirm()
    {
        var confirmed = confirmAction;
        // The field still takes keys while the player waits.
        confirmAction = null;
        if (confirmed is null) return;

        // Runs before Leave, so that the loading it starts is already on when Leave looks;
        // otherwise the popup would close at once.
        confirmed();
        Run(Leave());
    }

    // Not before there is something else to see: the dark behind would come and go.
    IEnumerator<Wait> Leave()
    {
        yield return Wait.Until(static () => !KTRUIManager.instance.loadingIndicator.IsWaiting);
        Dismiss();
    }

    static string WithoutBlanks(string text) => string.Concat(text.Where(static letter => !char.IsWhiteSpace(letter)));
}
