using Engine.Objects;
using Engine.Program;

namespace Engine.Sounds;

/// <summary>
/// Plays one clip at a time. It keeps its own time, so that whoever waits for the end of a sound goes on in the same
/// moment with and without a loudspeaker.
/// </summary>
public sealed class SoundSource : Component, IEachFrame
{
    // A frame after an absence covers time in which nothing was heard.
    const float LongestStep = 0.25f;

    IVoice? voice;
    float voiceStart;

    public SoundClip? Clip { get; set; }

    /// <summary>May change while it plays; the round is then played to its end.</summary>
    public bool Loop { get; set => Change(out field, value); }
    public float Volume { get; set => Change(out field, value); } = 1;

    /// <summary>Changes the speed along with the pitch.</summary>
    public float Pitch { get; set => Change(out field, value); } = 1;

    /// <summary>From the call of <see cref="Play"/> on, also while data is loading.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float Position { get; private set; }

    public void Play()
    {
        Stop();
        if (!Clip.Exists()) return;

        Clip.Load();
        IsPlaying = true;
        voiceStart = 0;
        StartVoice();
    }

    public void Pause()
    {
        IsPlaying = false;
        StopVoice();
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Resume()
    {
        if (IsPlaying || !Clip.Exists()) return;

        Clip.Load();
        IsPlaying = true;
        voiceStart = Position;
        StartVoice();
    }

    public void Stop()
    {
        Pause();
        Position = 0;
    }

    public void EachFrame()
    {
        if (!IsPlaying) return;

        if (voice is null) StartVoice();
        else voice.Feed();
        Position += MathF.Min(Clock.Delta, LongestStep) * Pitch;
        if (Position < Clip!.Length) return;

        if (Loop && Clip.Length > 0) Position %= Clip.Length;
        // The voice falls silent by itself, a little later if it had to wait for its data.
        else (IsPlaying, Position) = (false, 0);
    }

    protected internal override void OnDisabled() => Stop();

    void StartVoice()
    {
        StopVoice();
        if (Clip!.Samples is not { } samples) return;

        voice = App.Sound?.Start(samples, Clip.Rate, Clip.Channels, voiceStart);
        voice?.Change(Loop, Volume, Pitch);
        voice?.Feed();
    }

    void StopVoice()
    {
        voice?.Stop();
        voice = null;
    }

    void Change<T>(out T field, T value)
    {
        field = value;
        voice?.Change(Loop, Volume, Pitch);
    }
}
