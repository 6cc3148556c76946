/*
 * Keeps the barrier and the clouds in step with the player's level. UpdateBlockedLevel works out
 * which level is blocked and hands that to the barrier; transitions call it when they begin and
 * end. UnblockLevel, called from outside or by the barrier's timer, marks the block as completed
 * and runs Open, which breaks the barrier, looks for the next one and sends the marker on.
 * AddBlocker has to run before the first UpdateBlockedLevel.
 */
using Gildrun.Core;
using static Gildrun.Maps.KTRSagaMapBlockerDefinition;

namespace Gildrun.Maps;

// What is in the way: a barrier before a locked level, and clouds over what is still to be found.
public sealed partial class KTREventsHubSagaMapWorldSpaceController
{
    KTREventsHubSagaMapBlocker blocker = null!;
    KTREventsHubSagaMapClouds? clouds;

    /// <summary>Raised whenever a level may have been locked or opened.</summary>
    public KTREvent onLevelBlockerStateUpdated { get; } = new();

    KTRSagaMapBlockerDefinition? Definition => sagaMapConfigData.blockerDefinition;

    public bool IsLevelBlocked(int level) => Definition?.IsLevelBlocked(level) ?? false;

    /// <summary>Breaks the barrier before the player's level, and leads there.</summary>
    /// <param name="completed">Told in any case.</param>
    public void UnblockLevel(Action? completed = null)
    {
        if (!IsLevelBlocked(currentDisplayedLevel))
        {
            completed.InvokeNullCheck();
            return;
        }
        // Definition can't be null here, since without one no level counts as blocked.
        Definition!.blockerTimerState = BlockerState.Completed;
        onLevelBlockerStateUpdated.Trigger();
        Run(Open(completed));
    }

    /// <summary>Hides all that lies beyond a level.</summary>
    public void SetCloudLevel(int level)
    {
        if (!clouds.Exists())
        {
            clouds = new SceneObject("Clouds", scroller.scrollElementsContainer).Add<KTREventsHubSagaMapClouds>();
            clouds.Init(pictures);
        }
        clouds.SetAttachedLevel(level);
        scroller.SetLastVisibleLevel(level);
    }

    public void ClearClouds()
    {
        clouds.OrNull()?.Clear();
        // The next SetCloudLevel then makes new clouds.
        clouds = null;
        scroller.SetLastVisibleLevel(sagaMapConfigData.totalNumLevels);
    }

    void AddBlocker()
    {
        blocker = new SceneObject("Blocker", scroller.scrollElementsContainer).Add<KTREventsHubSagaMapBlocker>();
        blocker.Init(pictures, timeIsUp: () => UnblockLevel());
        // Where no level is ever locked, nothing else puts it away.
        blocker.SetBlockedLevel(NoBlocker);
    }

    IEnumerator<Wait> Open(Action? completed)
    {
        // The finally block also runs when a step throws or the enumerator is disposed early, so
        // the transition still ends and completed is told.
        try
        {
            BeginTransition();
            var breaking = blocker.PlayUnblockAnimation();
            yield return Wait.Until(() => !breaking.IsRunning);

            UpdateBlockedLevel(animate: true);
            // Disposing steps runs its own finally, which stops a path or level animation left
            // halfway.
            using var steps = SelectHighestUnlockedLevel();
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            EndTransition(completed);
        }
    }

    void UpdateBlockedLevel(bool animate)
    {
        if (Definition is not { } definition) return;

        if (!definition.IsBlockerEnabled || currentDisplayedLevel <= 1) definition.blockerTimerState = BlockerState.NotStarted;
        // Read before the next line overwrites it, or no move could be noticed.
        var former = definition.blockerLevel;
        definition.blockerLevel = definition.GetNextBlockerLevel(currentDisplayedLevel, sagaMapConfigData.totalNumLevels);
        var isMoved = definition.blockerLevel != former;
        // Completed belongs to the former barrier: when the blocked level goes from 10 to 20, the
        // new one begins as NotStarted.
        if (isMoved && definition.blockerTimerState == BlockerState.Completed) definition.blockerTimerState = BlockerState.NotStarted;

        blocker.SetBlockedLevel(definition.blockerLevel);
        if (isMoved && animate) blocker.PlayBlockAnimation();
        // EndTransition clears the flag before it calls this, so a countdown held back during a
        // transition starts then.
        if (definition.blockerTimerState == BlockerState.InProgress && !isUnlockNextLevelTransitionInProgress) blocker.SetUnblockTime(definition.blockerUnblockTime);
        else blocker.CancelUnblockTimer();
        onLevelBlockerStateUpdated.Trigger();
    }
}
