using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Program;
using Engine.Sounds;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// A stream of one clip's samples to the loudspeaker, which fetches them when it needs them: a slow frame leaves no gap in
/// a repeated sound, and nothing is on its way that must not be heard any more.
/// </summary>
sealed unsafe class SdlVoice : IVoice
{
    readonly SdlSoundDevice device;
    readonly SDL_AudioStream* stream;
    // Its own reference: the clip may let go of its data while this still plays.
    readonly Rounds rounds;
    readonly int samplesPerSecond;
    GCHandle self;
    volatile bool isFlushed;

    public SdlVoice(SdlSoundDevice device, float[] samples, int rate, int channels, VoiceTone tone, float silence)
    {
        this.device = device;
        samplesPerSecond = rate * channels;
        rounds = new(samples, silence: (int)(silence * rate) * channels);
        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = channels, freq = rate };
        stream = SDL_CreateAudioStream(&format, null);
        Change(tone);
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(self));
        SDL_BindAudioStream(device.Id, stream);
    }

    /// <summary>Whether the last sample has left for the loudspeaker.</summary>
    public bool IsSilent => isFlushed && SDL_GetAudioStreamAvailable(stream) <= 0;

    public float Left => (float)rounds.Left / samplesPerSecond;

    public void Change(VoiceTone tone)
    {
        rounds.Repeats = tone.Loop;
        SDL_SetAudioStreamGain(stream, tone.Volume);
        // The stream refuses ratios beyond these.
        SDL_SetAudioStreamFrequencyRatio(stream, Math.Clamp(tone.Pitch, 0.01f, 100));
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_UnbindAudioStream(stream);
        else SDL_BindAudioStream(device.Id, stream);
    }

    public void Stop()
    {
        if (!self.IsAllocated) return;

        // Waits until the mixing thread has left the stream.
        SDL_DestroyAudioStream(stream);
        self.Free();
    }

    public void LetGo() => device.StopWhenSilent(this);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint voice, SDL_AudioStream* stream, int neededBytes, int totalBytes) =>
        ((SdlVoice)GCHandle.FromIntPtr(voice).Target!).Feed(neededBytes / sizeof(float));

    void Feed(int needed)
    {
        while (needed > 0 && rounds.Take(needed) is { Length: > 0 } piece)
        {
            fixed (float* data = piece) SDL_PutAudioStreamData(stream, (nint)data, piece.Length * sizeof(float));
            needed -= piece.Length;
        }
        if (isFlushed || !rounds.IsOver) return;

        SDL_FlushAudioStream(stream);
        isFlushed = true;
    }
}
