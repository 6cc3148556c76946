using Gildrun.Services;

namespace Gildrun.Tests;

/// <summary>Lets the game speak another language until the test ends.</summary>
sealed class Language : IDisposable
{
    readonly string before = KTRLocalization.currentLanguageMode;

    public Language(string code) => KTRLocalization.SetLanguage(code, saveLanguageCode: false);
    public void Dispose() => KTRLocalization.SetLanguage(before, saveLanguageCode: false);
}
