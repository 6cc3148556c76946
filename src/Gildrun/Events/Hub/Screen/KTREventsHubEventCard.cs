/*
 * Fills one card of the hub from an event instance. Configure stores the instance first, since the
 * update steps take no argument and read it from currentEventInstance. The same card is configured
 * again and again, also for other events, so the steps set what is hidden as well as what is
 * shown. Pictures go through Show, which hides those that have no sprite.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>An event on the hub: what it is, how long it takes, how far the player got, and the way into it.</summary>
public sealed class KTREventsHubEventCard : Component
{
    public Label eventTitleText = null!, eventTimerText = null!, progressionText = null!;

    /// <summary>From back to front: a colour, a landscape, and the event's icon with its shadow.</summary>
    public Picture headerImage = null!, hubBackgroundImage = null!, previewShadow = null!, previewImage = null!;

    /// <summary>Lies over the icon of an event that is still to come.</summary>
    public Picture previewOverlayImage = null!;

    /// <summary>The band with the time.</summary>
    public Picture footerImage = null!;
    public SceneObject previewLock = null!, eventCompleted = null!;
    public Label comingSoonText = null!;

    /// <summary>The same way into the event: a button, and the picture.</summary>
    public KTRTMPButton playButton = null!, previewImageButton = null!;
    public SceneObject progressionRow = null!, iconProgressBar = null!;
    public KTRHorizontalFill progressionBar = null!;

    readonly List<Picture> progressIcons = [];
    KTRBadge? notificationBadge;

    public KTRIEventInstance currentEventInstance { get; private set; } = null!;

    public void Configure(KTRIEventInstance instance)
    {
        currentEventInstance = instance;
        // Without a definition the title is empty instead of keeping the name of the event shown
        // before.
        eventTitleText.Text = instance.GetDefinition()?.GetEventName().Get() ?? "";
        UpdateEventCardTheme();
        UpdateEventTimeState();
        UpdateProgressionBar();
        UpdateIconProgressBar();
        UpdateBadge();
    }

    void UpdateEventCardTheme()
    {
        // An event that brings no theme of its own gets the usual colours.
        var theme = currentEventInstance.GetEventHubTheme() ?? KTREventHubWidgetThemeDefinition.Usual;
        (headerImage.Color, footerImage.Color) = (theme.headerColor, theme.footerColor);
        Show(hubBackgroundImage, currentEventInstance.GetEventHubBackground());
        Show(previewShadow, currentEventInstance.GetEventHubIconShadow());
        Show(previewImage, currentEventInstance.GetEventHubIcon());
    }

    void UpdateEventTimeState()
    {
        var isUpcoming = currentEventInstance.IsEventUpcoming();
        // An upcoming event counts down to its start, another one to its end. Both use
        // DescribeHours, so seconds never appear: 1 day and 5 hours gives days and hours, 5 hours
        // and 3 minutes gives hours and minutes.
        eventTimerText.Text = isUpcoming
            ? $"{KTRLocalization.Get(LocKey.KTR.EVENTS_HUB_TIME_BEGIN)} {EventTimes.DescribeHours(currentEventInstance.GetTimeUntilEventStarts())}"
            : $"{KTRLocalization.Get(LocKey.KTR.TIME_LEFT)} {EventTimes.DescribeHours(currentEventInstance.GetTimeRemainingInEvent())}";

        var isOpen = currentEventInstance.IsEventCardInteractable();
        // The button vanishes when the event can't be entered, while the picture stays in sight
        // and only stops taking presses.
        playButton.Object.Active = previewImageButton.Interactable = isOpen;
        playButton.label.Text = currentEventInstance.GetEventCardButtonText();
        // Completion alone is not enough: a completed event that can still be entered keeps its
        // button and shows no mark.
        eventCompleted.Active = !isOpen && currentEventInstance.IsEventCompleted();
        previewLock.Active = comingSoonText.Object.Active = isUpcoming;
        Show(previewOverlayImage, isUpcoming ? currentEventInstance.GetEventHubIconLockedOverlay() : null);
    }

    void UpdateProgressionBar()
    {
        // An upcoming event has no progress row, even if it asks for one. Text and fill are set
        // all the same, unseen in the hidden row.
        progressionRow.Active = currentEventInstance.ShouldShowProgressBarInEventsHub() && !currentEventInstance.IsEventUpcoming();
        progressionText.Text = $"{currentEventInstance.GetEventProgress()}/{currentEventInstance.GetNumberOfLevelsInEvent()}";
        progressionBar.FillAmount = currentEventInstance.GetEventProgressPercentage();
    }

    // What is earned, and an empty place for what comes next.
    void UpdateIconProgressBar()
    {
        iconProgressBar.Active = currentEventInstance.ShouldShowIconProgressBarInEventsHub() && !currentEventInstance.IsEventUpcoming();
        if (!iconProgressBar.Active) return;

        // Icons are added only when the list is too short, and are kept for later updates.
        while (progressIcons.Count < currentEventInstance.GetMaxNumberOfIconsToDisplayInEventsHub())
            progressIcons.Add(iconProgressBar.AddPicture(null, EventsHubView.ProgressIcon, EventsHubView.ProgressIcon));
        var earned = currentEventInstance.GetRewardsStatus().GetCurrentRewardStatusValue();
        // With 2 earned and 4 icons, places 0 and 1 show their earned icons, place 2 the empty
        // one, and place 3 gets null and is hidden.
        for (var i = 0; i < progressIcons.Count; i++)
            Show(progressIcons[i], i < earned ? currentEventInstance.GetEventHubBarIcon(i) : i == earned ? currentEventInstance.GetDefinition()?.assets.eventHubIconBarEmptyIcon : null);
    }

    void UpdateBadge()
    {
        var number = currentEventInstance.GetEventHubBadgeNumber();
        // Zero or less means no badge. The reference is cleared along with the object, so that a
        // later number attaches a new badge.
        if (number < 1)
        {
            notificationBadge.OrNull()?.Object.Destroy();
            notificationBadge = null;
            return;
        }
        // Attached once and then kept; further updates change only its number.
        if (!notificationBadge.Exists()) notificationBadge = KTRBadge.Attach(previewImageButton.Object);
        notificationBadge.SetContent(number.ToString());
    }

    /// <summary>
    /// A null sprite is allowed and switches the whole object off, so callers can pass optional
    /// pictures without a check.
    /// </summary>
    static void Show(Picture picture, Sprite? sprite)
    {
        picture.Sprite = sprite;
        picture.Object.Active = sprite.Exists();
    }
}
