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
    double lastStep;

    public SoundClip? Clip { get; set; }

    /// <summary>May change while it plays; the round is then played to its end.</summary>
    public bool Loop { get; set => Change(out field, value); }
    public float Volume { get; set => Change(out field, value); } = 1;

    /// <summary>Changes the speed along with the pitch.</summary>
    public float Pitch { get; set => Change(out field, value); } = 1;

    /// <summary>From the call of <see cref="Play"/> on, also while data is loading, but not while it is paused.</summary>
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Seconds into the clip; below 0 while its start is still to come.</summary>
    public float Position { get; private set; }

    /// <summary>
    /// Seconds until the clip ends, as the loudspeaker has it: another source that is told to play after them follows
    /// without a gap.
    /// </summary>
    public float TimeLeft => IsPlaying || IsPaused ? (voice?.Left ?? Clip!.Length - Position) / Pitch : 0;

    /// <summary>Plays the clip from its start, after this many seconds.</summary>
    public void Play(float delay = 0)
    {
        Stop();
        if (!Clip.Exists()) return;

        (IsPlaying, Position) = (true, -delay * Pitch);
        lastStep = Clock.RealTime;
        StartVoice();
    }

    /// <summary>Falls silent until <see cref="Resume"/>.</summary>
    public void Pause()
    {
        if (!IsPlaying) return;

        (IsPlaying, IsPaused) = (false, true);
        voice?.Pause(true);
    }

    /// <summary>Goes on where it was paused.</summary>
    public void Resume()
    {
        if (!IsPaused) return;

        (IsPlaying, IsPaused) = (true, false);
        lastStep = Clock.RealTime;
        voice?.Pause(false);
    }

    public void Stop()
    {
        (IsPlaying, IsPaused, Position) = (false, false, 0);
        voice?.Stop();
        voice = null;
    }

    public void EachFrame()
    {
        if (!IsPlaying) return;

        // The frame may have begun long before the sound did.
        var now = Clock.RealTime;
        Position += MathF.Min((float)(now - lastStep), LongestStep) * Pitch;
        lastStep = now;
        if (voice is null) StartVoice();
        if (Position < Clip!.Length) return;

        if (Loop && Clip.Length > 0)
        {
            Position %= Clip.Length;
            return;
        }
        (IsPlaying, Position) = (false, 0);
        // What had to wait for its data is heard a little longer.
        voice?.LetGo();
        voice = null;
    }

    protected internal override void OnDisabled() => Stop();

    VoiceTone Tone => new(Loop, Volume, Pitch);

    void StartVoice()
    {
        // Whoever shares the clip may have let go of its data since the last frame.
        Clip!.Load();
        if (Clip.Samples is not { } samples || App.Sound is not { } device) return;

        // What had to wait for its data begins only now.
        Position = MathF.Min(Position, 0);
        voice = device.Start(samples, Clip.Rate, Clip.Channels, Tone, -Position / Pitch);
    }

    void Change<T>(out T field, T value)
    {
        field = value;
        voice?.Change(Tone);
    }
}
