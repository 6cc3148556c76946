using Gildrun.Core;

namespace Gildrun.Services;

public sealed partial class KTRTweenManager
{
    public bool IsTweenerForTarget<T>(KTRTweenerBase tweener, T target) where T : class =>
        tweener is KTRITargetTweener<T> { target: { } own } && own.Equals(target);

    /// <summary>The running tweeners of a target, then those that wait to start.</summary>
    public List<KTRTweenerBase> GetTweenersForTarget<T>(T target) where T : class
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

    /// <summary>Whether anything runs or waits for a target; with a condition, whether any of that fulfils it.</summary>
    public bool HasTweenersForTarget<T>(T target, Predicate<KTRTweenerBase>? condition = null) where T : class =>
        HasTweener(managedTweeners, target, condition) || HasTweener(tweenersToAdd, target, condition);

    public void RemoveTweenersForTarget<T>(T target, bool tweenValueToEnd, bool callOnComplete) where T : class
    {
        foreach (var tweener in GetTweenersForTarget(target)) RemoveTweener(tweener, tweenValueToEnd, callOnComplete);
    }

    bool HasTweener<T>(OrderedSet<KTRTweenerBase> tweeners, T target, Predicate<KTRTweenerBase>? condition) where T : class
    {
        foreach (var tweener in tweeners)
            if (IsTweenerForTarget(tweener, target) && condition?.Invoke(tweener) != false) return true;
        return false;
    }
}
