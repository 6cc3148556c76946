using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Program;
using Engine.Sounds;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// One clip's samples on their way to the loudspeaker, which fetches them when it needs them: a slow frame leaves no gap in
/// a repeated sound, and nothing is on its way that must not be heard any more.
/// </summary>
sealed unsafe class SdlVoice(SdlSoundDevice device, float[] samples, int rate, int channels, VoiceTone tone, float silence) : IVoice
{
    // Its own reference: the clip may let go of its data while this still plays.
    readonly Rounds rounds = new(samples, silence: (int)(silence * rate) * channels) { Repeats = tone.Loop };
    VoiceTone tone = tone;
    // Null while the loudspeaker is closed.
    SDL_AudioStream* stream;
    GCHandle self;
    volatile bool isFlushed;

    /// <summary>Whether it goes by itself once it has ended.</summary>
    public bool IsLetGo { get; private set; }

    /// <summary>Whether the last sample has left for the loudspeaker, and nobody needs this any more.</summary>
    public bool HasEnded => IsLetGo && isFlushed && SDL_GetAudioStreamAvailable(stream) <= 0;

    public float Left => (float)rounds.Left / (rate * channels);

    public void Change(VoiceTone changed)
    {
        rounds.Repeats = changed.Loop;
        lock (device.Gate)
        {
            tone = changed;
            if (stream is not null) TakeTone();
        }
    }

    public void Pause(bool paused)
    {
        if (paused) device.Remove(this);
        else device.Add(this);
    }

    public void Stop() => device.Remove(this);

    public void LetGo() => IsLetGo = true;

    /// <summary>Goes on where it was disconnected.</summary>
    public void Connect(SDL_AudioDeviceID loudspeaker)
    {
        if (stream is not null) return;

        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = channels, freq = rate };
        stream = SDL_CreateAudioStream(&format, null);
        TakeTone();
        isFlushed = false;
        self = GCHandle.Alloc(this);
        SDL_SetAudioStreamGetCallback(stream, &Feed, GCHandle.ToIntPtr(self));
        SDL_BindAudioStream(loudspeaker, stream);
    }

    public void Disconnect()
    {
        if (stream is null) return;

        // Waits until the mixing thread has left the stream.
        SDL_DestroyAudioStream(stream);
        stream = null;
        self.Free();
    }

    void TakeTone()
    {
        SDL_SetAudioStreamGain(stream, tone.Volume);
        // The stream refuses ratios beyond these.
        SDL_SetAudioStreamFrequencyRatio(stream, Math.Clamp(tone.Pitch, 0.01f, 100));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint voice, SDL_AudioStream* stream, int neededBytes, int totalBytes) =>
        ((SdlVoice)GCHandle.FromIntPtr(voice).Target!).Feed(stream, neededBytes / sizeof(float));

    void Feed(SDL_AudioStream* fed, int needed)
    {
        while (needed > 0 && rounds.Take(needed) is { Length: > 0 } piece)
        {
            fixed (float* data = piece) SDL_PutAudioStreamData(fed, (nint)data, piece.Length * sizeof(float));
            needed -= piece.Length;
        }
        if (isFlushed || !rounds.IsOver) return;

        SDL_FlushAudioStream(fed);
        isFlushed = true;
    }
}
