namespace Gildrun.Services;

/// <summary>When and how a tweener runs, and who hears that it is over. Times are seconds.</summary>
public readonly record struct TweenTiming(
    float Duration,
    float Delay = 0,
    Easing Easing = Easing.Linear,
    Action? OnComplete = null,
    PlayStyle Style = PlayStyle.Once,
    Curve? Curve = null);
