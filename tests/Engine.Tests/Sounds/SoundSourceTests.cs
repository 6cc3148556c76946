/*
 * Checks how a sound source keeps time, and how the samples it sends out are cut into pieces. Time
 * passes only when a Stage moves its host's clock and runs a frame, so the seconds are exact and
 * no sound needs to be heard. Rounds, which hands out samples piece by piece, is tested directly.
 * Speaker stands in for the sound device where a test must know when playback really began.
 */
namespace Engine.Tests.Sounds;

public class SoundSourceTests
{
    [Fact]
    public void A_sound_plays_from_the_call_on_and_for_its_length_though_nobody_hears_it()
    {
        var stage = new Stage();
        var clip = Resources.Load<SoundClip>("Sounds/shuffle")!;
        var source = new SceneObject("Speaker").Add<SoundSource>(made => made.Clip = clip);

        // What a slow frame took before the call is not heard, and doesn't count.
        stage.Host.Advance(clip.Length);
        // The next frame covers 1.5 clip lengths, but only the half after this call may count, or
        // the sound would be over already.
        source.Play();
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        stage.RunFrame();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_sound_waits_for_its_time_and_goes_on_where_it_was_paused()
    {
        var stage = new Stage();
        var clip = Resources.Load<SoundClip>("Sounds/shuffle")!;
        var source = new SceneObject("Speaker").Add<SoundSource>(made => made.Clip = clip);

        source.Play(delay: 0.2f);
        stage.RunFrame(0.1f);
        // Half of the 0.2 seconds of delay has passed, so 0.1 is left on top of the whole clip.
        // The next frame uses that up and plays 0.1 of the clip; the paused frame takes nothing.
        Assert.Equal(clip.Length + 0.1f, source.TimeLeft, 0.01f);
        stage.RunFrame(0.2f);
        source.Pause();
        stage.RunFrame(0.2f);
        Assert.False(source.IsPlaying);
        source.Resume();
        Assert.True(source.IsPlaying);
        Assert.Equal(clip.Length - 0.1f, source.TimeLeft, 0.01f);

        var rounds = new Rounds([1, 2], silence: 3);
        // Ten samples are asked for and five come: three of silence, then the two given.
        Assert.Equal([0, 0, 0, 1, 2], [.. rounds.Take(2), .. rounds.Take(2), .. rounds.Take(1), .. rounds.Take(5)]);
    }

    [Fact]
    public void A_sound_that_had_to_wait_for_its_data_begins_at_its_beginning_and_is_played_to_its_end()
    {
        var speaker = new Speaker();
        var stage = new Stage(new OffscreenHost { Sound = speaker });
        var clip = Resources.Load<SoundClip>("Sounds/shuffle")!;
        clip.Unload();
        var source = new SceneObject("Speaker").Add<SoundSource>(made => made.Clip = clip);

        source.Play();
        // Another source has done with it.
        clip.Unload();
        stage.RunFrame(clip.Length / 2);
        // However long that takes: no frame lasts as long as the sound, and its time stands still meanwhile.
        Assert.True(SpinWait.SpinUntil(() => { stage.RunFrame(0); return speaker.Silence is not null; }, TimeSpan.FromSeconds(30)));
        Assert.Equal((0, 0), (speaker.Silence, source.Position));
        // Had the half length spent waiting counted, this would make 1.4 lengths and the sound
        // would have ended.
        stage.RunFrame(clip.Length * 0.9f);
        Assert.True(source.IsPlaying);
    }

    sealed class Speaker : ISoundDevice, IVoice
    {
        /// <summary>
        /// Null until Start is called, which is how the test learns that the data has arrived.
        /// </summary>
        public float? Silence { get; private set; }
        public float Left => 0;

        public IVoice Start(float[] samples, int rate, int channels, VoiceTone tone, float silence)
        {
            Silence = silence;
            return this;
        }

        public void Change(VoiceTone tone) { }
        public void Pause(bool paused) { }
        public void Stop() { }
        public void LetGo() { }
    }

    [Fact]
    public void A_repeated_sound_ends_with_the_round_in_which_it_is_told_to()
    {
        var rounds = new Rounds([1, 2, 3, 4]) { Repeats = true };
        // Three full pieces would make nine samples, but two rounds make eight in all, so a piece
        // may be shorter than asked for.
        List<float> heard = [.. rounds.Take(3), .. rounds.Take(3), .. rounds.Take(3)];
        rounds.Repeats = false;
        while (!rounds.IsOver) heard.AddRange(rounds.Take(3));
        Assert.Equal([1, 2, 3, 4, 1, 2, 3, 4], heard);
        Assert.True(rounds.Take(3).IsEmpty);
    }
}
