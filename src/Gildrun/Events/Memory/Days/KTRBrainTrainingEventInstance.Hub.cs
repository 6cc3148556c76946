using Gildrun.Services;

namespace Gildrun.Events;

// How the event shows on its card and beside the table.
public sealed partial class KTRBrainTrainingEventInstance
{
    public override bool ShouldShowCompletedIconInEventsHub() => true;
    public override bool ShouldShowIconProgressBarInEventsHub() => true;
    public override int GetMaxNumberOfIconsToDisplayInEventsHub() => (int)MAX_TIER;

    public override string GetEventCardButtonText() =>
        hasPendingBadgeAnimation ? KTRLocalization.Get(LocKey.KTR.BRAIN_TRAIN_EVENT_HUB_CLAIM_BADGE) : base.GetEventCardButtonText();

    /// <summary>Until the player has seen the last badge arrive.</summary>
    public override bool IsEventCardInteractable() => IsEventInProgress() && (!IsEventCompleted() || hasPendingBadgeAnimation);

    public override bool ShouldShowPlayfieldButtonDuringSuppression() => Owner.IsPlayingEventDeal();
    public override bool ShouldShowPlayfieldButtonForWinSequence() => KTRBrainTrainingEventsManager.instance.IsAnimatingBrainTrainingCardPoints();
}
