using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Movements in one sentence. Each takes the place of the running one of the same property of the same thing and
/// begins where that stands; what was to follow the replaced one never happens. Without a duration the thing is there
/// at once, whatever the delay. For a thing that is gone nothing happens and nothing follows; when it goes on its way,
/// what was to follow still does. What comes back to where it was (a bounce, a pulse, a shake) lets the running movement
/// arrive first.
/// </summary>
public static class KTRTweenerExtensions
{
    // What changes the same property.
    static readonly Predicate<KTRTweenerBase> Moves = static tweener =>
        !tweener.tweenCompleted && tweener is KTRPositionTweener or KTRAnchoredPositionTweener or KTRShakeTween or KTRUIShakeTween;
    static readonly Predicate<KTRTweenerBase> Turns = static tweener => !tweener.tweenCompleted && tweener is KTRRotationTweener or KTRSpinTween;
    static readonly Predicate<KTRTweenerBase> Scales = static tweener => !tweener.tweenCompleted && tweener is KTRScaleTweener or KTRBounceTweener;
    static readonly Predicate<KTRTweenerBase> Fades = static tweener => !tweener.tweenCompleted && tweener is KTRCanvasGroupAlphaTweener;
    // The opacity of a picture is part of its colour.
    static readonly Predicate<KTRTweenerBase> Colors = static tweener =>
        !tweener.tweenCompleted && tweener is KTRUIGraphicColorTweener or PictureAlphaTweener;
    static readonly Predicate<KTRTweenerBase> Counts = static tweener => !tweener.tweenCompleted && tweener is KTRNumericLabelTweener;

    /// <summary>To a place within the parent.</summary>
    public static KTRTweenerBase? MoveTo(
        this Transform? target, Vector3 place, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Moves) ? Run(new KTRPositionTweener(target.LocalPosition, place, target, new(seconds, delay, easing, then))) : null;

    /// <summary>To a place within its anchors.</summary>
    public static KTRTweenerBase? MoveTo(
        this UIRect? target, Vector2 place, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Moves) ? Run(new KTRAnchoredPositionTweener(target.AnchoredPosition, place, target, new(seconds, delay, easing, then))) : null;

    /// <summary>To angles in degrees, the shorter way.</summary>
    public static KTRTweenerBase? TurnTo(
        this Transform? target, Vector3 angles, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null)
    {
        if (!Stop(target, Turns)) return null;

        var tweener = new KTRRotationTweener(target.LocalAngles, angles, target, new(seconds, delay, easing, then));
        tweener.SetQuaternionInterpolationEnabled(true);
        return Run(tweener);
    }

    public static KTRTweenerBase? ScaleTo(
        this Transform? target, Vector3 scale, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Scales) ? Run(new KTRScaleTweener(target.LocalScale, scale, target, new(seconds, delay, easing, then))) : null;

    /// <summary>The same in width and height.</summary>
    public static KTRTweenerBase? ScaleTo(
        this Transform? target, float scale, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        target.ScaleTo(new Vector3(scale, scale, 1), seconds, easing, delay, then);

    public static KTRTweenerBase? FadeTo(
        this Group? target, float alpha, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Fades) ? Run(new KTRCanvasGroupAlphaTweener(target.Alpha, alpha, target, new(seconds, delay, easing, then))) : null;

    public static KTRTweenerBase? FadeTo(
        this Picture? target, float alpha, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Colors) ? Run(new PictureAlphaTweener(alpha, target, new(seconds, delay, easing, then))) : null;

    public static KTRTweenerBase? ColorTo(
        this Graphic? target, Color color, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null) =>
        Stop(target, Colors) ? Run(new KTRUIGraphicColorTweener(target.Color, color, target, new(seconds, delay, easing, then))) : null;

    /// <summary>Counts on from the number that the label shows; whole numbers, unless another format is given.</summary>
    public static KTRTweenerBase? CountTo(
        this Label? target, float number, float seconds, Easing easing = Easing.Linear, float delay = 0, Action? then = null,
        KTRNumericLabelTweener.ValueFormatter? format = null)
    {
        if (!target.Exists()) return null;

        var running = KTRTweenManager.instance.Find(target, Counts) as KTRNumericLabelTweener;
        var shown = running?.value ?? NumberIn(target.Text);
        Stop(target, Counts);
        return Run(new KTRNumericLabelTweener(shown, number, target, format ?? WholeNumber, new(seconds, delay, easing, then)));
    }

    /// <summary>Grows or shrinks by a factor and comes back; each way takes these seconds.</summary>
    public static KTRTweenerBase? Pulse(
        this Transform? target, float factor, float seconds, Easing easing = Easing.Linear, Action? then = null)
    {
        if (!Stop(target, Scales, atItsEnd: true)) return null;

        var size = target.LocalScale;
        return Run(new KTRScaleTweener(
            size, size * new Vector3(factor, factor, 1), target, new(seconds, 0, easing, then, PlayStyle.PingPongOnce)));
    }

    /// <summary>Squashes and stretches.</summary>
    public static KTRTweenerBase? Bounce(this Transform? target, float seconds, Action? then = null) =>
        Stop(target, Scales, atItsEnd: true) ? Run(new KTRBounceTweener(target, new(seconds, OnComplete: then))) : null;

    /// <summary>Swings to both sides.</summary>
    public static KTRTweenerBase? Shake(this Transform? target, Vector3 reach, int times, float seconds, Action? then = null) =>
        Stop(target, Moves, atItsEnd: true) ? Run(new KTRShakeTween(times, reach, target, new(seconds, OnComplete: then))) : null;

    /// <inheritdoc cref="Shake(Transform, Vector3, int, float, Action)"/>
    public static KTRTweenerBase? Shake(this UIRect? target, Vector2 reach, int times, float seconds, Action? then = null) =>
        Stop(target, Moves, atItsEnd: true) ? Run(new KTRUIShakeTween(times, reach, target, new(seconds, OnComplete: then))) : null;

    /// <summary>Makes room for a new movement; false when there is nothing to move.</summary>
    static bool Stop([NotNullWhen(true)] object? target, Predicate<KTRTweenerBase> property, bool atItsEnd = false)
    {
        if (!target.Exists()) return false;

        if (atItsEnd) Complete(KTRTweenManager.instance.GetTweenersForTarget(target).FindAll(property));
        // What those have started in turn arrives as well, or the thing would rest where its next movement begins.
        while (KTRTweenManager.instance.Find(target, property) is { } running) running.Remove(tweenValueToEnd: atItsEnd);
        return target.Exists();
    }

    static void Complete(List<KTRTweenerBase> tweeners)
    {
        foreach (var tweener in tweeners)
        {
            Action complete = () => tweener.Remove(tweenValueToEnd: true, callOnComplete: true);
            complete.InvokeNullCheck();
        }
    }

    static KTRTweenerBase Run(KTRTweenerBase tweener)
    {
        if (tweener.duration <= 0) tweener.EndTween(tweenValueToEnd: true, callOnComplete: true);
        else tweener.Start();
        return tweener;
    }

    static float NumberIn(string text) => float.TryParse(text, NumberStyles.Number, KTRLocalization.currentCulture, out var number) ? number : 0;
    static string WholeNumber(float value) => ((int)MathF.Round(value)).ToDelimitedString();
}
