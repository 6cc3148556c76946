using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

// All layouts show the same text, so that nothing is lost when the window turns.
public sealed partial class KTRMessageBoxController
{
    public string GetInputFieldText() => currentlyDisplayedElement.inputField.Text;

    /// <summary>Shows a field to write into, which takes the keys at once.</summary>
    public KTRMessageBoxController SetInputField(TextKind kind, Action<string>? onValueChanged = null) => Apply(elements =>
    {
        elements.inputArea.Active = true;
        elements.inputField.Kind = kind;
        elements.inputField.Confirmed.Add(() => PressMainButton(elements));
        elements.inputField.Changed.Add(text =>
        {
            onValueChanged?.Invoke(text);
            SetInputFieldText(text);
        });
    });

    /// <summary>See <see cref="TextField.Validate"/>.</summary>
    public KTRMessageBoxController SetInputFieldCustomValidation(Func<string, int, char, char> validate) =>
        Apply(elements => elements.inputField.Validate = validate);

    public KTRMessageBoxController SetInputFieldCharacterLimit(int limit) => Apply(elements => elements.inputField.Limit = limit);

    /// <summary>Stands in the field while nothing is written.</summary>
    public KTRMessageBoxController SetInputFieldHint(Wording hint) => Apply(elements => ((Label)elements.inputField.Hint!).Text = hint.Text);

    public void SetInputFieldActive(bool isActive) => Apply(elements => elements.inputArea.Active = isActive);

    public void SetInputFieldText(string text, bool invokeOnValueChanged = false) => Apply(elements =>
    {
        if (invokeOnValueChanged) elements.inputField.Text = text;
        else if (elements.inputField.Text != text) elements.inputField.SetSilently(text);
    });

    /// <summary>A red line below the field, which says what is wrong; without a text nothing is.</summary>
    public void SetInputErrorText(string? text)
    {
        Apply(elements => elements.inputErrorText.Text = text ?? "");
        SetInputErrorTextActive(!string.IsNullOrEmpty(text));
    }

    public void SetInputErrorTextActive(bool isActive) => Apply(elements =>
    {
        elements.inputErrorText.Enabled = isActive;
        ((FieldFace)elements.inputField.Face!).IsWrong = isActive;
    });

    static void PressMainButton(KTRMessageBoxElements elements)
    {
        var main = elements.button2.IsLive ? elements.button2 : elements.button1;
        // Clicks are held back while something is awaited.
        if (main is { IsLive: true, IsInteractable: true } && !KTRUIManager.instance.loadingIndicator.IsWaiting) main.Clicked.Invoke();
    }
}
