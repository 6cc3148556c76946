/*
 * Gives the game's code typed access to its sound hooks, which are loaded once on creation, and
 * plays row sounds by index.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Game;

/// <summary>Plays the sounds of this game.</summary>
public sealed class AudioManager : KTRAudioManager
{
    GildrunAudioHooks hooks = null!;

    /// <summary>
    /// Works only when the running audio manager is this class, and after OnCreated has loaded the
    /// hooks.
    /// </summary>
    public static GildrunAudioHooks gameHooks => ((AudioManager)instance).hooks;

    public override KTRCoreAudioHooks coreAudioHooks => hooks;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Assets.Provide registers the maker of this resource, so it has to run earlier.
        hooks = Resources.Load<GildrunAudioHooks>("Sounds/Hooks")!;
    }

    public void PlayDefaultButtonClickedSound() => hooks.defaultButtonTapSound.Play();
    public void PlaySettingChangedSound() => hooks.defaultSettingChangedSound.Play();

    /// <summary>One sound for each row that is cleared, the last for the whole table.</summary>
    public void PlayRowClearSound(int index) => PlaySoundAt(hooks.rowClearedSounds, index, "PlayRowClearAudio");

    public void PlayExpeditionRowClearSound(int index) => PlaySoundAt(hooks.expeditionRowClearedSounds, index, "PlayExpeditionRowClearSound");

    /// <summary>
    /// An index outside the array is logged instead of throwing: with 5 sounds, 0 to 4 play.
    /// </summary>
    static void PlaySoundAt(KTRAudioHook[] sounds, int index, string caller)
    {
        if (index >= 0 && index < sounds.Length) sounds[index].Play();
        else KTRLogger.LogErrorFormat("AudioManager.{0}() - Unable to play audio at index: {1}. Index is out of range count {2}", caller, index, sounds.Length);
    }
}
