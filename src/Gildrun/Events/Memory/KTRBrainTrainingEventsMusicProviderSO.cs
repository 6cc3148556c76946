/*
 * Plays the track that the events manager's GetMusicTrack names, asked anew for each song and each
 * volume. Both clips are loaded when the provider is created and unloaded together.
 */
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Goes on with the track that suits how far the player is.</summary>
public sealed class KTRBrainTrainingEventsMusicProviderSO : KTRMusicProviderBaseSO
{
    public MusicTrack warmingUp { get; } = new(Resources.Load<SoundClip>("Sounds/music-journey")!);
    public MusicTrack doingWell { get; } = new(Resources.Load<SoundClip>("Sounds/music-memory")!);

    /// <summary>
    /// Null while the feature is unavailable, which gives no song and volume 0.
    /// </summary>
    static MusicTrack? Current => KTRBrainTrainingEventsManager.IsFeatureAvailable() ? KTRBrainTrainingEventsManager.instance.GetMusicTrack() : null;

    public override SoundClip? GetNextSong() => Current?.audioClip;
    public override float GetNextVolume() => Current?.volume ?? 0;
    public override bool NoSongsLeftBeforeLooping() => false;

    public override void UnloadAllMusicClips()
    {
        warmingUp.audioClip.Unload();
        doingWell.audioClip.Unload();
    }
}
