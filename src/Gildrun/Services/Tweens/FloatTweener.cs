namespace Gildrun.Services;

/// <summary>Moves a number from one value to another, without overshoot, and writes it into a target that exists.</summary>
public abstract class FloatTweener<T> : KTRTweenerBase, KTRIValueTweener<float>, KTRITargetTweener<T> where T : class
{
    protected FloatTweener(float from, float to, T? target, TweenTiming timing)
    {
        (this.from, this.to, this.target) = (from, to, target);
        value = from;
        Init(timing);
    }

    public float from { get; set; }
    public float to { get; set; }
    public float value { get; private set; }
    public T? target { get; set; }

    protected sealed override void PerformTween(float factor, bool isFinished)
    {
        value = from + (to - from) * Math.Clamp(factor, 0, 1);
        if (target.Exists()) Apply(target, value);
    }

    protected abstract void Apply(T target, float value);
}
