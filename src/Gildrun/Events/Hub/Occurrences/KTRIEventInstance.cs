using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>One dated occurrence of an event, as the hub and its screens see it.</summary>
public interface KTRIEventInstance : KTRISaveable
{
    int eventDefinitionId { get; }
    KTRIEventDefinition? GetDefinition();
    KTRIEventRewardsStatus GetRewardsStatus();

    /// <summary>Has a definition and both times. One that another version saved may have neither.</summary>
    bool IsValid();

    Sprite? GetEventHubIcon();
    Sprite? GetEventHubIconShadow();
    Sprite? GetEventHubIconLockedOverlay();
    Sprite? GetEventHubBackground();
    Sprite? GetPlayfieldButtonIcon();
    Sprite? GetEventPromptIcon();
    KTREventHubWidgetThemeDefinition? GetEventHubTheme();
    Sprite? GetEventHubBarIcon(int index);
    bool ShouldShowCompletedIconInEventsHub();
    bool ShouldShowProgressBarInEventsHub();
    bool ShouldShowIconProgressBarInEventsHub();
    int GetMaxNumberOfIconsToDisplayInEventsHub();
    string GetEventCardButtonText();
    bool IsEventCardInteractable();

    void SetEventStartTime(DateTime time);
    DateTime GetEventStartTime();
    void SetEventEndTime(DateTime time);
    DateTime GetEventEndTime();
    TimeSpan GetEventDuration();
    TimeSpan GetTimeUntilEventStarts();

    /// <summary>Negative after the end.</summary>
    TimeSpan GetTimeRemainingInEvent();
    bool IsEventUpcoming();
    bool IsEventInProgress();
    bool IsEventExpired();

    /// <summary>Notes that it was counted as ignored, so that it counts once.</summary>
    void MarkHasShownSignOfDisengagement();
    bool HasUserShownSignOfDisengagement();
    bool HasSeenEventStartedPopup();
    bool HasSeenEventEndedPopup();

    bool IsEventCompleted();
    bool HasEventBeenAttempted();
    void MarkEventAttempted();
    void ResetEventEndedPopupSeenFlag();
    bool HasMadeProgressInEvent();
    int GetEventProgress();
    float GetEventProgressPercentage();
    int GetNumberOfLevelsInEvent();

    /// <summary>False when all levels are done already.</summary>
    bool IncrementEventProgress();
    void SetEventProgress(int progress);
    void ResetEventProgress();

    /// <summary>What brings the next step of the reward, and how near that is, up to 1. Null when there is none to come.</summary>
    (float Part, string Goal)? GetNextReward();

    /// <summary>Whether the button beside the toolbar shows it to new players, too.</summary>
    bool ShouldShowPlayfieldButtonDuringSuppression();
    bool ShouldShowPlayfieldButtonDuringFTUE();
    bool ShouldShowPlayfieldButtonForWinSequence();
    int GetPlayfieldButtonBadgeNumber();
    int GetEventHubBadgeNumber();
}
