namespace Gildrun.Services;

/// <summary>Swings a place around where it was and puts it back at the end.</summary>
public abstract class ShakeTweenBase<T> : KTRTweenerBase, KTRITargetTweener<T> where T : class
{
    readonly int shakeCount;
    readonly Vector3 startingPoint;
    readonly Vector3 distance;

    protected ShakeTweenBase(int shakeCount, Vector3 distanceFromCenter, T target, TweenTiming timing)
    {
        this.shakeCount = shakeCount;
        distance = distanceFromCenter;
        this.target = target;
        startingPoint = PlaceOf(target);
        Init(timing);
    }

    public T? target { get; }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Exists()) return;
        if (isFinished)
        {
            Place(target, startingPoint);
            return;
        }
        // From one side to the other and back, once for each shake.
        var swing = 2 * shakeCount * factor;
        swing -= MathF.Floor(swing / 2) * 2;
        Place(target, startingPoint + distance * (1 - 2 * MathF.Abs(swing - 1)));
    }

    protected abstract Vector3 PlaceOf(T target);
    protected abstract void Place(T target, Vector3 position);
}
