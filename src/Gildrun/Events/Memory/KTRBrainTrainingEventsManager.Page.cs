using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.MiniGames;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// The event's page, and where it leads.
public abstract partial class KTRBrainTrainingEventsManager
{
    KTRBrainTrainingEventPageController? eventPageController;
    bool hasViewedFTUEOverlay;

    /// <summary>How the player last began the mini game.</summary>
    public string lastKnownEntryPoint { get; private set; } = "";

    protected override KTRAudioHook PlayButtonSound => KTRCoreAudioHooks.instance.brainEventPageCardButton;

    public override bool HasViewedBoard => hasViewedFTUEOverlay;

    protected static UIManager Hud => UIManager.instance;

    bool IsEventPageDisplayed => eventPageController.Exists() && Hud.IsViewDisplayed(eventPageController);

    public override bool IsEventViewDisplayed() => IsEventPageDisplayed || GetMiniGame().isActive;

    /// <param name="entryPoint">Where the player came from, for the reports.</param>
    /// <param name="onPageShown">When nothing can be seen behind it any more.</param>
    public void ShowEventPage(string entryPoint, Action? onPageShown = null)
    {
        if (activeEvent is not { } days || IsEventPageDisplayed) return;

        Logic.hintManagerBase.ClearHints();
        Hud.DismissPlayMenu();
        KTRCoreAudioHooks.instance.sagaMapOpen.Play();
        LoadMusicProviderIfAny();
        var page = eventPageController = Hud.InstantiateMultiLayoutUI<KTRBrainTrainingEventPageController>();
        page.Configure(days);
        days.MarkEventPageSeen();
        Hud.ShowView(page, onComplete: () =>
        {
            onPageShown.InvokeNullCheck();
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "OpenedBrainTrainingEventPage", "parameter_brain_training_event_page_entry_point", entryPoint);
        }, playDefaultSound: false);
    }

    public void DismissEventPage(bool animated = true)
    {
        if (eventPageController.Exists()) Hud.DismissView(eventPageController, addTweenIfMissing: animated, playDefaultSound: false);
    }

    /// <summary>Closes the mini game, the page and its help. What the player has opened over them stays.</summary>
    public override void DismissBoard(bool showEventsHub)
    {
        if (!IsEventViewDisplayed()) return;

        if (GetMiniGame() is { isActive: true } game) KTRMiniGameManager.instance.DeactivateGame(game);
        if (Hud.GetShowingUI<KTRBrainTrainingEventFtueController>() is { } help) Hud.DismissView(help, playDefaultSound: false);
        DismissEventPage();
        if (showEventsHub && !Hud.WillAnyViewBeShowing()) KTREventsHubManager.instance.ShowEventsHub(instantly: true);
    }

    /// <summary>The player wants to play the second game. Who has one begins it.</summary>
    /// <param name="entryPoint">By which button.</param>
    public virtual void OnPlayMiniGameButtonPressed(string entryPoint)
    {
        activeEvent?.MarkEventAttempted();
        lastKnownEntryPoint = entryPoint;
        KTRCoreAudioHooks.instance.brainEventPageMiniGameButton.Play();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "ClickedBrainTrainingEvent" + entryPoint, "parameter_mini_game", GetMiniGame().GetMiniGameTypeName());
    }

    /// <summary>The player wants to play cards, and goes on with the game on the table if there is one.</summary>
    public virtual void OnCardGameButtonPressed()
    {
        Logic.SetLastKnownEntryPoint("CardIcon");
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "ClickedBrainTrainingEventCardIcon");
        if (!Logic.IsGameInProgress())
        {
            PlayNextDeal();
            return;
        }
        PlayButtonSound.Play();
        DismissBoard(showEventsHub: false);
    }

    /// <summary>Once, when nothing moves on the page any more.</summary>
    internal void ShowFirstTimeHelp()
    {
        if (!hasViewedFTUEOverlay) ShowFTUEOverlay(argFirstViewing: true);
    }

    internal void ShowFTUEOverlay(bool argFirstViewing)
    {
        hasViewedFTUEOverlay = true;
        var sounds = KTRCoreAudioHooks.instance;
        (argFirstViewing ? sounds.brainEventPageFTUEShown : sounds.brainEventPageInfoButtonPressed).Play();
        Hud.ShowView(Hud.InstantiateMultiLayoutUI<KTRBrainTrainingEventFtueController>());
    }

    protected override void ShowEventView(string entryPoint) => ShowEventPage(entryPoint);

    protected override void HandleEventSelectedTyped(KTRBrainTrainingEventInstance instance)
    {
        ShowEventPage("EventHub");
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.CLICKED_EVENT_HUB_PLAY_CURRENT_EVENT, DescribeWeek());
    }
}
