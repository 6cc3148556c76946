namespace Gildrun.Services;

/// <summary>Squashes and stretches an object until it rests at the size it had.</summary>
public sealed class KTRBounceTweener : KTRTweenerBase, KTRITargetTweener<Transform>
{
    /// <summary>Progress and the factors of the object's own scale; the first is at 0, the last at 1.</summary>
    public static readonly (float Key, Vector3 Factor)[] DEFAULT_KEYS_AND_VALUES =
    [
        (0, new(1.2f, 0.9f, 1)),
        (0.35f, new(0.9f, 1.2f, 1)),
        (0.7f, new(1.1f, 0.933f, 1)),
        (0.9f, new(0.933f, 1.1f, 1)),
        (1, Vector3.One),
    ];

    readonly (float Key, Vector3 Factor)[] bounceValues;
    readonly Vector3 startingScale;

    public KTRBounceTweener(Transform target, TweenTiming timing, (float Key, Vector3 Factor)[]? bounceValues = null)
    {
        this.target = target;
        startingScale = target.LocalScale;
        this.bounceValues = bounceValues ?? DEFAULT_KEYS_AND_VALUES;
        Init(timing);
    }

    public Transform? target { get; private set; }

    protected override void PerformTween(float factor, bool isFinished)
    {
        if (!target.Exists()) return;

        var next = 1;
        while (bounceValues[next].Key < factor) next++;
        var (start, end) = (bounceValues[next - 1], bounceValues[next]);
        var way = SineInOut((factor - start.Key) / (end.Key - start.Key));
        target.LocalScale = Vector3.Lerp(start.Factor, end.Factor, Math.Clamp(way, 0, 1)) * startingScale;
    }
}
