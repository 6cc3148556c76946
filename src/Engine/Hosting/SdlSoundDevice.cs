using Engine.Program;
using Engine.Sounds;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The system's loudspeaker. It mixes the streams of all voices itself.</summary>
sealed unsafe class SdlSoundDevice : ISoundDevice
{
    readonly SDL_AudioDeviceID device;

    SdlSoundDevice(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Null where nothing can be heard.</summary>
    public static SdlSoundDevice? Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;

        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device == 0 ? null : new(device);
    }

    public IVoice Start(SoundClip clip, float from, bool loop, float volume, float pitch)
    {
        var voice = new SdlVoice(device, clip, from);
        voice.Change(loop, volume, pitch);
        voice.Feed();
        return voice;
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }
}
