/*
 * Gives the hub's card, the prompts and the playfield button their pictures, words and switches
 * for one occurrence. The pictures come from the definition's assets, while the switches and
 * numbers are plain defaults that an event overrides where it wants something else. Only the
 * card's button text asks the hub, to learn whether this occurrence is being played.
 */
using Gildrun.Services;

namespace Gildrun.Events;

// How the occurrence shows on its card, in questions and beside the toolbar.
public abstract partial class KTREventInstance<TDefinition, TRewards, TRewardsStatus>
{
    /// <summary>
    /// Null when the occurrence has no definition; the pictures below are then null, too, instead
    /// of failing.
    /// </summary>
    KTRIEventAssets? Assets => eventDefinition?.assets;

    /// <summary>
    /// The completed picture needs both the switch, which is off by default, and a completed
    /// occurrence.
    /// </summary>
    public virtual Sprite? GetEventHubIcon() =>
        ShouldShowCompletedIconInEventsHub() && IsEventCompleted() ? Assets?.eventHubIconCompleted : Assets?.eventHubIcon;

    public virtual Sprite? GetEventHubIconShadow() => Assets?.eventHubIconShadow;
    public virtual Sprite? GetEventHubIconLockedOverlay() => Assets?.eventHubLockedOverlay;
    public virtual Sprite? GetEventHubBackground() => Assets?.eventHubBackground;
    public virtual Sprite? GetPlayfieldButtonIcon() => Assets?.playfieldButtonIcon;
    public virtual Sprite? GetEventPromptIcon() => Assets?.eventPromptIcon;
    public virtual KTREventHubWidgetThemeDefinition? GetEventHubTheme() => eventDefinition?.GetEventHubTheme();
    public virtual Sprite? GetEventHubBarIcon(int index) => Assets?.GetEventHubBarIcon(index);
    public virtual bool ShouldShowCompletedIconInEventsHub() => false;
    public virtual bool ShouldShowProgressBarInEventsHub() => true;
    public virtual bool ShouldShowIconProgressBarInEventsHub() => false;
    public virtual int GetMaxNumberOfIconsToDisplayInEventsHub() => 0;
    /// <summary>
    /// A completed occurrence cannot be chosen, even while its time still runs.
    /// </summary>
    public virtual bool IsEventCardInteractable() => IsEventInProgress() && !IsEventCompleted();

    public virtual string GetEventCardButtonText()
    {
        var isPlaying = KTREventsHubManager.instance.Exists() && KTREventsHubManager.instance.IsPlayingEvent(this);
        // CONTINUE needs both: being played now and attempted before. An attempted occurrence that
        // is not being played still says PLAY_NOW.
        return KTRLocalization.Get(isPlaying && HasEventBeenAttempted() ? LocKey.KTR.CONTINUE : LocKey.KTR.PLAY_NOW);
    }

    public virtual bool ShouldShowPlayfieldButtonDuringSuppression() => false;
    public virtual bool ShouldShowPlayfieldButtonDuringFTUE() => false;
    public virtual bool ShouldShowPlayfieldButtonForWinSequence() => false;
    public virtual int GetPlayfieldButtonBadgeNumber() => 0;
    public virtual int GetEventHubBadgeNumber() => 0;
}
