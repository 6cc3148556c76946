namespace Gildrun.Services;

/// <summary>A colour that is written into a target, as long as that exists.</summary>
public abstract class TargetColorTweener<T>(Color from, Color to, T? target, TweenTiming timing)
    : KTRColorTweener(from, to, timing), KTRITargetTweener<T> where T : class
{
    public T? target { get; private set; } = target;

    protected sealed override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Exists()) return;

        base.PerformTween(factor, isFinished);
        Apply(target, value);
    }

    protected abstract void Apply(T target, Color value);
}
