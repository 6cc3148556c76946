using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>A row with a goal: open with two buttons, or reached with a tick. It shows what it is given and decides nothing.</summary>
public sealed class KTRGoalView : Component
{
    const float FadeTime = GoalStar.FadeTime;
    const float PulseTime = 0.16f, PulseSize = 1.5f;
    const float flipAnimationTime = 0.36f;

    /// <summary>0 for the easy one, to 2.</summary>
    public int goalIndex;

    public Group flipRoot = null!;
    public SceneObject parentIncomplete = null!;
    public Label textDescription = null!;
    public SceneObject parentProgress = null!;
    public Label textProgress = null!;
    public KTRHorizontalFill sliderProgress = null!;
    public Label textRewardQty = null!;

    /// <summary>Where its experience flies from.</summary>
    public Transform coinIconTransform = null!;
    public KTRTMPButton buttonSkip = null!, buttonPlay = null!;

    /// <summary>Lies over the open state.</summary>
    public Group parentComplete = null!;
    public Label textDescriptionComplete = null!;
    public Label textRewardComplete = null!;
    public Transform parentCheckmarkScale = null!;

    /// <summary>Takes the colour out of rows that are not the point now.</summary>
    public Group disableOverlay = null!;

    /// <summary>For a row that is only an example.</summary>
    public bool isMuted;

    KTRGoal? model;

    public void LoadModelImmediate(KTRGoal goal)
    {
        model = goal;
        ReloadViewFromModel();
    }

    public void ReloadViewFromModel()
    {
        if (model is null)
        {
            SetViewChecked(false);
            return;
        }
        OverrideGoalDescText(model.GetGoalDisplayDescription());
        var most = model.GetProgressMaxValue();
        var current = model.isMissedThisGame ? 0 : Math.Min(model.GetProgressCurValue(alwaysReturnCurValue: false), most);
        // Where there is nothing to count, it still says that the goal is reached.
        parentProgress.Active = most > 1 || current >= most;
        textProgress.Text = KTRLocalization.Get(LocKey.KTR.PROGRESS_LABEL_FORMAT, current.ToDelimitedString(), most.ToDelimitedString());
        sliderProgress.FillAmount = (float)current / most;
        textRewardQty.Text = textRewardComplete.Text = model.xpAwarded.ToDelimitedString();
        SetViewChecked(model.currentGoalState == KTRGoal.GoalState.AwardedAndSeen);
    }

    public void OverrideGoalDescText(string description) => textDescription.Text = textDescriptionComplete.Text = description;

    public void SetViewChecked(bool achieved)
    {
        parentIncomplete.Active = !achieved;
        parentComplete.Object.Active = achieved;
        parentComplete.Alpha = achieved ? 1 : 0;
    }

    public void SetViewEnabled(bool enabled, bool animate)
    {
        if (disableOverlay.Object.Active == !enabled) return;

        disableOverlay.Object.Active = true;
        disableOverlay.Alpha = enabled ? 1 : 0;
        disableOverlay.FadeTo(enabled ? 0 : 1, animate ? FadeTime : 0, then: () => disableOverlay.Object.Active = !enabled);
    }

    /// <summary>The tick comes, and swells once.</summary>
    public void AnimateGoalCompletion(Action? then)
    {
        parentComplete.Alpha = 0;
        parentComplete.Object.Active = true;
        parentComplete.FadeTo(1, FadeTime, then: () => parentIncomplete.Active = false);
        parentCheckmarkScale.ScaleTo(PulseSize, PulseTime, delay: FadeTime, then: () =>
        {
            if (Object.ActiveInTree && !isMuted) KTRCoreAudioHooks.instance.goalAwarded[goalIndex].Play();
            parentCheckmarkScale.ScaleTo(1, PulseTime, then: then);
        });
    }

    /// <summary>Ends it at once, and nothing follows.</summary>
    public void CancelAnimateGoalCompletion()
    {
        KTRTweenManager.instance.RemoveTweenersForTarget(parentComplete, tweenValueToEnd: true, callOnComplete: true);
        KTRTweenManager.instance.RemoveTweenersForTarget(parentCheckmarkScale);
        parentCheckmarkScale.LocalScale = Vector3.One;
    }

    /// <summary>Lets it lie as it is, and nothing follows.</summary>
    public void CancelGoalFlipTweener()
    {
        KTRTweenManager.instance.RemoveTweenersForTarget(flipRoot.Transform);
        flipRoot.Transform.LocalScale = Vector3.One;
        flipRoot.Interactable = true;
    }

    /// <summary>Turns the row over; without a new goal it shows the same one as it stands now.</summary>
    public void AnimateModelToNew(KTRGoal? newGoal, Action? then = null)
    {
        if (!this.Exists()) return;

        model = newGoal ?? model;
        // A press is meant for what the player has read.
        flipRoot.Interactable = false;
        flipRoot.Transform.ScaleTo(new Vector3(1, 0, 1), flipAnimationTime / 2, then: () =>
        {
            if (!this.Exists()) return;

            ReloadViewFromModel();
            flipRoot.Transform.ScaleTo(Vector3.One, flipAnimationTime / 2, then: () =>
            {
                flipRoot.Interactable = true;
                then?.Invoke();
            });
        });
        if (Object.ActiveInTree && !isMuted) KTRCoreAudioHooks.instance.goalFlip.Play();
    }
}
