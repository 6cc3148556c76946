/*
 * Holds a key of one set and leaves the other at 0; lookups take the KTR key unless it is 0, then
 * the game key. KTRLocalization supplies the text, and the overloads with arguments fill its
 * places afterwards.
 */
using System.Globalization;

namespace Gildrun.Services;

/// <summary>Names one text, from either set of keys.</summary>
public readonly record struct LocString
{
    readonly LocKey.KTR ktrLocKey;
    readonly LocKey.Game gameLocKey;

    public LocString(LocKey.KTR key) => ktrLocKey = key;
    public LocString(LocKey.Game key) => gameLocKey = key;

    public LocKey.KTR KTRKey => ktrLocKey;
    public LocKey.Game GameKey => gameLocKey;
    /// <summary>
    /// False for a default LocString, where both are 0; LocalizeText then leaves its label alone.
    /// </summary>
    public bool IsValid => ktrLocKey != 0 || gameLocKey != 0;

    public static implicit operator LocString(LocKey.KTR key) => new(key);
    public static implicit operator LocString(LocKey.Game key) => new(key);

    public string Get() => ktrLocKey != 0 ? KTRLocalization.GetTranslatedValue(ktrLocKey) : KTRLocalization.GetTranslatedValue(gameLocKey);
    /// <summary>
    /// Without arguments a call picks the overload above, which does not format, so braces in the
    /// text stay.
    /// </summary>
    public string Get(params object?[] args) => string.Format(KTRLocalization.currentCulture, Get(), args);
    public string GetEnglish() => ktrLocKey != 0 ? KTRLocalization.GetEnglishString(ktrLocKey) : KTRLocalization.GetEnglishString(gameLocKey);
    public string GetEnglish(params object?[] args) => string.Format(CultureInfo.InvariantCulture, GetEnglish(), args);

    /// <summary>For messages.</summary>
    public override string ToString() => ktrLocKey != 0 ? $"KTR.{ktrLocKey}" : $"Game.{gameLocKey}";
}
