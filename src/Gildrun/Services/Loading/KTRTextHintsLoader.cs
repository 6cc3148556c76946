namespace Gildrun.Services;

/// <summary>Shows one tip after another from start to start. The tips come with the server's parameters, in English.</summary>
public sealed class KTRTextHintsLoader : Component
{
    const string HintsTextKey = "Hints";
    const string CurrentHintIndexKey = "Hint_Index";
    const char HintDelimiter = '{';

    public Label textComponent = null!;

    public bool isShowingHint => textComponent.Enabled;

    public void HideHint() => textComponent.Enabled = false;

    /// <summary>The next tip; where there are none, the default one on demand.</summary>
    public void ShowHintIfAble(bool showDefaultHintIfNeeded, string defaultTip)
    {
        var hints = Preferences.GetText(HintsTextKey)!.Split(HintDelimiter, StringSplitOptions.RemoveEmptyEntries);
        if (hints.Length == 0 || !KTRLocalization.IsLanguageEnglish())
        {
            textComponent.Text = defaultTip;
            textComponent.Enabled = showDefaultHintIfNeeded && defaultTip != "";
            return;
        }
        var index = Preferences.GetInt(CurrentHintIndexKey);
        if (index < 0 || index >= hints.Length) index = 0;
        textComponent.Text = hints[index];
        Preferences.Set(CurrentHintIndexKey, index + 1);
    }
}
