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
    // Opening and closing take longer than a frame may, so each happens on another thread, after the one before.
    Task<SDL_AudioDeviceID> device;
    // Also while it still opens.
    bool isOpen = true;
    bool isPaused;
    bool wasUsed;
    double lastUse;
    double nextTry;

    SdlSoundDevice(SDL_AudioDeviceID opened) => device = Task.FromResult(opened);

    /// <summary>Null where nothing can be heard.</summary>
    public static SdlSoundDevice? Open()
    {
        var opened = OpenSystem();
        return opened == 0 ? null : new(opened);
    }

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
        voices.Add(voice);
        if (Id != 0) voice.Connect(Id);
        else Reopen();
    }

    internal void Remove(SdlVoice voice)
    {
        voices.Remove(voice);
        voice.Disconnect();
    }

    /// <summary>
    /// The player moves, so something may be heard soon: a sound card that has to wake for it swallows its beginning. Whoever
    /// has switched all sounds off lets the card sleep.
    /// </summary>
    public void Expect()
    {
        if (!wasUsed) return;

        lastUse = Clock.RealTime;
        Reopen();
    }

    /// <summary>Closes the loudspeaker when it was not needed for a while. To be called again and again.</summary>
    public void Rest()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
            if (voices[i].HasEnded || !isOpen && voices[i].IsLetGo) Remove(voices[i]);

        if (voices.Count > 0) Expect();
        else if (Clock.RealTime - lastUse > UntilClosed) Close();
    }

    /// <summary>
    /// To be called when the system has lost a loudspeaker. It goes on with another one by itself; but a sound server that ends
    /// takes all of them along, and only who begins anew finds the next server.
    /// </summary>
    public void CloseIfLost()
    {
        if (Id == 0) return;

        using var others = SDL_GetAudioPlaybackDevices();
        if (others?.Count > 0) return;

        Close();
        nextTry = Clock.RealTime + UntilNextTry;
    }

    /// <summary>0 while it is not open.</summary>
    SDL_AudioDeviceID Id => isOpen && device.IsCompleted ? device.Result : 0;

    void Reopen()
    {
        if (isOpen || isPaused || Clock.RealTime < nextTry) return;

        isOpen = true;
        device = device.ContinueWith(static _ => OpenSystem(), TaskScheduler.Default);
        device.ContinueWith(_ => MainThread.Post(ConnectWaiting), TaskScheduler.Default);
    }

    void Close()
    {
        if (!isOpen) return;

        isOpen = false;
        // Their streams would go with the system's sound.
        foreach (var voice in voices) voice.Disconnect();
        device = device.ContinueWith(static opened => CloseSystem(opened.Result), TaskScheduler.Default);
    }

    void ConnectWaiting()
    {
        // Closed meanwhile, and perhaps opening again.
        if (!isOpen || !device.IsCompleted) return;

        if (Id == 0) (isOpen, nextTry) = (false, Clock.RealTime + UntilNextTry);
        else foreach (var voice in voices) voice.Connect(Id);
    }

    static SDL_AudioDeviceID OpenSystem()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return 0;

        var opened = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        // While a sound server starts anew, another way to the sound card would keep the server from it.
        if (opened != 0) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        else SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return opened;
    }

    static SDL_AudioDeviceID CloseSystem(SDL_AudioDeviceID opened)
    {
        if (opened != 0) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return 0;
    }
}
