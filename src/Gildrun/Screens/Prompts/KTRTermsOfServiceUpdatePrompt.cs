/*
 * Compares the version of the terms that the player last accepted with the one in the ad
 * parameters, and asks while they differ. Only the accept button of the box moves the accepted
 * version on, so a game closed before that asks again. A fresh install counts as having accepted
 * the newest version, which may become known only after loading; until then a placeholder is kept.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Asks the player to agree to new terms, at each start until it is done. The game's parameters say which terms hold.</summary>
public sealed class KTRTermsOfServiceUpdatePrompt : Prompt
{
    const string SavedVersionKey = "CurrentUpdatePromptVersion";
    const string VersionParameter = "TermsOfServiceUpdatePromptVersion";
    const string TextParameter = "TermsOfServiceUpdatePromptMainText";

    /// <summary>The terms that every player has agreed to before the first deal.</summary>
    const string DEFAULT_UPDATE_PROMPT_VERSION = "CCPA_2020";

    /// <summary>The player has agreed to the newest, whatever their name turns out to be.</summary>
    const string FRESH_INSTALL_UPDATE_PROMPT_VERSION = "FreshInstall";

    string currentUpdatePromptVersion = DEFAULT_UPDATE_PROMPT_VERSION;

    static string LatestVersion => KTRAdManager.instance.GetAdParamString(VersionParameter, DEFAULT_UPDATE_PROMPT_VERSION);

    public void OnAdParamsReady()
    {
        // Replaces what loading has set for a new player, now that the parameters can name the
        // version.
        if (GameManager.instance.isFreshInstall) currentUpdatePromptVersion = LatestVersion;
    }

    public override bool ShouldShow()
    {
        // Without this the placeholder would differ from the real version, and a new player would
        // be asked at once.
        if (currentUpdatePromptVersion == FRESH_INSTALL_UPDATE_PROMPT_VERSION) currentUpdatePromptVersion = LatestVersion;
        // A missing parameter gives the default version. The second test keeps it from asking a
        // player who has accepted later terms to go back to those.
        return LatestVersion != currentUpdatePromptVersion && LatestVersion != DEFAULT_UPDATE_PROMPT_VERSION;
    }

    public override void Show()
    {
        // Read once, so that accepting stores the version the box was opened for, even if the
        // parameters change while it is open.
        var latest = LatestVersion;
        var text = KTRAdManager.instance.GetAdParamString(TextParameter, KTRLocalization.Get(LocKey.KTR.TERMS_UPDATE_PROMPT_MAIN_TEXT));
        var box = UIManager.instance.CreateMessageBox()
            .SetMainText(text.SafeFormat(KTRLocalization.currentCulture, KTRLocalization.Get(LocKey.Game.APP_TITLE),
                KTRLocalization.Get(LocKey.KTR.TERMS_UPDATE_PROMPT_TERMS_LINK), KTRLocalization.Get(LocKey.KTR.TERMS_UPDATE_PROMPT_PRIVACY_LINK)))
            .SetImage("Message Box Images/img_messagebox_happy_king")
            .SetCancelable(false)
            .SetButton2(LocKey.KTR.ACCEPT, () =>
            {
                currentUpdatePromptVersion = latest;
                Report(KTRAnalyticsKeys.PRIVACY_OK);
            });
        box.EnableTouchOnTextLinks(new Dictionary<string, Action>
        {
            ["TOS"] = KTRGameManagerBase.ShowDrellwickTermsOfService,
            ["PP"] = KTRGameManagerBase.ShowPrivacyPolicy,
        });
        box.Show();
        Report(KTRAnalyticsKeys.PRIVACY_IMP);
    }

    public override void SaveMyData(KTRIStorageWriter writer) => writer.SetString(SavedVersionKey, currentUpdatePromptVersion);

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // A save without this key counts as agreement to the default version.
        currentUpdatePromptVersion = reader.GetString(SavedVersionKey, null) ?? DEFAULT_UPDATE_PROMPT_VERSION;
        if (GameManager.instance.isFreshInstall)
            currentUpdatePromptVersion = KTRAdManager.instance.GetAdParamString(VersionParameter, FRESH_INSTALL_UPDATE_PROMPT_VERSION);
    }
}
