using Gildrun.Services;

namespace Gildrun.Tests;

/// <summary>Notes the sounds of the game in the order in which they begin.</summary>
sealed class Listener : Component, IEachFrame
{
    readonly Dictionary<SoundSource, float> playing = [];

    public List<SoundClip> Heard { get; } = [];

    public static Listener Begin() => KTRAudioManager.instance.Object.Add<Listener>();

    public int Count(KTRAudioHook sound) => Heard.Count(clip => clip == sound.clip);

    public void EachFrame()
    {
        foreach (var source in Object.Components.OfType<SoundSource>())
        {
            // Another sound of the same source may follow within a frame.
            if (source is { IsPlaying: true, Volume: > 0 } && !(playing.GetValueOrDefault(source, float.MaxValue) <= source.Position)) Heard.Add(source.Clip!);
            if (source.IsPlaying) playing[source] = source.Position;
            else playing.Remove(source);
        }
    }
}
