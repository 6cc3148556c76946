using System.Globalization;
using System.Text.RegularExpressions;
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Fills the label of its object with a text from the table, each time it is shown.</summary>
public sealed class LocalizeText : Component
{
    public enum StringModification { None = 0, ToUpper = 1, ToLower = 2 }

    public LocString id;
    public bool alwaysUseEnglish;
    public StringModification stringMod;

    LocString? overrideId;
    object?[] overrideParams = [];

    /// <summary>Shows another text, with its places filled, until that is reverted.</summary>
    public void SetOverrideId(LocString newId, params object?[] formatArgs)
    {
        (overrideId, overrideParams) = (newId, formatArgs);
        Apply();
    }

    public void RevertOverride()
    {
        (overrideId, overrideParams) = (null, []);
        Apply();
    }

    /// <summary>To be called when the player has chosen another language.</summary>
    public void HandleLocalizationChanged()
    {
        if (this.Exists()) Apply();
    }

    protected override void OnEnabled() => Apply();

    void Apply()
    {
        var shown = overrideId ?? id;
        if (!shown.IsValid) return;
        if (Get<Label>() is not { } label)
        {
            KTRLogger.LogWarning($"No label to localize on {Object.Path}");
            return;
        }
        var text = (alwaysUseEnglish, overrideParams.Length > 0) switch
        {
            (true, true) => shown.GetEnglish(overrideParams),
            (true, false) => shown.GetEnglish(),
            (false, true) => shown.Get(overrideParams),
            _ => shown.Get(),
        };
        var rules = alwaysUseEnglish ? CultureInfo.InvariantCulture.TextInfo : KTRLocalization.currentCulture.TextInfo;
        label.Text = stringMod switch
        {
            StringModification.ToUpper => Change(text, rules.ToUpper),
            StringModification.ToLower => Change(text, rules.ToLower),
            _ => text,
        };
    }

    // A tag would no longer be known with the "İ" that Turkish has for "i".
    static string Change(string text, Func<string, string> change) =>
        string.Concat(Regex.Split(text, "(<[^>]*>)").Select((part, i) => i % 2 == 0 ? change(part) : part));
}
