using Gildrun.Services;

namespace Gildrun.Ui;

public abstract partial class KTRUIManagerBase<ManagerType>
{
    /// <summary>A view that moves out stops its size divided by this beyond the edge of the canvas.</summary>
    public const float GAP_FROM_ANCHOR_FACTOR = 1.5f;

    readonly List<KTRTweenerBase> currentViewOutTweeners = [];
    readonly Dictionary<KTRTweenerBase, Action> arrivals = [];
    KTRTweenerBase? viewTweenerIn;

    public bool IsViewAnimating() => viewTweenerIn is not null || currentViewOutTweeners.Count > 0;

    /// <summary>Ends all running dismissals at once.</summary>
    public void FinishCurrOutTweener()
    {
        currentViewOutTweeners.RemoveAll(static tweener => tweener.tweenCompleted);
        // From a copy: each completion takes its tweener out of the list.
        foreach (var tweener in currentViewOutTweeners.ToArray())
        {
            KTRTweenManager.instance.RemoveTweener(tweener, tweenValueToEnd: true, callOnComplete: true);
            currentViewOutTweeners.Remove(tweener);
        }
    }

    /// <summary>A tweener that moves a view in or out; null when it has nothing to play.</summary>
    public KTRTweenerBase? CreateTweener(
        KTRIPresentableUIView view, KTRPresentationParameter parameter, bool useCurrentValues = false, Action? onComplete = null) =>
        TargetOf(view) is { } target ? CreateTweener(target, parameter, useCurrentValues, onComplete) : null;

    public KTRTweenerBase? CreateTweener(
        Transform target, KTRPresentationParameter parameter, bool useCurrentValues = false, Action? onComplete = null)
    {
        var timing = new TweenTiming(parameter.GetDuration(), 0, parameter.tweenEasing, onComplete, Curve: parameter.tweenCurve);
        if (parameter is { fromPose: { } from, toPose: { } to })
            return new ViewPoseTweener(target, useCurrentValues ? ViewPoseTweener.PoseOf(target) : from, to, timing);
        return parameter.animClip.OrNull() is { } clip
            ? new KTREngineAnimationTweener(target.Object.GetOrAdd<ClipPlayer>(), clip, timing)
            : CreateUIMovementTweener(target, parameter.fromDirection, parameter.toDirection, useCurrentValues, timing);
    }

    /// <summary>Slides something between two points of the canvas; beyond an edge it is out of sight.</summary>
    public KTRPositionTweener CreateUIMovementTweener(Transform target, KTRAnchor from, KTRAnchor to, bool useCurrentPosition, TweenTiming timing)
    {
        var offset = CalculateViewSize(target) / GAP_FROM_ANCHOR_FACTOR;
        var start = from == KTRAnchor.None || useCurrentPosition ? target.LocalPosition : new(GetCanvasPosition(from, offset), 0);
        var end = to == KTRAnchor.None ? target.LocalPosition : new Vector3(GetCanvasPosition(to, offset), 0);
        return new KTRPositionTweener(start, end, target, timing);
    }

    void Start(KTRTweenerBase tweener, Action arrived)
    {
        arrivals[tweener] = Arrive;
        tweener.SetOnTweenCompleted(Arrive);
        tweener.Start();

        void Arrive()
        {
            if (arrivals.Remove(tweener)) arrived();
        }
    }

    /// <summary>
    /// Whoever takes the target of a moving view for a movement of its own ends the view's one without a word. The view
    /// has arrived then: else it would never take a press.
    /// </summary>
    void CompleteLostArrivals()
    {
        if (arrivals.Count == 0) return;

        foreach (var (tweener, arrive) in arrivals.ToArray())
        {
            if (tweener.tweenRunning) continue;

            (tweener as ViewPoseTweener)?.FinishFade();
            arrive();
        }
    }

    /// <summary>Ends or stops the tweener that moves this view; true when there was one.</summary>
    bool RemoveUITweenerForView(KTRIPresentableUIView view, bool tweenToEnd)
    {
        if (TargetOf(view) is not { } target) return false;

        var tweener = currentViewOutTweeners.Find(running => Moves(running, target));
        if (tweener is null && viewTweenerIn is { } entering && Moves(entering, target)) tweener = entering;
        if (tweener is null) return false;

        KTRTweenManager.instance.RemoveTweener(tweener, tweenToEnd, true);
        return true;
    }

    static bool Moves(KTRTweenerBase tweener, Transform target) => tweener switch
    {
        KTRITargetTweener<Transform> mover => mover.target == target,
        KTRITargetTweener<ClipPlayer> player => player.target.OrNull()?.Transform == target,
        _ => false,
    };

    protected static Transform? TargetOf(KTRIPresentableUIView view) => view.GetPresentationTarget() ?? (view as Component)?.Transform;
}
