namespace Gildrun.Services;

/// <summary>Says which music comes next. A feature that brings music has one.</summary>
public abstract class KTRMusicProviderBaseSO
{
    /// <summary>Null while there is none. May be asked several times for the same song.</summary>
    public abstract SoundClip? GetNextSong();
    public virtual float GetNextVolume() => 1;

    /// <summary>Whether the song that comes now is the last one before they begin again.</summary>
    public abstract bool NoSongsLeftBeforeLooping();

    /// <summary>Lets go of the songs' data, which is large.</summary>
    public abstract void UnloadAllMusicClips();
}
