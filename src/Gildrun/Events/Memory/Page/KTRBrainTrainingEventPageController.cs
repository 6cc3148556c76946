/*
 * Connects the event's page to its data, its buttons and its music. Configure has to come before
 * the page is shown: it takes the event, works out the news and draws either the old state or the
 * final one. ViewWasShown then begins the telling, and a change of window, the back button or
 * leaving the page ends it early. The buttons hand over to the events manager or the hub.
 */
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Shows how near the next badge is, and leads to both games. What is new since the last time it tells first.</summary>
public sealed partial class KTRBrainTrainingEventPageController : BoardUI<KTRBrainTrainingEventPageElements>
{
    KTRBrainTrainingEventInstance days = null!;
    BrainTrainingNews news = null!;

    protected override IReadOnlyList<Template<KTRBrainTrainingEventPageElements>> layoutPrefabs => [BrainTrainingPageView.Landscape, BrainTrainingPageView.Portrait];

    static KTRBrainTrainingEventsManager Manager => KTRBrainTrainingEventsManager.instance;
    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    KTRBrainTrainingEventDefinition Definition => days.eventDefinition!;

    public void Configure(KTRBrainTrainingEventInstance shown)
    {
        // Has to be set first, since Definition reads the event through it.
        days = shown;
        Configure(days, Definition.eventHubIcon);
        news = new(days);
        ForEachLayout(page =>
        {
            foreach (var section in page.Sections) section.Show(Definition.GetGameType(section.game));
        });
        SetPlayButtonText(days.IsEventCompleted() ? KTRLocalization.Get(LocKey.KTR.EVENT_COMPLETED) : Definition.eventPageNewMiniGameButtonText.Get());
        // With news the page starts from the old state, and ShowRest follows when the telling
        // ends.
        if (news.IsEmpty) ShowRest();
        else ShowBeginning();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        // Comes before the base call, because the telling holds on to the elements of the layout
        // that is about to change.
        StopTelling();
        base.HandleScreenSizeChanged(currentLayout);
    }

    public override void ViewWasShown()
    {
        base.ViewWasShown();
        BeginTelling();
    }

    public override void ViewWillBeDismissed()
    {
        StopTelling();
        base.ViewWillBeDismissed();
        Manager.HandleStopMusic();
    }

    /// <summary>Who has seen enough of the news gets to its end at once.</summary>
    public override bool HandleBackButtonPressed() => StopTelling() || base.HandleBackButtonPressed();

    protected override void Connect(KTRBrainTrainingEventPageElements page)
    {
        base.Connect(page);
        page.cardGameSection.groupImageButton.Clicked.Add(PlayCards);
        page.miniGameSection.groupImageButton.Clicked.Add(() => PlayMiniGame("MiniGameIcon"));
    }

    /// <summary>
    /// The manager may be gone when the page is switched on or off, hence OrNull. Switching off
    /// only pauses the music, while dismissing the page stops it.
    /// </summary>
    protected override void OnEnabled() => Manager.OrNull()?.HandlePlayMusic();
    protected override void OnDisabled() => Manager.OrNull()?.HandlePauseMusic();

    protected override void OnExitButtonPressed() => Manager.DismissBoard(showEventsHub: true);

    protected override void OnPlayButtonPressed()
    {
        // The button stays enabled after the last badge, but then leads to the hub and the reward
        // collection.
        if (!days.IsEventCompleted())
        {
            PlayMiniGame("PlayMiniGameButton");
            return;
        }
        Manager.DismissBoard(showEventsHub: true);
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    protected override void OnBadgeButtonPressed()
    {
        // The mark goes as soon as the player opens the collection.
        MarkShelf(isNew: false);
        KTREventsHubManager.instance.ShowEventsRewardCollection();
    }

    protected override void OnInfoButtonPressed() => Manager.ShowFTUEOverlay(argFirstViewing: false);
    protected override void OnSettingsButtonPressed() => UIManager.instance.ShowSettingsMenu();

    void PlayCards()
    {
        // The pictures of the games can still be pressed when the event is completed, and then do
        // nothing.
        if (!days.IsEventCompleted()) Manager.OnCardGameButtonPressed();
    }

    void PlayMiniGame(string entryPoint)
    {
        if (!days.IsEventCompleted()) Manager.OnPlayMiniGameButtonPressed(entryPoint);
    }
}
