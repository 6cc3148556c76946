namespace Gildrun.Services;

/// <summary>When and how a tweener runs, and who hears that it is over. Times are seconds.</summary>
public readonly record struct TweenTiming(
    float Duration,
    float Delay = 0,
    KTRTweenerBase.TweenEasing Easing = KTRTweenerBase.TweenEasing.Linear,
    Action? OnComplete = null,
    KTRTweenerBase.PlayStyle Style = KTRTweenerBase.PlayStyle.Once,
    Curve? Curve = null);
