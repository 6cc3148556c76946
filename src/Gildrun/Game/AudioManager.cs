using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Game;

/// <summary>Plays the sounds of this game.</summary>
public sealed class AudioManager : KTRAudioManager
{
    GildrunAudioHooks hooks = null!;

    public static GildrunAudioHooks gameHooks => ((AudioManager)instance).hooks;

    public override KTRCoreAudioHooks coreAudioHooks => hooks;

    protected override void OnCreated()
    {
        base.OnCreated();
        hooks = Resources.Load<GildrunAudioHooks>("Sounds/Hooks")!;
    }

    public void PlayDefaultButtonClickedSound() => hooks.defaultButtonTapSound.Play();
    public void PlaySettingChangedSound() => hooks.defaultSettingChangedSound.Play();

    /// <summary>One sound for each row that is cleared, the last for the whole table.</summary>
    public void PlayRowClearSound(int index)
    {
        if (index >= 0 && index < hooks.rowClearedSounds.Length) hooks.rowClearedSounds[index].Play();
        else KTRLogger.LogErrorFormat("AudioManager.PlayRowClearAudio() - Unable to play audio at index: {0}. Index is out of range count {1}",
            index, hooks.rowClearedSounds.Length);
    }

    public void PlayExpeditionRowClearSound(int index)
    {
        if (index >= 0 && index < hooks.expeditionRowClearedSounds.Length) hooks.expeditionRowClearedSounds[index].Play();
        else KTRLogger.LogErrorFormat("AudioManager.PlayExpeditionRowClearSound() - Unable to play audio at index: {0}. Index is out of range count {1}",
            index, hooks.expeditionRowClearedSounds.Length);
    }
}
