using Gildrun.Customization;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>One step of the total: reached, the next one, or still closed.</summary>
public sealed class KTRCommunityEventRewardItemView : Component
{
    const float inactiveScaleValue = 0.9f, activeScaleValue = 1;

    public enum State { Locked = 0, InProgress = 1, Completed = 2 }

    /// <summary>Null where a step brings several looks: they are a surprise.</summary>
    public LookPicture? art;
    public SceneObject completedContainer = null!, inProgressContainer = null!, lockedContainer = null!;
    public Label inProgressPercentageLabel = null!;
    public ClipPlayer completedAnimator = null!;

    /// <summary>Shows on the table what the step has brought.</summary>
    public KTRTMPButton itemButton = null!;

    public void Refresh(State state)
    {
        completedContainer.Active = state == State.Completed;
        inProgressContainer.Active = state == State.InProgress;
        lockedContainer.Active = state == State.Locked;
        art.OrNull()?.Tint = state == State.Locked ? CommunityTrackView.LockedTint : Color.White;
        Transform.LocalScale = new(state == State.InProgress ? activeScaleValue : inactiveScaleValue);
        itemButton.Interactable = state == State.Completed;
    }

    /// <summary>Returns how many seconds it takes.</summary>
    public float PlayCompletionAnimation()
    {
        inProgressContainer.Active = lockedContainer.Active = false;
        completedContainer.Active = true;
        completedAnimator.Play();
        return completedAnimator.DefaultClip!.Length;
    }
}
