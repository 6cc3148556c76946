/*
 * Drives a KTRMusicManager through simulated time and checks its state and the volume of the
 * source that is playing. AddMusic builds the manager around OneSong, a provider that hands out
 * the same clip at volume 0.5, so 0.5 is the full volume the fades lead to. The tests make their
 * GameStage before the manager, then alternate calls to the manager with frames of the stage.
 */
using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Services.KTRMusicManager.MusicState;

namespace Gildrun.Tests.Services;

public class MusicTests
{
    [Fact]
    public void Music_fades_in_and_out_and_goes_on_from_what_is_heard()
    {
        using var stage = new GameStage();
        var music = AddMusic();

        music.PlayMusic(true, false);
        Assert.Equal(FadingIn, music.currentState);
        stage.RunFor(0.7f);
        Assert.Equal((Playing, 0.5f), (music.currentState, Heard()));

        music.PauseMusic(true);
        stage.RunFor(0.25f);
        // It is on its way to a pause already, and stays so.
        music.StopMusic(true);
        Assert.InRange(Heard(), 0.1f, 0.4f);
        music.PlayMusic(true, false);
        // The range holds directly after PlayMusic, with no frame between: a fade that began again
        // at 0, or a jump to the full 0.5, would fail here.
        Assert.InRange(Heard(), 0.1f, 0.4f);
        // A pause at once ends the way up, too.
        music.PauseMusic(false);
        stage.RunFor(0.7f);
        Assert.Equal(Paused, music.currentState);

        // The preview still runs after one second and is over after two; it then falls back to
        // Paused, the state it began in.
        music.PreviewMusic(1);
        stage.RunFor(1);
        Assert.Equal(Previewing, music.currentState);
        stage.RunFor(1);
        Assert.Equal(Paused, music.currentState);
        music.StopMusic(true);
        Assert.Equal(Stopped, music.currentState);

        // Single throws unless exactly one source is playing, so this also proves that no second
        // source sounds at these moments.
        float Heard() => music.Object.AllInChildren<SoundSource>().Single(static source => source.IsPlaying).Volume;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.2f, false)]
    [InlineData(0, true)]
    public void One_song_follows_the_other_until_the_last(float crossFadeTime, bool hasEnd)
    {
        using var stage = new GameStage();
        var music = AddMusic();
        (music.crossFadeTime, music.loop) = (crossFadeTime, !hasEnd);

        music.PlayMusic(false, false);
        var silentFrames = 0;
        for (var frame = 0; frame < 100; frame++)
        {
            stage.RunFrame();
            if (!music.Object.AllInChildren<SoundSource>().Any(static source => source.IsPlaying)) silentFrames++;
        }
        Assert.Equal(hasEnd ? Stopped : Playing, music.currentState);
        // Without looping the music falls silent after its song, so silent frames must turn up.
        // With looping a single silent frame fails the case, also when the cross-fade takes no
        // time.
        Assert.Equal(hasEnd, silentFrames > 0);
    }

    [Fact]
    public void Music_follows_the_players_sound_setting_at_once()
    {
        using var stage = new GameStage();
        var music = AddMusic();
        music.PlayMusic(false, false);
        KTRUserSettings.Current.isAudioEnabled = false;
        stage.RunFrame();
        Assert.Equal(Paused, music.currentState);
        KTRUserSettings.Current.isAudioEnabled = true;
        stage.RunFrame();
        Assert.True(music.isPlaying);
    }

    static KTRMusicManager AddMusic()
    {
        var music = new SceneObject("Music").Add<KTRMusicManager>(static made => made.musicProvider = new OneSong());
        music.HandleNextSongSetup();
        return music;
    }

    sealed class OneSong : KTRMusicProviderBaseSO
    {
        readonly SoundClip song = Resources.Load<SoundClip>("Sounds/victory")!;

        public override SoundClip GetNextSong() => song;
        public override float GetNextVolume() => 0.5f;
        public override bool NoSongsLeftBeforeLooping() => true;
        public override void UnloadAllMusicClips() => song.Unload();
    }
}
