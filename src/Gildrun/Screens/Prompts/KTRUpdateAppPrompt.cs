/*
 * Compares the installed version code with the one offered in the ad parameters and shows a box
 * with a way to the store page. ShouldShow also starts a new count when a higher version is
 * offered, so it changes state that is saved. PutOff and OpenPage then settle when, or whether,
 * the same version is mentioned again.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Tells of a newer version of the game, at most once a day and three times for each.</summary>
public sealed class KTRUpdateAppPrompt : Prompt
{
    const int MAX_PROMPT_COUNT = 3;
    const string VersionKey = "UpdatePromptVersionNumber";

    Version currentUpdatePromptVersion = new(0, 0);
    int timesPrompted;
    DateTime scheduledTime;

    public override bool ShouldShow()
    {
        // Version throws on negative numbers, hence the lower bound. A missing parameter gives
        // 0.0, which is newer than no installed game.
        var offered = new Version(Math.Max(0, KTRAdManager.instance.GetAdParamInt(VersionKey, 0)), 0);
        if (Contacts.GamePage is null || new Version(KTRUtil.AndroidGetVersionCode(), 0) >= offered) return false;
        // If 12 was put off twice and 13 is now offered, the count returns to 0 and the prompt is
        // due at once.
        if (currentUpdatePromptVersion < offered) (currentUpdatePromptVersion, timesPrompted, scheduledTime) = (offered, 0, default);
        return timesPrompted < MAX_PROMPT_COUNT && scheduledTime <= KTRDateTime.Now;
    }

    public override void Show()
    {
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.UPDATE_APP_PROMPT_TITLE)
            .SetMainText(LocKey.Game.UPDATE_APP_PROMPT_MESSAGE)
            .SetImage(MessageBoxImages.AppIcon)
            .SetButton1(LocKey.KTR.UPDATE_APP_PROMPT_NO_BUTTON, PutOff)
            .SetButton2(LocKey.KTR.UPDATE_APP_PROMPT_YES_BUTTON, OpenPage)
            .SetCancelAction(PutOff)
            .Show();
        Report(KTRAnalyticsKeys.NEW_UPDATE_PROMPT_SHOW);
    }

    protected override void KeepMyData(KeptValues kept)
    {
        // Text that cannot be parsed becomes 0.0, so the next real offer starts a new count.
        currentUpdatePromptVersion = Version.TryParse(kept.Keep(VersionKey, currentUpdatePromptVersion.ToString()), out var version) ? version : new(0, 0);
        timesPrompted = kept.Keep("UpdatePromptCount", timesPrompted);
        scheduledTime = kept.Keep("UpdatePromptFutureDate", scheduledTime);
    }

    /// <summary>
    /// Due again from midnight, not after 24 hours. The third time reaches the maximum and ends it
    /// for this version.
    /// </summary>
    void PutOff() => (timesPrompted, scheduledTime) = (timesPrompted + 1, KTRDateTime.Today.AddDays(1));

    void OpenPage()
    {
        (timesPrompted, scheduledTime) = (MAX_PROMPT_COUNT, default);
        Report(KTRAnalyticsKeys.NEW_UPDATE_PROMPT_CONFIRM);
        KTRGameManagerBase.LaunchAppStorePage();
    }
}
