/*
 * Decides which event the playfield button stands for, whether it may be seen, and what a press
 * does. UpdatePlayfieldButton picks the event and hands it to the button;
 * ShouldShowPlayfieldButton then judges the event that the button holds, not a fresh pick. So a
 * change of events needs the update first.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;

namespace Gildrun.Events;

// The button beside the toolbar.
public partial class KTREventsHubManager : IEventsButtonOwner
{
    /// <summary>The event of the deal on the table, or else the one that ends first. A finished event needs no button.</summary>
    public virtual KTRIEventInstance? GetEventToShowOnPlayfieldButton() =>
        eventManagers.Where(static manager => manager.IsPlayingEventDeal())
            .Select(static manager => manager.GetEventForCurrentDeal())
            .FirstOrDefault(static played => played?.IsEventCompleted() == false)
        ?? GetActiveEvents().Where(static active => !active.IsEventCompleted())
            .OrderBy(static active => active.GetEventEndTime()).ThenBy(static active => active.GetEventDuration()).FirstOrDefault();

    /// <summary>
    /// All conditions must hold, but the event itself can lift three of them: suppression by date,
    /// the tutorial deal and the winning sequence. Without a button or an event on it the first one
    /// fails, and the rest are not asked.
    /// </summary>
    public virtual bool ShouldShowPlayfieldButton() =>
        Hud.eventsPlayfieldButton.OrNull()?.eventToShow is { } shown
        && (!AreFeaturesSuppressedByDate() || shown.ShouldShowPlayfieldButtonDuringSuppression())
        && IsFeatureEnabled()
        && KTRUserSettings.Current.eventsEnabled
        && shown.IsEventInProgress() && !shown.IsEventCompleted()
        && !eventManagers.Exists(static manager => manager.ShouldHidePlayfieldButton())
        && (!Logic.IsTutorialDeal() || shown.ShouldShowPlayfieldButtonDuringFTUE())
        && !Logic.IsSpecialGameDealt()
        && (!Logic.IsDoingWinningSequence() || shown.ShouldShowPlayfieldButtonForWinSequence());

    /// <summary>To be called when another event may be the one to show.</summary>
    public virtual void UpdatePlayfieldButton()
    {
        // With nothing to show, the button keeps its former event; once that is completed or no
        // longer in progress, ShouldShowPlayfieldButton is false.
        if (GetEventToShowOnPlayfieldButton() is { } shown) Hud.eventsPlayfieldButton.OrNull()?.SetEvent(shown);
    }

    public void RefreshPlayfieldButtonBadge() => Hud.eventsPlayfieldButton.OrNull()?.RefreshBadge();

    public void OnGameDealt() => UpdatePlayfieldButton();

    public void HandlePlayfieldButtonPressed()
    {
        if (!UIManager.IsToolbarButtonsActive()) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_IN_GAME);
        ShowEventsHub();
    }
}
