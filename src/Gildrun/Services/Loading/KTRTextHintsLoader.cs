namespace Gildrun.Services;

/// <summary>
/// Shows one tip after another from start to start: those that came with the server's parameters, which are in English,
/// else the game's own.
/// </summary>
public sealed class KTRTextHintsLoader : Component
{
    const string HintsTextKey = "Hints";
    const string CurrentHintIndexKey = "Hint_Index";
    const char HintDelimiter = '{';

    public Label textComponent = null!;

    public bool isShowingHint => textComponent.Enabled;

    public void HideHint() => textComponent.Enabled = false;

    public void ShowHintIfAble(bool showDefaultHintIfNeeded, IReadOnlyList<string> defaultTips)
    {
        var received = KTRLocalization.IsLanguageEnglish() ? Preferences.GetText(HintsTextKey)!.Split(HintDelimiter, StringSplitOptions.RemoveEmptyEntries) : [];
        var hints = received.Length > 0 ? received : showDefaultHintIfNeeded ? defaultTips : [];
        textComponent.Enabled = hints.Count > 0;
        if (hints.Count == 0) return;

        var index = Preferences.GetInt(CurrentHintIndexKey);
        if (index < 0 || index >= hints.Count) index = 0;
        textComponent.Text = hints[index];
        Preferences.Set(CurrentHintIndexKey, index + 1);
    }
}
