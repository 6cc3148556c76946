using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>A thin bar above the toolbar with the way to the timed event, there for as long as the event.</summary>
public sealed class KTRTimedEventToolbarController : KTRMultiLayoutUI<KTRTimedEventToolbarElements>, KTRIPersistentUI
{
    const float MESSAGE_IDLE_DURATION = 7;

    // What the game says at the start, one window after another, would cover the news or make them old.
    const float SecondsOfRest = 1;

    bool isMessageDue = true;
    float secondsAtRest;

    protected override IReadOnlyList<Template<KTRTimedEventToolbarElements>> layoutPrefabs => [TimedEventToolbarView.Portrait, TimedEventToolbarView.Landscape];

    static UIManager Hud => UIManager.instance;
    static KTRTimedEventLibraryManager Library => KTRTimedEventLibraryManager.instance;

    /// <summary>Whether there is an event, also while the bar is out of sight with the toolbar.</summary>
    public bool isNeeded { get; private set; }

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Place();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Place();
    }

    /// <summary>What it takes from the table, beyond the toolbar.</summary>
    public float GetHeight() => isNeeded ? currentlyDisplayedElement.offsetFromTopOfToolbar + TimedEventToolbarView.Height : 0;

    public void SetNeeded(bool needed, string caption)
    {
        isNeeded = needed;
        ForEachLayout(bar =>
        {
            bar.toggleContainer.Object.Active = needed;
            bar.timedEventPlayfieldButton.label.Text = caption;
        });
    }

    public void TogglePlayfieldToolbar(bool isToolbarShowing) => ForEachLayout(bar => bar.toggleContainer.SetVisibility(isToolbarShowing));

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!isMessageDue || !isNeeded) return;

        secondsAtRest = Hud.CanShowToast() && !Hud.toastManager.IsShowing ? secondsAtRest + timeVals.deltaRealTime : 0;
        if (secondsAtRest >= SecondsOfRest) ShowMessage();
    }

    protected override void Connect(KTRTimedEventToolbarElements bar) => bar.timedEventPlayfieldButton.Clicked.Add(HandleButtonClicked);

    static void HandleButtonClicked()
    {
        // A window opened after the last move would cover what follows a win.
        if (UIManager.IsToolbarButtonsActive()) Library.HandleToolbarButtonClicked();
    }

    // Once in each run of the game.
    void ShowMessage()
    {
        isMessageDue = false;
        if (Library.GetActiveManager()?.GetToolbarMessageText() is { } text)
            Hud.toastManager.EnqueueToast(KTRToastManager.ToastType.EventPlayfieldButton, new(text, MESSAGE_IDLE_DURATION)
            {
                growsFrom = () => isNeeded ? currentlyDisplayedElement.timedEventPlayfieldButtonContainer.Rect : null,
                tappedCB = HandleButtonClicked,
            });
    }

    void Place()
    {
        var isLeft = KTRGameManagerBase.instance.IsRightHandMode();
        ForEachLayout(bar =>
        {
            bar.toggleContainer.Rect.AnchoredPosition = new(0, Hud.toolBar.GetHeight() + bar.offsetFromTopOfToolbar);
            var button = bar.timedEventPlayfieldButtonContainer.Rect;
            button.AnchorMin = button.AnchorMax = button.Pivot = new(isLeft ? 0 : 1, 0.5f);
            button.AnchoredPosition = new(isLeft ? TimedEventToolbarView.Inset : -TimedEventToolbarView.Inset, 0);
        });
    }
}
