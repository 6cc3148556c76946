using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Ui;

namespace Gildrun.Screens;

// The deals of some events have a task, and expeditions have coins. They stand where the figures are otherwise.
public sealed partial class KTRHeaderController
{
    public enum HeaderContentMode { Stats = 0, Objective = 1, Expedition = 2 }

    public void SetHeaderContentMode(HeaderContentMode mode) => ForEachLayout(header =>
    {
        foreach (var figures in header.statsContainers) figures.Active = mode == HeaderContentMode.Stats;
        header.objectiveHeaderElements.Object.Active = mode == HeaderContentMode.Objective;
        header.expeditionContainer.Active = mode == HeaderContentMode.Expedition;
    });

    public void ConfigureObjectiveDisplay(KTRObjectiveGoal goal, KTRObjectiveHeaderElements.ObjectiveHeaderType type, Sprite? left, Sprite? right) =>
        ForEachLayout(header =>
        {
            header.objectiveHeaderElements.ConfigureObjectiveDisplay(goal, type);
            header.objectiveHeaderElements.SetObjectiveDecorationImages(left, right);
        });

    public void UpdateObjectiveProgressDisplay(KTRObjectiveGoal goal) =>
        ForEachLayout(header => header.objectiveHeaderElements.UpdateObjectiveProgressDisplay(goal));

    /// <summary>What was found for the task flies there.</summary>
    public Transform PlaceOfProgress => Objective.progress.Transform;

    public void PrepareForObjectiveIntroAnimation() => Objective.PrepareForObjectiveIntroAnimation();
    public void PlayObjectiveIntroAnimation() => Objective.PlayObjectiveIntroAnimation();

    /// <summary>The task comes forward once more, and doesn't return to its place.</summary>
    public void PlayObjectiveCompleteAnimation(Action done) => Objective.PlayObjectiveCompleteAnimation(() =>
    {
        UIManager.instance.SoftenCut();
        PutTaskAway();
    }, done);

    /// <summary>A task that is done stays out of sight until the next deal.</summary>
    public void PutTaskAway() => ForEachLayout(static header => header.objectiveHeaderElements.Object.Active = false);

    public void CleanUpObjectiveAnimations() => ForEachLayout(static header => header.objectiveHeaderElements.CleanUpObjectiveAnimationSequence());

    /// <summary>The player looks at the task, and can't play yet.</summary>
    public bool IsObjectiveHeaderAnimationPlaying() => Objective.IsTweenSequencePlaying();

    /// <summary>The one that the player sees.</summary>
    public ExpeditionStreakMeter StreakMeter => currentlyDisplayedElement.streakMeter;

    /// <summary>Shows the meter of an expedition as it stands.</summary>
    public void UpdateStreakMeter() => ForEachLayout(static header => header.streakMeter.Refresh());

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(static header => header.objectiveHeaderElements.HandleScreenSizeChanged());
        UpdateStreakMeter();
    }

    // The others would move unseen.
    KTRObjectiveHeaderElements Objective => currentlyDisplayedElement.objectiveHeaderElements;
}
