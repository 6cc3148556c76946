using Engine.Objects;

namespace Engine.Motion;

/// <summary>Plays clips on its object, or poses them at any moment, also while the object is hidden.</summary>
public sealed class ClipPlayer : Component, IEachFrame
{
    readonly Dictionary<string, Clip> clips = [];
    ClipRun? playing;

    /// <summary>Played where no clip is named.</summary>
    public Clip? DefaultClip { get; set; }
    public bool PlayOnEnabled { get; set; } = true;
    public bool IsPlaying => playing?.Clip.Exists() ?? false;

    /// <summary>Makes a clip known, by its own name unless another is given.</summary>
    public void Add(Clip clip, string? name = null) => clips[name ?? clip.Name] = clip;

    /// <summary>The clip of this name, or null.</summary>
    public Clip? Find(string name) => clips.GetValueOrDefault(name).OrNull() ?? (DefaultClip.OrNull()?.Name == name ? DefaultClip : null);

    /// <summary>Begins a clip; false when there is none of this name.</summary>
    public bool Play(string? name = null)
    {
        playing = (name is null ? DefaultClip.OrNull() : Find(name)) is { } clip ? new(clip) : null;
        playing?.Pose(Object);
        return IsPlaying;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => playing = null;

    /// <summary>Shows a moment of a clip, from 0 to 1, and lets it stand.</summary>
    public void Pose(Clip clip, float progress) => clip.Pose(Object, Math.Clamp(progress, 0, 1) * clip.Length);

    public void EachFrame()
    {
        if (!IsPlaying) return;

        var run = playing!;
        if (run.IsOver) Stop();
        run.Pose(Object);
    }

    protected internal override void OnEnabled()
    {
        // What was begun while the object was hidden goes first.
        if (PlayOnEnabled && !IsPlaying) Play();
    }

    protected internal override void OnDisabled() => Stop();
}
