using Gildrun.MiniGames;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Explains a board in pictures with a sentence each. A click anywhere closes it, once all can be seen.</summary>
public abstract class HelpOverlayUI : KTRMultiLayoutUI<HelpOverlayElements>, KTRIDimmableView
{
    const float FadeTime = 0.25f;

    bool isClosing;

    public KTRBackgroundDimmer? dimmer { get; private set; }
    public bool onlyDimTablet => false;
    public bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<HelpOverlayElements>> layoutPrefabs => [HelpOverlayView.Landscape, HelpOverlayView.Portrait];

    /// <summary>The names of the pictures, and what they show.</summary>
    protected abstract IReadOnlyList<(string Picture, Wording Text)> Steps { get; }

    protected abstract KTRAudioHook Closing { get; }

    public void ViewWillBeShown() => ForEachLayout(help =>
    {
        for (var i = 0; i < Steps.Count; i++) (help.pictures[i].Sprite, help.texts[i].Text) = (GamePictures.Load(Steps[i].Picture), Steps[i].Text.Text);
    });

    public void ViewWasShown() => ForEachLayout(static help => help.ftueCanvasGroup.FadeTo(1, FadeTime));
    public void ViewWillBeDismissed() { }
    public void ViewWasDismissed() => Object.Destroy();
    public void ViewDismissedByClickingDimmer() { }

    public bool HandleBackButtonPressed()
    {
        Close();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    // First, so that all else lies over it.
    protected override void OnCreated()
    {
        dimmer = Object.AddNight();
        // Below it is a window with texts of its own.
        dimmer.endColor = Style.Night;
    }

    protected override void Connect(HelpOverlayElements help) => help.ftueScreen.Clicked.Add(() =>
    {
        // The second half of a double click is not meant for it.
        if (help.ftueCanvasGroup.Alpha == 1) Close();
    });

    void Close()
    {
        if (isClosing) return;

        isClosing = true;
        Closing.Play();
        ForEachLayout(static help => help.ftueCanvasGroup.FadeTo(0, FadeTime));
        KTRUIManager.instance.DismissView(this, playDefaultSound: false);
    }
}
