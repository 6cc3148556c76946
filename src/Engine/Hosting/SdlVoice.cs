using Engine.Program;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>A stream of one clip's samples to the loudspeaker.</summary>
sealed unsafe class SdlVoice : IVoice
{
    readonly SDL_AudioStream* stream;
    // Its own reference: the clip may let go of its data while this still plays.
    readonly float[] samples;
    bool loop;
    bool isStopped;

    public SdlVoice(SDL_AudioDeviceID device, float[] samples, int rate, int channels, float from)
    {
        this.samples = samples;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = channels, freq = rate };
        stream = SDL_CreateAudioStream(&format, null);
        SDL_BindAudioStream(device, stream);
        Put((int)(from * rate) * channels);
    }

    public void Change(bool repeats, float volume, float pitch)
    {
        loop = repeats;
        SDL_SetAudioStreamGain(stream, volume);
        // The stream refuses ratios beyond these.
        SDL_SetAudioStreamFrequencyRatio(stream, Math.Clamp(pitch, 0.01f, 100));
    }

    public void Feed()
    {
        if (loop && SDL_GetAudioStreamQueued(stream) < samples.Length * sizeof(float)) Put(0);
    }

    public void Stop()
    {
        if (isStopped) return;

        isStopped = true;
        SDL_DestroyAudioStream(stream);
    }

    void Put(int first)
    {
        first = Math.Clamp(first, 0, samples.Length);
        fixed (float* data = samples) SDL_PutAudioStreamData(stream, (nint)(data + first), (samples.Length - first) * sizeof(float));
        if (!loop) SDL_FlushAudioStream(stream);
    }
}
