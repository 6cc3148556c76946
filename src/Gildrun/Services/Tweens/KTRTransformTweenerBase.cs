namespace Gildrun.Services;

/// <summary>A vector that is written into the placement of an object, as long as that exists.</summary>
public abstract class KTRTransformTweenerBase : KTRVector3Tweener, KTRITargetTweener<Transform>
{
    protected KTRTransformTweenerBase(Vector3 from, Vector3 to, Transform? target, TweenTiming timing, bool tweenInWorldSpace = false)
    {
        this.target = target;
        this.tweenInWorldSpace = tweenInWorldSpace;
        Init(from, to, timing);
    }

    public Transform? target { get; set; }

    /// <summary>Writes world values instead of local ones, where that makes a difference.</summary>
    public bool tweenInWorldSpace { get; set; }

    protected sealed override void PerformTween(float factor, bool isFinished)
    {
        if (target.Exists()) PerformTween(target, factor);
    }

    protected virtual void PerformTween(Transform target, float factor)
    {
        base.PerformTween(factor, false);
        Apply(target, value);
    }

    protected abstract void Apply(Transform target, Vector3 value);

    protected void Place(Transform target, Vector3 position)
    {
        if (tweenInWorldSpace) target.Position = position;
        else target.LocalPosition = position;
    }
}
