using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Core;

// Where the system shows buttons of its own on the screen, the player may have them hidden.
public abstract partial class KTRGameManagerBase
{
    const int MIN_ANDROID_SDK_LEVEL_FOR_IMMERSIVE_MODE = 19;

    string androidWindowInsets = "";

    static bool CanHideNavigationBar => KTRUtil.GetAndroidSDKVersion() >= MIN_ANDROID_SDK_LEVEL_FOR_IMMERSIVE_MODE;

    public bool ShouldShowAndroidFullscreenSetting() =>
        CanHideNavigationBar && DoesAppSupportAndroidFullscreenSetting() && KTRUtil.IsAndroidSoftNavigationBar();

    public bool GetAndroidFullscreenSetting() => baseSettings.androidFullscreenSetting;

    public void SetAndroidFullscreenSetting(bool fullscreen)
    {
        baseSettings.androidFullscreenSetting = fullscreen;
        RestoreAndroidFullscreenSetting();
        LogEvent(KTRAnalyticsKeys.FULLSCREEN_CHOICE);
    }

    public void RestoreAndroidFullscreenSetting()
    {
        if (ShouldShowAndroidFullscreenSetting()) Screen.IsFullScreen = baseSettings.androidFullscreenSetting;
        else if (!CanHideNavigationBar && KTRUtil.IsAndroidSoftNavigationBar()) Screen.IsFullScreen = false;
    }

    /// <summary>For the player's support.</summary>
    public string GetAndroidFullscreenSettingAnalyticDescription() =>
        !ShouldShowAndroidFullscreenSetting() ? "Unavailable" : baseSettings.androidFullscreenSetting ? "On" : "Off";

    /// <summary>The system covers other parts of the screen than before. Its description is only compared.</summary>
    public void AndroidWindowInsetsChanged(string windowInsets)
    {
        if (windowInsets == androidWindowInsets) return;

        androidWindowInsets = windowInsets;
        KTRUIManager.instance.HandleScreenResize();
    }

    /// <summary>For systems that tell of a new size before it holds.</summary>
    public void ResizeAfterTimeDelay(float seconds) =>
        KTRTimerManager.instance.StartCountdownTimer(seconds, _ => KTRUIManager.instance.HandleScreenResize());

    protected virtual bool DoesAppSupportAndroidFullscreenSetting() => false;
}
