using Engine.Objects;
using Engine.Program;

namespace Engine.Motion;

/// <summary>One time that a clip is played, from a moment on that is given in seconds.</summary>
sealed class ClipRun(Clip clip, float from = 0)
{
    readonly double start = Clock.Time - from;

    public Clip Clip => clip;
    public bool IsOver => !clip.Loops && Time >= clip.Length;

    /// <summary>In seconds; a loop begins anew.</summary>
    public float Time
    {
        get
        {
            var time = (float)(Clock.Time - start);
            return clip.Loops && clip.Length > 0 ? time % clip.Length : MathF.Min(time, clip.Length);
        }
    }

    public void Pose(SceneObject top) => clip.Pose(top, Time);
}
