namespace Gildrun.Events;

/// <summary>An event that brings its own music.</summary>
public interface KTRIEventAmbientMusic
{
    MusicTrack? GetMusicTrack();

    /// <summary>Loads where the event's music comes from, if it has such a source.</summary>
    void LoadMusicProviderIfAny();
    void SetupAdditionalLogicForNextMusicTrack();
    void HandlePlayMusic();
    void HandleStopMusic();
    void HandlePauseMusic();
}
