/*
 * Checks when the sound device opens and closes SDL's audio subsystem, with the dummy driver in
 * place of a real loudspeaker. A test plays a buffer of zeros through Play, moves the host's clock
 * on with RestFor and asks SDL itself, through AssertOpen, whether audio is up. Opening and
 * closing happen on another thread, so the assertions poll through Await. The driver hint has to
 * be set before the device is opened.
 */
using SDL;
using static SDL.SDL3;

namespace Engine.Tests.Hosting;

public sealed class SdlSoundDeviceTests : IDisposable
{
    readonly Stage stage = new();
    SdlSoundDevice device;

    public SdlSoundDeviceTests()
    {
        // Takes sounds in their time, on any machine.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        device = SdlSoundDevice.Open();
    }

    public void Dispose()
    {
        device.Pause(true);
        AssertOpen(false);
    }

    [Fact]
    public void The_loudspeaker_is_open_while_it_is_needed_and_a_little_longer()
    {
        RestFor(11);
        AssertOpen(false);
        // The sounds are switched off.
        device.Expect();
        AssertOpen(false);

        Play(loop: false).LetGo();
        AssertOpen(true);
        // It is played to its end, however busy the machine is.
        Await(() =>
        {
            RestFor(11);
            return !IsOpen;
        });

        device.Expect();
        // 9 is still within the time the device stays open after Expect, and 9 + 2 = 11 is past
        // it.
        RestFor(9);
        AssertOpen(true);
        RestFor(2);
        AssertOpen(false);
    }

    [Fact]
    public void A_sound_goes_on_after_a_pause_without_a_loudspeaker()
    {
        var music = Play(loop: true);
        RestFor(60);
        AssertOpen(true);

        device.Pause(true);
        AssertOpen(false);
        var left = music.Left;
        RestFor(60);
        Assert.Equal(left, music.Left);

        device.Pause(false);
        AssertOpen(true);
        Await(() => music.Left != left);
    }

    [Fact]
    public void A_loudspeaker_that_comes_after_the_start_is_heard()
    {
        // Closes the first device and waits until audio is down, because SDL picks its driver when
        // the audio subsystem is initialised.
        Dispose();
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none"u8);
        device = SdlSoundDevice.Open();
        AssertOpen(false);

        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Play(loop: false);
        AssertOpen(true);
    }

    IVoice Play(bool loop) => device.Start(new float[4800], 48000, 1, new(loop, Volume: 1, Pitch: 1), silence: 0);

    void RestFor(float seconds)
    {
        device.Rest();
        stage.Host.Advance(seconds);
        device.Rest();
    }

    static bool IsOpen => SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0;

    // What was to close or to open does so on another thread.
    void AssertOpen(bool open) => Await(() => IsOpen == open);

    /// <summary>
    /// Runs frames with a step of 0 between the checks, so that waiting does not count as rest, and
    /// fails after 30 seconds of real time.
    /// </summary>
    void Await(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(() => { stage.RunFrame(0); return condition(); }, TimeSpan.FromSeconds(30)));
}
