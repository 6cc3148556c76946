namespace Gildrun.Services;

/// <summary>One play of a hook, from the call until its source falls silent.</summary>
public sealed class KTRAudioRequest(
    KTRAudioHook hook, SoundSource source, int numTimesToPlay, Action? onPlayed, float delay, float pitch) : IDisposable
{
    /// <summary>Plays until stopped.</summary>
    public const int INFINITE_LOOP = -1;

    /// <summary>Null once the request is over.</summary>
    public KTRAudioHook? requestedHook { get; private set; } = hook;
    public SoundSource? usedAudioSource { get; private set; } = source;
    public Action? onAudioHookPlayed { get; private set; } = onPlayed;

    /// <summary>0 once the last repetition is under way.</summary>
    public int timesToPlay { get; set; } = numTimesToPlay;

    /// <summary>Seconds until the source stops repeating.</summary>
    public float timeRemainingUntilLoopClear { get; set; }

    /// <summary>Seconds until the source starts.</summary>
    public float remainingDelay { get; set; } = delay;
    public float pitch { get; private set; } = pitch;

    public void Dispose()
    {
        requestedHook = null;
        usedAudioSource = null;
        onAudioHookPlayed = null;
        timesToPlay = 0;
        remainingDelay = 0;
        pitch = 1;
    }
}
