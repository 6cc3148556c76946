/*
 * Picks the next window or toolbar message from the state of the active event.
 * AttemptToShowNextPopupInQueue shows at most one window for each call, and flags in the event
 * data keep the start windows from coming twice. The toolbar button tries this queue first and
 * opens the hub only when nothing waits. ShowEnd also closes the event, which can change
 * activeEvent, so code after it must not count on the same event.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

// What the event tells the player: windows, one at a time, and news for the bar above the toolbar.
public sealed partial class KTRCommunityEventManager
{
    const int HoursOfLastDay = 24;

    public override bool ShowStartupPrompts() => AttemptToShowNextPopupInQueue();
    public override bool ShowAfterGamePrompts() => AttemptToShowNextPopupInQueue();

    /// <summary>Shows what the player has to hear next. False when there is nothing.</summary>
    public bool AttemptToShowNextPopupInQueue()
    {
        if (activeEvent is not { } data) return false;

        // The order of these branches is the order of importance. No flag is set for the choice,
        // so ShouldShowChoicePopup alone decides whether it comes again.
        if (data.ShouldShowChoicePopup()) ShowPopup<KTRCommunityEventChoiceController>();
        else if (data.ShouldShowStartingSoonPopup())
        {
            ShowPopup<KTRCommunityEventStartingSoonController>();
            data.hasShownEventStartingSoonPopup = true;
        }
        else if (data.ShouldShowStartPopup())
        {
            ShowPopup<KTRCommunityEventTimeToPlayController>();
            data.hasShownEventStartPopup = true;
        }
        else if (data.ShouldShowEndPopup()) ShowEnd(data);
        else return ShowNextUnlockedPopupIfNeeded();
        return true;
    }

    /// <summary>Steps that were reached together are told one after another.</summary>
    public bool ShowNextUnlockedPopupIfNeeded()
    {
        // Null covers the case without an active event, a negative number the case without a step
        // to tell.
        if (activeEvent?.GetTierForNextUnlockPopup() is null or < 0) return false;

        ShowPopup<KTRCommunityEventRewardUnlockedController>();
        return true;
    }

    /// <summary>How far all are, or what the event has brought once its end was told.</summary>
    public void ShowHub()
    {
        if (activeEvent is not { } data) return;

        // This runs the marking in ShowEnd once more, so its steps must bear repetition.
        if (data.hasShownEventEndPopup) ShowEnd(data);
        else ShowPopup<KTRCommunityEventHubController>();
    }

    public void OnVariantChosen(KTRCommunityEventData data, string variantId)
    {
        // The choice is stored first because the steps already reached bring looks of this theme.
        data.variantSelected = variantId;
        data.hasParticipatedInEvent = true;
        // Whoever joins late gets what there is, without a window for each step.
        data.MarkReachedTiersAsTold();
        data.UnlockRewardsIfNeeded();
        // The caption of the toolbar is the name of the chosen theme, so it has to be drawn anew.
        Hud.UpdateTimedEventToolbar();
    }

    /// <summary>Shows looks on the table, those in use in the place of missing ones. Of two of a kind the last one counts.</summary>
    public static void PreviewRewards(IEnumerable<KTRCommunityEventTierReward> rewards, Action? argOnSetCallback = null, Action? argOnCancelCallback = null)
    {
        var logic = GameManager.instance.gameLogic;
        var (background, face, back) = (logic.currentBackground, logic.currentCardFace, logic.currentCardBack);
        foreach (var reward in rewards)
        {
            switch (reward.GetResourceDefinitionForReward())
            {
                case KTRBackgroundDefinition look: background = look; break;
                case KTRCardFaceDefinition look: face = look; break;
                // Whatever is neither background nor card face is taken as a card back. A reward
                // without a definition matches no case and leaves the look in use.
                case { } look: back = look; break;
            }
        }
        Hud.ShowCustomizePreviewer(PreviewType.CommunityEvent, background, face, back, argOnSetCallback, argOnCancelCallback);
    }

    public override bool ShouldShowToolbar()
    {
        // The status depends on the clock, so it is renewed before it is compared. The comparison
        // relies on NotStarted standing before the later states in the enum.
        activeEvent?.UpdateTimedEventStatus();
        return activeEvent is { currentEventStatus: > KTRTimedEventStatus.NotStarted };
    }

    public override void HandleToolbarButtonClicked()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.COMMUNITY_EVENT_BUTTON_PRESS);
        if (AttemptToShowNextPopupInQueue()) return;

        // Before the start this window comes at each press, even if its flag says that it was
        // shown.
        if (activeEvent is { currentEventStatus: KTRTimedEventStatus.BeforePlayable }) ShowPopup<KTRCommunityEventStartingSoonController>();
        else ShowHub();
    }

    public override string GetToolbarCaption() =>
        activeEvent?.GetSelectedVariantName() is { Length: > 0 } theme ? theme : KTRLocalization.Get(COMMUNITY_EVENTS_CHOICE_POPUP_TITLE);

    /// <summary>
    /// Gives one message at most and marks it as told, so a call changes the state. The
    /// introduction comes first, then a newly reached step, then the warning of the end.
    /// </summary>
    public override string? GetToolbarMessageText()
    {
        if (activeEvent is not { } data) return null;

        if (!data.hasShownPlayfieldMessage_Intro)
        {
            data.hasShownPlayfieldMessage_Intro = true;
            return KTRLocalization.Get(COMMUNITY_EVENTS_BUTTON_MESSAGE_FIRST);
        }
        var reached = data.GetNumberOfTiersCompleted();
        var left = data.GetDefinition().tierRequirements.Count - reached;
        // Without a theme a step has brought nothing.
        var isNews = reached > 0 && data.hasParticipatedInEvent && !data.hasShownPlayfieldMessage_TierUnlocked[reached - 1];
        // Marks all reached steps, after isNews was read. Going from one step to three at once
        // thus gives one message, and steps reached before a theme was chosen are not told later.
        Array.Fill(data.hasShownPlayfieldMessage_TierUnlocked, true, 0, reached);
        if (isNews && left > 0)
        {
            var news = left == 1 ? COMMUNITY_EVENTS_BUTTON_MESSAGE_UNLOCK_SINGULAR : COMMUNITY_EVENTS_BUTTON_MESSAGE_UNLOCK_PLURAL;
            return KTRLocalization.Get(news, data.GetSelectedVariantName());
        }
        // With no step left the warning of the end is marked as told without being shown.
        if (left == 0) data.hasShownPlayfieldMessage_Expiring = true;
        // The warning needs more than 0 and less than 24 hours: at 23.5 it comes, at 24 not yet.
        if (data.hasShownPlayfieldMessage_Expiring || (data.GetDefinition().endDate - KTRDateTime.Now).TotalHours is <= 0 or >= HoursOfLastDay) return null;

        data.hasShownPlayfieldMessage_Expiring = true;
        return KTRLocalization.Get(COMMUNITY_EVENTS_BUTTON_MESSAGE_EXPIRES_SOON);
    }

    /// <summary>
    /// The window is configured with activeEvent, so it has to be shown before the marking, which
    /// may bring in another event.
    /// </summary>
    void ShowEnd(KTRCommunityEventData data)
    {
        ShowPopup<KTRCommunityEventEndController>();
        MarkDidSeeEventEndPopupForEvent(data);
    }

    // It may make room for the next event at once.
    static void MarkDidSeeEventEndPopupForEvent(KTRCommunityEventData data)
    {
        data.hasShownEventEndPopup = true;
        data.ForceAllRewardsUnlocked();
        // Keeps windows for single steps from following the end window.
        data.MarkReachedTiersAsTold();
        data.SetTimedEventStatus(KTRTimedEventStatus.AfterPlayable);
        KTRTimedEventLibraryManager.instance.UpdateActiveEventStatusIfNeeded();
    }

    /// <summary>
    /// Needs an active event. A sound of the window's own is played in place of the default one,
    /// and a report is logged only by windows that have one.
    /// </summary>
    void ShowPopup<T>() where T : Component, KTRIMultiLayoutUI, KTRICommunityEventController, new()
    {
        var popup = Hud.InstantiateMultiLayoutUI<T>();
        popup.Configure(this, activeEvent!);
        var sound = popup.GetAlternativeWindowInAudioHook();
        sound?.Play();
        Hud.ShowView(popup, playDefaultSound: sound is null);
        if (popup.shownReport is { } report) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, report);
    }
}
