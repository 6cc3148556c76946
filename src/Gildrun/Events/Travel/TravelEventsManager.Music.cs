using Gildrun.Services;

namespace Gildrun.Events;

// Music for the map. While sound is off, the music manager keeps silent.
public abstract partial class TravelEventsManager<TManager> : KTRIEventAmbientMusic
{
    readonly TravelMusic musicProvider = new();

    public MusicTrack? GetMusicTrack() => (activeEvent?.eventDefinition as KTRTravelEventDefinition)?.musicTrack;

    public void LoadMusicProviderIfAny() => KTRMusicManager.instance.LoadMusicProvider(musicProvider);

    public void SetupAdditionalLogicForNextMusicTrack()
    {
        musicProvider.track = GetMusicTrack();
        KTRMusicManager.instance.HandleNextSongSetup();
    }

    /// <summary>Also takes back a fade, so that whoever returns at once hears it go on.</summary>
    public void HandlePlayMusic()
    {
        var music = KTRMusicManager.instance;
        if (music.currentState == KTRMusicManager.MusicState.Stopped)
        {
            LoadMusicProviderIfAny();
            SetupAdditionalLogicForNextMusicTrack();
        }
        music.PlayMusic(argFadeIn: true, argStartFromBeginning: false);
    }

    public void HandleStopMusic() => KTRMusicManager.instance.StopMusic(argFadeOut: true);
    public void HandlePauseMusic() => KTRMusicManager.instance.PauseMusic(argFadeOut: true);
}
