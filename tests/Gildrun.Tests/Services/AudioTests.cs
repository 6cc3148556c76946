/*
 * Checks on a running stage what the audio manager does when a sound's completion interferes with
 * other sounds, and when one sound is asked for twice at once.
 */
using Gildrun.Services;

namespace Gildrun.Tests.Services;

public class AudioTests
{
    [Fact]
    public void The_end_of_a_sound_may_stop_all_sounds_or_fail()
    {
        using var stage = new GameStage();
        var manager = KTRAudioManager.instance;
        var (tap, shuffle) = (manager.coreAudioHooks.defaultButtonTapSound, manager.coreAudioHooks.shuffleSound);
        var ended = 0;
        tap.Play(() =>
        {
            ended++;
            // This stops the endless shuffle and calls its completion, which throws. The count of
            // 2 shows that neither completion ran twice.
            manager.StopAllAudio(callComplete: true);
        });
        shuffle.Play(() =>
        {
            ended++;
            throw new InvalidOperationException("A completion that fails");
        }, numTimesToPlay: KTRAudioRequest.INFINITE_LOOP);
        stage.RunFor(tap.clip!.Length + 0.2f);
        Assert.Equal(2, ended);

        // The clip must be unloaded after its timeout despite the exception.
        stage.RunFor(manager.audioUnloadTimeoutDuration + 0.2f);
        Assert.False(shuffle.IsClipLoaded());
    }

    [Fact]
    public void One_sound_is_not_heard_twice_at_the_same_moment()
    {
        using var stage = new GameStage();
        var sound = KTRAudioManager.instance.coreAudioHooks.windowInSound;
        // The second play at the same moment is silent, and a tenth of a second later the sound is
        // heard again.
        Assert.Equal([1, 0], [Volume(), Volume()]);

        stage.RunFor(0.1f);
        Assert.Equal(1, Volume());

        float Volume() => sound.Play()!.usedAudioSource!.Volume;
    }
}
