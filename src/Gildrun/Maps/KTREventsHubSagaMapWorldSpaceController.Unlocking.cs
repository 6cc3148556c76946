using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Maps;

// The way on, after a level was won.
public sealed partial class KTREventsHubSagaMapWorldSpaceController
{
    const float Pause = 0.25f;

    FrameTask? way;

    /// <summary>While it is, the new level is still closed.</summary>
    public bool isUnlockNextLevelTransitionInProgress { get; private set; }

    /// <summary>The way on can be seen, and all that the player has earned was. Nobody has to wait for its end.</summary>
    public bool isLeadingOn => way is { IsRunning: true };

    /// <summary>The player has clicked on, and need not look at an open gift any longer.</summary>
    internal bool hasSeenEnough { get; set; }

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
    public void TransitionFromLastLevelToCurrentLevel(Action completed) => way = Run(GoOn(completed));

    /// <summary>For a player who has seen enough: the level is open at once.</summary>
    public void FinishTransition()
    {
        hasSeenEnough = true;
        if (!isLeadingOn) return;

        KTRUIManager.instance.SoftenCut();
        scroller.SetScrollerAtLevel(Math.Min(currentDisplayedLevel, sagaMapConfigData.totalNumLevels));
        way!.Stop();
    }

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

            using var steps = SelectHighestUnlockedLevel();
            while (steps.MoveNext()) yield return steps.Current;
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
        var filling = scroller.GetPathSegmentStartingAtLevel(currentDisplayedLevel - 1)?.GetPathFillTween(duration, easing);
        FrameTask? opening = null;
        try
        {
            filling?.Start();
            marker.MoveToLevel(currentDisplayedLevel, duration, easing);
            yield return Wait.Seconds(duration + (sagaMapConfigData.hasMarker ? KTREventsHubSagaMapLevelMarker.additionalPathTime : 0));

            opening = scroller.GetNodeForLevel(currentDisplayedLevel)?.PlayUnlockAnimation();
            yield return Wait.Until(() => opening is not { IsRunning: true });
        }
        finally
        {
            filling?.Remove();
            opening?.Stop();
        }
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
