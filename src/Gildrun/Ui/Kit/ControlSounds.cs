using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>What controls sound like when the player uses them. The gallery is silent.</summary>
static class ControlSounds
{
    public static void PlayTap()
    {
        if (KTRAudioManager.instance.Exists()) KTRCoreAudioHooks.instance.defaultButtonTapSound.Play();
    }

    public static void PlaySwitch()
    {
        if (KTRAudioManager.instance.Exists()) KTRCoreAudioHooks.instance.defaultSettingChangedSound.Play();
    }
}
