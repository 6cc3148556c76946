namespace Engine.Tests.Sounds;

public class SoundSourceTests
{
    [Fact]
    public void A_sound_plays_from_the_call_on_and_for_its_length_though_nobody_hears_it()
    {
        var stage = new Stage();
        var clip = Resources.Load<SoundClip>("Sounds/shuffle")!;
        var source = new SceneObject("Speaker").Add<SoundSource>(made => made.Clip = clip);

        source.Play();
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        Assert.True(source.IsPlaying);
        stage.RunFrame(clip.Length / 2);
        stage.RunFrame();
        Assert.False(source.IsPlaying);
    }
}
