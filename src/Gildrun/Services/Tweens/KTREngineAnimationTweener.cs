using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Poses a clip at its progress, so that clips obey the delays, easings and sequences of all other tweeners.</summary>
public sealed class KTREngineAnimationTweener : KTRTweenerBase, KTRITargetTweener<ClipPlayer>
{
    readonly Clip? clip;

    /// <param name="target">What poses the clip.</param>
    /// <param name="animationClip">The target's default clip when there is none.</param>
    /// <param name="timing">Runs for the clip's length when its duration is negative.</param>
    public KTREngineAnimationTweener(ClipPlayer target, Clip? animationClip, TweenTiming timing)
    {
        this.target = target;
        target.PlayOnEnabled = false;
        if (animationClip is not null) target.Add(animationClip);
        clip = animationClip ?? target.DefaultClip;
        if (!clip.Exists()) KTRLogger.LogError("KTREngineAnimationTweener - The clip is missing!");

        Init(timing.Duration < 0 ? timing with { Duration = clip.OrNull()?.Length ?? 0 } : timing);
    }

    public ClipPlayer? target { get; private set; }

    /// <summary>Null when there is no clip to play.</summary>
    public static KTREngineAnimationTweener? GetPooledTween(ClipPlayer target, Clip? animationClip, TweenTiming timing)
    {
        if (animationClip.Exists() || target.DefaultClip.Exists())
            return Pooled(new KTREngineAnimationTweener(target, animationClip, timing with { Duration = -1 }));

        KTRLogger.LogError("Failed to create animation tweener. No clip and no default clip on animation");
        return null;
    }

    public override void CleanupTweenForReuse()
    {
        base.CleanupTweenForReuse();
        target = null;
    }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (target.Exists() && clip.Exists()) target.Pose(clip, factor);
    }
}
