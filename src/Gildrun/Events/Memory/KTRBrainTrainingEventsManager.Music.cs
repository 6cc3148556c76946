using Gildrun.Services;

namespace Gildrun.Events;

// Music for the event's page. While sound is off, the music manager keeps silent.
public abstract partial class KTRBrainTrainingEventsManager : KTRIEventAmbientMusic
{
    readonly KTRBrainTrainingEventsMusicProviderSO musicProvider = new();

    /// <summary>Another one as soon as there are points on the way to the next badge.</summary>
    public MusicTrack? GetMusicTrack() => activeEvent is not { } days ? null : days.GetEventProgress() > 0 ? musicProvider.doingWell : musicProvider.warmingUp;

    public void LoadMusicProviderIfAny() => KTRMusicManager.instance.LoadMusicProvider(musicProvider);
    public void SetupAdditionalLogicForNextMusicTrack() => KTRMusicManager.instance.HandleNextSongSetup();

    /// <summary>Also takes back a fade, so that whoever returns at once hears it go on.</summary>
    public void HandlePlayMusic()
    {
        var music = KTRMusicManager.instance;
        if (music.isPlaying || !IsEventPageDisplayed || eventPageController!.isTelling) return;

        if (music.currentState == KTRMusicManager.MusicState.Stopped) SetupAdditionalLogicForNextMusicTrack();
        music.PlayMusic(argFadeIn: true, argStartFromBeginning: false);
    }

    public void HandleStopMusic() => KTRMusicManager.instance.StopMusic(argFadeOut: false);
    public void HandlePauseMusic() => KTRMusicManager.instance.PauseMusic(argFadeOut: true);
}
