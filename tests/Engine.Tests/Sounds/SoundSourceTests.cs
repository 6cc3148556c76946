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
        source.Play();
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        stage.RunFrame();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_repeated_sound_ends_with_the_round_in_which_it_is_told_to()
    {
        var rounds = new Rounds([1, 2, 3, 4]) { Repeats = true };
        List<float> heard = [.. rounds.Take(3), .. rounds.Take(3), .. rounds.Take(3)];
        rounds.Repeats = false;
        while (!rounds.IsOver) heard.AddRange(rounds.Take(3));
        Assert.Equal([1, 2, 3, 4, 1, 2, 3, 4], heard);
        Assert.True(rounds.Take(3).IsEmpty);
    }
}
