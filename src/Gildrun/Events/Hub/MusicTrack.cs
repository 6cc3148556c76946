namespace Gildrun.Events;

/// <summary>A piece of music, and how loud it is.</summary>
public sealed record MusicTrack(SoundClip audioClip, float volume = 1);
