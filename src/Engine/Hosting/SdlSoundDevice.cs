using Engine.Program;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>The system's loudspeaker. It mixes the streams of all voices itself.</summary>
sealed unsafe class SdlSoundDevice : ISoundDevice
{
    readonly List<SdlVoice> ending = [];

    SdlSoundDevice(SDL_AudioDeviceID device) => Id = device;

    public SDL_AudioDeviceID Id { get; }

    /// <summary>Null where nothing can be heard.</summary>
    public static SdlSoundDevice? Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;

        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device == 0 ? null : new(device);
    }

    public IVoice Start(float[] samples, int rate, int channels, VoiceTone tone, float silence)
    {
        StopSilent();
        return new SdlVoice(this, samples, rate, channels, tone, silence);
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(Id);
        else SDL_ResumeAudioDevice(Id);
    }

    public void StopWhenSilent(SdlVoice voice) => ending.Add(voice);

    void StopSilent() => ending.RemoveAll(static voice =>
    {
        if (!voice.IsSilent) return false;
        voice.Stop();
        return true;
    });
}
