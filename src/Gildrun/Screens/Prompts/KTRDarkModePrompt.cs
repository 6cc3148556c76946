using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Offers the dark look in the evening.</summary>
public sealed class KTRDarkModePrompt : DarkLookPrompt
{
    public bool hasShownDarkModePrompt { get; private set; }

    public override bool ShouldShow()
    {
        // A player who has found it needs no word about it, but may want to know the way back.
        hasShownDarkModePrompt |= Game.gameSettings.isDarkModeEnabled;
        return !hasShownDarkModePrompt && IsDarkOutside && Game.gameLogic.darkModeAvailable
            && (Game.isExistingUser || Game.showDarkModePromptToNewUsers);
    }

    public override void Show()
    {
        hasShownDarkModePrompt = true;
        Ask("DarkModeEnable", LocKey.KTR.DARK_MODE_POPUP_HEADER, LocKey.KTR.DARK_MODE_POPUP_BODY, MessageBoxImages.DarkLook);
    }

    protected override void KeepMyData(KeptValues kept) => hasShownDarkModePrompt = kept.Keep("DarkModeShown", hasShownDarkModePrompt);
}
