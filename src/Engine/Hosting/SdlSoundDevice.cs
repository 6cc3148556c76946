using Engine.Program;
using SDL;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>
/// The system's loudspeaker, which mixes the streams of all voices itself. It is closed while nobody listens: it would send
/// silence, and the sound card could not sleep.
/// </summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    // Seconds.
    const double UntilClosed = 10, UntilNextTry = 2;

    // Those that are heard, or will be as soon as the loudspeaker is open.
    readonly List<SdlVoice> voices = [];
    // Opening and closing take longer than a frame may, so both happen on another thread, one after the other.
    Task work = Task.CompletedTask;
    // What the other thread has opened.
    SDL_AudioDeviceID opened;
    // The same for the voices: 0 from the wish to close on.
    SDL_AudioDeviceID device;
    // The wish, which the other thread follows.
    bool isOpen;
    bool isPaused;
    bool wasUsed;
    double lastUse;
    double nextTry;

    SdlSoundDevice(SDL_AudioDeviceID found)
    {
        opened = device = found;
        isOpen = found != 0;
    }

    /// <summary>Held by whoever touches voices: those that wait are connected by the thread that opens the loudspeaker.</summary>
    internal Lock Gate { get; } = new();

    /// <summary>Where there is none yet, the sounds to come look for it again.</summary>
    public static SdlSoundDevice Open() => new(OpenSystem());

    public IVoice Start(float[] samples, int rate, int channels, VoiceTone tone, float silence)
    {
        wasUsed = true;
        var voice = new SdlVoice(this, samples, rate, channels, tone, silence);
        Add(voice);
        return voice;
    }

    public void Pause(bool paused)
    {
        isPaused = paused;
        if (paused) Close();
        else Rest();
    }

    internal void Add(SdlVoice voice)
    {
        lock (Gate)
        {
            voices.Add(voice);
            if (device != 0) voice.Connect(device);
            else Reopen();
        }
    }

    internal void Remove(SdlVoice voice)
    {
        lock (Gate)
        {
            voices.Remove(voice);
            voice.Disconnect();
        }
    }

    /// <summary>
    /// The player moves, so something may be heard soon: a sound card that has to wake for it swallows its beginning. Whoever
    /// has switched all sounds off lets the card sleep.
    /// </summary>
    public void Expect()
    {
        if (!wasUsed) return;

        lastUse = Clock.RealTime;
        lock (Gate) Reopen();
    }

    /// <summary>Closes the loudspeaker when it was not needed for a while. To be called again and again.</summary>
    public void Rest()
    {
        lock (Gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
                if (voices[i].HasEnded || !isOpen && voices[i].IsLetGo) Remove(voices[i]);

            if (voices.Count > 0) Expect();
            else if (Clock.RealTime - lastUse > UntilClosed) Close();
        }
    }

    /// <summary>
    /// To be called when the system has lost a loudspeaker. It goes on with another one by itself; but a sound server that ends
    /// takes all of them along, and only who begins anew finds the next server.
    /// </summary>
    public void CloseIfLost()
    {
        if (device == 0) return;

        using var others = SDL_GetAudioPlaybackDevices();
        if (others?.Count > 0) return;

        Close();
        nextTry = Clock.RealTime + UntilNextTry;
    }

    void Reopen()
    {
        if (isOpen || isPaused || Clock.RealTime < nextTry) return;

        isOpen = true;
        Follow();
    }

    void Close()
    {
        lock (Gate)
        {
            if (!isOpen) return;

            (isOpen, device) = (false, 0);
            // Their streams would go with the system's sound.
            foreach (var voice in voices) voice.Disconnect();
            Follow();
        }
    }

    void Follow() => work = work.ContinueWith(_ => FollowWish(), TaskScheduler.Default);

    void FollowWish()
    {
        if (!isOpen)
        {
            if (opened != 0) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            opened = 0;
            return;
        }
        if (opened == 0) opened = OpenSystem();
        lock (Gate)
        {
            // The wish may have changed meanwhile; then it is followed next.
            if (!isOpen) return;

            device = opened;
            if (device == 0) (isOpen, nextTry) = (false, Clock.RealTime + UntilNextTry);
            else foreach (var voice in voices) voice.Connect(device);
        }
    }

    static SDL_AudioDeviceID OpenSystem()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return 0;

        var found = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        // While a sound server starts anew, another way to the sound card would keep the server from it.
        if (found != 0) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        else SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return found;
    }
}
