/*
 * Blends linearly between two vectors and hands each result to an optional listener. Init stores
 * both ends before it resets the run, and SampleTween then drives PerformTween.
 */
namespace Gildrun.Services;

/// <summary>Moves a vector from one value to another; easings may overshoot.</summary>
public class KTRVector3Tweener : KTRTweenerBase, KTRIValueTweener<Vector3>
{
    protected KTRVector3Tweener() { }

    public KTRVector3Tweener(Vector3 from, Vector3 to, TweenTiming timing, Action<Vector3>? onTween = null)
    {
        this.onTween = onTween;
        Init(from, to, timing);
    }

    public virtual Vector3 from { get; set; }
    public virtual Vector3 to { get; set; }
    public virtual Vector3 value { get; protected set; }

    /// <summary>Hears every new value.</summary>
    public virtual Action<Vector3>? onTween { get; set; }

    public void Init(Vector3 from, Vector3 to, TweenTiming timing)
    {
        this.from = from;
        this.to = to;
        Init(timing);
    }

    protected override void PerformTween(float factor, bool isFinished)
    {
        // The factor is not clamped: from 0 to 10, a factor of 1.1 gives 11.
        value = from + (to - from) * factor;
        onTween?.Invoke(value);
    }
}
