using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Poses a clip at its progress, so that clips obey the delays, easings and sequences of all other tweeners.</summary>
public sealed class KTREngineAnimationTweener : KTRTweenerBase, KTRITargetTweener<ClipPlayer>
{
    /// <summary>The duration that stands for the clip's own.</summary>
    public const float ClipLength = -1;

    readonly Clip? clip;

    /// <summary>Without a clip it plays the target's default one.</summary>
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

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (target.Exists() && clip.Exists()) target.Pose(clip, factor);
    }
}
