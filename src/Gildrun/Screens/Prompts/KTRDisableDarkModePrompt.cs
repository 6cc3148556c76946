/*
 * Tells a player once, by day, that the dark look is still on, provided they have met it through
 * the evening prompt or found it themselves.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Tells by day that the dark look is still on.</summary>
public sealed class KTRDisableDarkModePrompt : DarkLookPrompt
{
    bool hasShownDisableDarkModePrompt;

    public override bool ShouldShow() => !hasShownDisableDarkModePrompt && !IsDarkOutside && Game.gameLogic.darkModeAvailable
        && Game.darkModePrompt.hasShownDarkModePrompt && Game.gameSettings.isDarkModeEnabled;

    public override void Show()
    {
        // Set before asking, so that the next ShouldShow is false whatever the player answers.
        hasShownDisableDarkModePrompt = true;
        Ask("DarkModeDisable", LocKey.KTR.DISABLE_DARK_MODE_POPUP_HEADER, LocKey.KTR.DISABLE_DARK_MODE_POPUP_BODY, MessageBoxImages.ChangeBackground);
    }

    protected override void KeepMyData(KeptValues kept) => hasShownDisableDarkModePrompt = kept.Keep("DisableDarkModeShown", hasShownDisableDarkModePrompt);
}
