/*
 * Adds timing, easing and a completion callback to an updatable, without fixing what kind of value
 * is moved.
 */
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Something that moves a value over time.</summary>
public interface KTRITweener : KTRIUpdatable
{
    PlayStyle style { get; set; }
    Easing easing { get; set; }
    Curve? animationCurve { get; set; }
    float delay { get; set; }
    float duration { get; set; }
    void SetOnTweenCompleted(Action? onCompletedCallback);
}
