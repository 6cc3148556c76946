using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.Core;

// What the game's parameters have switched on or off. Saved, since the next start comes before its parameters.
public abstract partial class KTRGameManagerBase
{
    const string PLAYFIELD_BANNER_AD_ENABLED_KEY = "PlayfieldBannerAdEnabled";
    const string KEY_SHOW_DARK_MODE_PROMPT_TO_NEW_USERS = "ShowDarkModePromptToNewUsers";

    bool enabledQVESAnalyticsForSession = true;

    public bool playfieldBannerAdEnabledByAdParams { get; private set; } = true;
    public bool showDarkModePromptToNewUsers { get; private set; }

    void ReadSwitches()
    {
        var parameters = KTRAdManager.instance;
        showDarkModePromptToNewUsers = parameters.GetAdParamBool(KEY_SHOW_DARK_MODE_PROMPT_TO_NEW_USERS, false);
        playfieldBannerAdEnabledByAdParams = parameters.GetAdParamBool(PLAYFIELD_BANNER_AD_ENABLED_KEY, true);
        enabledQVESAnalyticsForSession = parameters.GetAdParamBool("QVESAnalyticsTrafficEnabled", enabledQVESAnalyticsForSession);
    }

    void KeepSwitches(KeptValues kept)
    {
        playfieldBannerAdEnabledByAdParams = kept.Keep(PLAYFIELD_BANNER_AD_ENABLED_KEY, playfieldBannerAdEnabledByAdParams, true);
        showDarkModePromptToNewUsers = kept.Keep(KEY_SHOW_DARK_MODE_PROMPT_TO_NEW_USERS, showDarkModePromptToNewUsers);
        enabledQVESAnalyticsForSession = kept.Keep("EnabledQVESAnalyticsForSession", enabledQVESAnalyticsForSession, true);
    }

    void StartAnalytics()
    {
        KTRAnalyticsManager.instance.qvesManager.Initialize(enabledQVESAnalyticsForSession);
        KTRAnalyticsManager.instance.AddCallbackForAdvertisingIdFetched(UpdateCrashReporterKeyValues);
    }

    /// <summary>So that a crash report can be found by what the events say, and the other way round.</summary>
    static void UpdateCrashReporterKeyValues() =>
        KTRFirebaseCrashlyticsHandler.SetCustomKey("TD_UUID", KTRAnalyticsManager.GetTreasureDataUUID());
}
