using Engine.Hosting;
using Engine.Objects;

namespace Engine.Motion;

/// <summary>Plays clips on its object, or poses them at any moment, also while the object is hidden.</summary>
public sealed class ClipPlayer : Component, IEachFrame
{
    readonly Dictionary<string, Clip> clips = [];
    Clip? playing;
    float time;

    /// <summary>Played where no clip is named.</summary>
    public Clip? DefaultClip { get; set; }
    public bool PlayOnEnabled { get; set; } = true;
    public bool IsPlaying => playing is not null;

    public void Add(Clip clip) => clips[clip.Name] = clip;
    public bool Has(string name) => Find(name) is not null;

    /// <summary>Begins a clip; false when there is none of this name.</summary>
    public bool Play(string? name = null)
    {
        playing = name is null ? DefaultClip : Find(name);
        time = 0;
        playing?.Pose(Object, 0);
        return playing is not null;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => playing = null;

    /// <summary>Shows a moment of a clip, from 0 to 1, and lets it stand.</summary>
    public void Pose(Clip clip, float progress) => clip.Pose(Object, Math.Clamp(progress, 0, 1) * clip.Length);

    public void EachFrame()
    {
        if (playing is not { } clip) return;

        time += Clock.Delta;
        if (time >= clip.Length)
        {
            if (clip.Loops && clip.Length > 0) time %= clip.Length;
            else
            {
                time = clip.Length;
                playing = null;
            }
        }
        clip.Pose(Object, time);
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnEnabled) Play();
    }

    protected internal override void OnDisabled() => Stop();

    Clip? Find(string name) => clips.GetValueOrDefault(name) ?? (DefaultClip?.Name == name ? DefaultClip : null);
}
