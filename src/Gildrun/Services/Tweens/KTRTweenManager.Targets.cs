/*
 * Finds and removes tweeners by what they animate, looking through the running ones first and then
 * those waiting to start.
 */
using Gildrun.Core;

namespace Gildrun.Services;

public sealed partial class KTRTweenManager
{
    /// <summary>
    /// The interface is covariant, so a tweener for any class of target matches the object version.
    /// One whose target is null matches nothing.
    /// </summary>
    public bool IsTweenerForTarget(KTRTweenerBase tweener, object target) =>
        tweener is KTRITargetTweener<object> { target: { } own } && own.Equals(target);

    /// <summary>The running tweeners of a target, then those that wait to start.</summary>
    public List<KTRTweenerBase> GetTweenersForTarget(object target)
    {
        var found = new List<KTRTweenerBase>();
        Collect(managedTweeners);
        Collect(tweenersToAdd);
        return found;

        void Collect(OrderedSet<KTRTweenerBase> tweeners)
        {
            foreach (var tweener in tweeners)
                if (IsTweenerForTarget(tweener, target)) found.Add(tweener);
        }
    }

    /// <summary>
    /// A tweener that has ended stays in the managed set until the next update and still counts
    /// here.
    /// </summary>
    public bool HasTweenersForTarget(object target) => Find(target, static _ => true) is not null;

    public void RemoveTweenersForTarget(object target, bool tweenValueToEnd = false, bool callOnComplete = false)
    {
        // Walks a separate list, because RemoveTweener takes waiting tweeners out of the set they
        // were found in.
        foreach (var tweener in GetTweenersForTarget(target)) RemoveTweener(tweener, tweenValueToEnd, callOnComplete);
    }

    /// <summary>The first tweener of a target that fulfils a condition, or null. Leaves no garbage.</summary>
    public KTRTweenerBase? Find(object target, Predicate<KTRTweenerBase> condition) =>
        Find(managedTweeners, target, condition) ?? Find(tweenersToAdd, target, condition);

    /// <summary>
    /// The condition is tested before the target, so it may be called with tweeners of other
    /// targets.
    /// </summary>
    KTRTweenerBase? Find(OrderedSet<KTRTweenerBase> tweeners, object target, Predicate<KTRTweenerBase> condition)
    {
        foreach (var tweener in tweeners)
            if (condition(tweener) && IsTweenerForTarget(tweener, target)) return tweener;
        return null;
    }
}
