using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>What a text of the interface says: a text of the player's language, or words that are already made.</summary>
public readonly record struct Wording(string Text)
{
    public bool IsEmpty => string.IsNullOrEmpty(Text);

    public static implicit operator Wording(string text) => new(text);
    public static implicit operator Wording(LocKey.KTR key) => new(KTRLocalization.Get(key));
    public static implicit operator Wording(LocKey.Game key) => new(KTRLocalization.Get(key));
}
