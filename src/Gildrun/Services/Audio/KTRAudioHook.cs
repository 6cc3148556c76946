using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>A named moment's sound, with a second one for players who want fewer.</summary>
public sealed class KTRAudioHook
{
    readonly SoundClip? _clip;
    readonly SoundClip? _reducedAudioClip;

    public KTRAudioHook() { }

    public KTRAudioHook(SoundClip? clip, SoundClip? reducedAudioClip = null, bool keepInMemory = false)
    {
        _clip = clip;
        _reducedAudioClip = reducedAudioClip;
        this.keepInMemory = keepInMemory;
    }

    /// <summary>Whether the sound's data stays loaded when it has not been heard for a while.</summary>
    public bool keepInMemory { get; set; }

    /// <summary>What is heard now. With reduced audio there is no falling back to the normal sound.</summary>
    public SoundClip? clip => KTRUserSettings.Current.isReducedAudioEnabled ? _reducedAudioClip : _clip;

    public KTRAudioRequest? Play(Action? onComplete = null, float delay = 0, int numTimesToPlay = 1, float pitch = 1) =>
        KTRAudioManager.instance.PlayAudioHook(this, onComplete, delay, numTimesToPlay, pitch);

    public void Preload(bool loadIfSoundDisabled) => KTRAudioManager.instance.PreloadAudioHook(this, loadIfSoundDisabled);

    public void LoadClip()
    {
        if (!IsClipLoaded()) clip.OrNull()?.Load();
    }

    public bool IsClipLoaded() => clip is { State: not SoundState.Unloaded };

    public void UnloadClip() => clip.OrNull()?.Unload();
}
