using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>
/// The task of a deal, in the place of the figures over the table. It comes from the side, can be read in the middle for a moment,
/// and rises to its place; when it is done, it returns to the middle.
/// </summary>
public sealed partial class KTRObjectiveHeaderElements : Component, IEachFrame
{
    const float FadeTime = 0.2f;

    public enum ObjectiveHeaderType { Normal = 0, Challenge = 1 }

    public Picture plate = null!, objectiveLeftDecoration = null!, objectiveRightDecoration = null!;
    public Label description = null!, progress = null!;

    /// <summary>A light that runs over the plate.</summary>
    public UIRect objectiveGleamContainer = null!;

    /// <summary>Lie below the plate while it is in the middle.</summary>
    public Label challengeLevelHeaderText = null!, objectiveCompleted = null!;
    public Particles achievedObjectiveParticles = null!;
    public KTRBackgroundDimmer dimmer = null!;

    /// <summary>Hints and notices need its place for a moment.</summary>
    public bool makesRoom;

    bool hasMadeRoom;

    public void EachFrame()
    {
        var isWanted = makesRoom && (UIManager.instance.hintBanner.isShowing || UIManager.instance.toastManager.IsAboveTable);
        if (isWanted == hasMadeRoom) return;

        hasMadeRoom = isWanted;
        Object.GetOrAdd<Group>().FadeTo(isWanted ? 0 : 1, FadeTime);
    }

    /// <summary>Shows a task, as it stands at its beginning.</summary>
    public void ConfigureObjectiveDisplay(KTRObjectiveGoal goal, ObjectiveHeaderType type)
    {
        plate.Sprite = type == ObjectiveHeaderType.Challenge ? Frames.ChallengePlate : Frames.Toast;
        challengeLevelHeaderText.Text = type == ObjectiveHeaderType.Challenge ? KTRLocalization.Get(LocKey.KTR.DEAL_OBJECTIVE_CHALLENGE_TITLE) : "";
        description.Text = goal.GetGoalDisplayDescription();
        UpdateObjectiveProgressDisplay(goal);
    }

    public void UpdateObjectiveProgressDisplay(KTRObjectiveGoal goal)
    {
        progress.Text = goal.GetProgressText();
        // Alone, the sentence has both lines.
        var (bottom, top) = progress.Text.Length > 0 ? ObjectiveHeaderView.UpperLine : (0, 1);
        (description.Rect.AnchorMin, description.Rect.AnchorMax) = (new(0, bottom), new(1, top));
    }

    public void SetObjectiveDecorationImages(Sprite? left, Sprite? right) => (objectiveLeftDecoration.Sprite, objectiveRightDecoration.Sprite) = (left, right);
}
