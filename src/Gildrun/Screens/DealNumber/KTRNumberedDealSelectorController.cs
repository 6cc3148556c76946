/*
 * Runs a panel with a text field for a deal number and leaves the rules to its opener. The opener
 * sets the texts, the field's limits and the deal button's action, hears of each change through
 * SetInputField, and can switch the button and the error text in answer. The setters go through
 * ForEachLayout, so that the layouts stay alike.
 */
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Lets the player type the number of a deal. Whoever opens it says which numbers there are, and what follows.</summary>
public sealed class KTRNumberedDealSelectorController : PanelUI<KTRNumberedDealSelectorElements>
{
    public override bool onlyDimTablet => true;
    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRNumberedDealSelectorElements>> layoutPrefabs => [NumberedDealSelectorView.Any];

    public void SetBodyText(string text) => ForEachLayout(selector => selector.windowTextString.Text = text);
    public void UpdateSolvedDealTMPValueText(string text) => ForEachLayout(selector => selector.textSolvedDealsValues.Text = text);
    public void SetInputErrorText(string text) => ForEachLayout(selector => selector.inputErrorText.Text = text);
    public void SetInputErrorTextActive(bool isActive) => ForEachLayout(selector => selector.SetInputErrorTextActive(isActive));

    public void SetDealButtonListener(Action action) => ForEachLayout(selector => selector.buttonDeal.Clicked.Add(action));
    public void SetDealButtonInteractable(bool isEnabled) => ForEachLayout(selector => selector.buttonDeal.Interactable = isEnabled);

    /// <summary>
    /// The displayed layout can speak for all, since SetInputField keeps their texts equal.
    /// </summary>
    public string GetInputFieldText() => currentlyDisplayedElement.inputField.Text;

    /// <summary>All layouts show the same text, so that nothing is lost when the window turns; the listener hears it once.</summary>
    public void SetInputField(TextKind contentType, int limit, Action<string> onValueChanged) => ForEachLayout(selector =>
    {
        (selector.inputField.Kind, selector.inputField.Limit) = (contentType, limit);
        selector.inputField.Changed.Add(text =>
        {
            ForEachLayout(other =>
            {
                // Set silently, or the other fields would raise Changed in turn and onValueChanged
                // would run again for them. The field that was typed in already has the text and
                // is left alone.
                if (other.inputField.Text != text) other.inputField.SetSilently(text);
            });
            onValueChanged(text);
        });
    });

    public override void ViewWasShown() => currentlyDisplayedElement.inputField.Select();

    protected override void Connect(KTRNumberedDealSelectorElements selector)
    {
        selector.buttonCancel.Clicked.Add(Dismiss);
        selector.inputField.Confirmed.Add(() =>
        {
            // Confirming the text runs the actions added by SetDealButtonListener. Invoke raises
            // the event itself, so the button's state is asked first; otherwise a number for which
            // the button is off could still be played.
            if (selector.buttonDeal.IsInteractable) selector.buttonDeal.Clicked.Invoke();
        });
    }
}
