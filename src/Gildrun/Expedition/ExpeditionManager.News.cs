using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Expedition;

// What the expedition says about itself.
public sealed partial class ExpeditionManager
{
    /// <summary>Says what this is to a player who has never been here.</summary>
    bool AttemptShowExpeditionIntroPopup()
    {
        if (hasShownExpeditionIntroPopup || highestUnlockedLevel > 1) return false;

        hasShownExpeditionIntroPopup = true;
        ShowNewsBox("ExpeditionWelcomePrompt", EXPEDITION_INTRO_POPUP_TITLE, EXPEDITION_INTRO_POPUP_BODY, LocKey.KTR.MAYBE_LATER, "Close", LocKey.KTR.PLAY_NOW,
            () => AttemptForfeitWarningBeforeAction(() => StartGame(highestUnlockedLevel)));
        return true;
    }

    /// <summary>For players who knew the expedition before there was more of it.</summary>
    public void ShowExpeditionUpdatesNewFeaturePrompt() => ShowNewsBox("ExpeditionUpdatesPrompt",
        EXPEDITION_UPDATES_PROMPT_TITLE, EXPEDITION_UPDATES_PROMPT_BODY, EXPEDITION_UPDATES_PROMPT_NOT_NOW_BUTTON, "NotNow", LocKey.KTR.PLAY_NOW,
        () =>
        {
            // Whoever is in a level plays there.
            if (!Logic.IsExpeditionDeal()) NavigateToSagaMap();
        });

    /// <summary>For players who had the game before it had an expedition.</summary>
    public void ShowNewFeatureMessage() => ShowNewsBox("ExpeditionNewFeaturePrompt",
        EXPEDITION_NEW_FEATURE_TITLE, EXPEDITION_NEW_FEATURE_BODY, EXPEDITION_NEW_FEATURE_LEFT_BUTTON, "Close", EXPEDITION_NEW_FEATURE_RIGHT_BUTTON, NavigateToSagaMap);

    static void ShowNewsBox(string name, Wording title, Wording text, Wording no, string noName, Wording yes, Action accepted)
    {
        AudioManager.gameHooks.expeditionNewFeaturePopup.Play();
        Hud.CreateMessageBox()
            .SetTitle(title)
            .SetImage(MessageBoxImages.ExpeditionNews)
            .SetMainText(text)
            .SetButton1(no, name, noName, static () => AudioManager.gameHooks.expeditionNewFeaturePopupNotNowButton.Play())
            .SetButton2(yes, name, "PlayNow", () =>
            {
                AudioManager.gameHooks.expeditionNewFeaturePopupPlayButton.Play();
                accepted();
            })
            .Show(name);
    }
}
