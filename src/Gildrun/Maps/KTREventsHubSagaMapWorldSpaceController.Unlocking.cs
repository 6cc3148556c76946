using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Maps;

// The way on, after a level was won.
public sealed partial class KTREventsHubSagaMapWorldSpaceController
{
    const float Pause = 0.25f;

    /// <summary>While it is, the new level is still closed, and the player can only watch.</summary>
    public bool isUnlockNextLevelTransitionInProgress { get; private set; }

    /// <summary>
    /// Shows the map as it was, with the marker on the level just won. What else the player has earned can be shown now,
    /// before <see cref="TransitionFromLastLevelToCurrentLevel"/>.
    /// </summary>
    public void PrepareTransitionToCurrentLevel()
    {
        BeginTransition();
        UpdateBlockedLevel(animate: false);
        scroller.RefreshLayout();
        scroller.SetScrollerAtLevel(currentDisplayedLevel - 1);
        marker.AppearAtLevel(currentDisplayedLevel - 1);
    }

    /// <summary>Leads the player on to the level that is open now.</summary>
    /// <param name="completed">Told in any case, also when the map goes before it is there.</param>
    public void TransitionFromLastLevelToCurrentLevel(Action completed) => Run(GoOn(completed));

    IEnumerator<Wait> GoOn(Action completed)
    {
        try
        {
            // The screen may still be on its way in.
            yield return Wait.Until(() => sagaMapCamera.IsLive);
            yield return Wait.Seconds(Pause);
            if (currentDisplayedLevel > sagaMapConfigData.totalNumLevels) yield break;

            scroller.SetUpAutoScrollToLevel(currentDisplayedLevel);
            yield return Wait.Until(() => !scroller.autoScrolling);
            if (IsLevelBlocked(currentDisplayedLevel)) yield break;

            for (var way = SelectHighestUnlockedLevel(); way.MoveNext();) yield return way.Current;
        }
        finally
        {
            EndTransition(completed);
        }
    }

    /// <summary>The marker walks to the new level, which opens.</summary>
    IEnumerator<Wait> SelectHighestUnlockedLevel()
    {
        var hooks = KTRCoreAudioHooks.instance;
        var isChallenge = sagaMapConfigData.specialNodeLocations.GetValueOrDefault(currentDisplayedLevel) == KTREventsHubSagaMapLevelNode.NodeType.Challenge;
        (sagaMapConfigData.pathFillSound ?? (isChallenge ? hooks.challengeLevelUnlockMovement : hooks.sagaMapUnlockMovement)).Play();
        var (duration, easing) = (sagaMapConfigData.pathFillDuration, sagaMapConfigData.pathFillTweenCurve);
        scroller.GetPathSegmentStartingAtLevel(currentDisplayedLevel - 1)?.GetPathFillTween(duration, easing).Start();
        marker.MoveToLevel(currentDisplayedLevel, duration, easing);
        yield return Wait.Seconds(duration + (sagaMapConfigData.hasMarker ? KTREventsHubSagaMapLevelMarker.additionalPathTime : 0));

        if (scroller.GetNodeForLevel(currentDisplayedLevel) is not { } level) yield break;

        var opening = level.PlayUnlockAnimation();
        yield return Wait.Until(() => !opening.IsRunning);
    }

    void BeginTransition()
    {
        isUnlockNextLevelTransitionInProgress = true;
        scroller.SetInteractable(false);
    }

    void EndTransition(Action? completed)
    {
        isUnlockNextLevelTransitionInProgress = false;
        if (this.Exists())
        {
            scroller.SetInteractable(true);
            UpdateBlockedLevel(animate: false);
            scroller.RefreshLayout();
            marker.AppearAtLevel(MarkedLevel);
        }
        completed.InvokeNullCheck();
    }
}
