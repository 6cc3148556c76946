using Engine.Program;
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

    public IVoice Start(float[] samples, int rate, int channels, float from) => new SdlVoice(device, samples, rate, channels, from);

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }
}
