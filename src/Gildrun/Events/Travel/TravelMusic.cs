using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The one piece of a place, again and again.</summary>
sealed class TravelMusic : KTRMusicProviderBaseSO
{
    public MusicTrack? track;

    public override SoundClip? GetNextSong() => track?.audioClip;
    public override float GetNextVolume() => track?.volume ?? 0;
    public override bool NoSongsLeftBeforeLooping() => false;
    public override void UnloadAllMusicClips() => track?.audioClip.Unload();
}
