using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Explains the streak meter, which alone stays light. A tap anywhere ends it.</summary>
public sealed class ExpeditionStreakMeterFTUE : KTRMultiLayoutUI<ExpeditionStreakMeterFTUEElements>, KTRIPresentableUIView
{
    protected override IReadOnlyList<Template<ExpeditionStreakMeterFTUEElements>> layoutPrefabs => [ExpeditionStreakMeterFTUEView.Any];

    public void ViewWillBeShown()
    {
        UpdatePositioning();
        AudioManager.gameHooks.streakMeterFTUEShown.Play();
    }

    public void ViewWasShown() { }
    public void ViewWillBeDismissed() => AudioManager.gameHooks.streakMeterFTUEClosed.Play();
    public void ViewWasDismissed() => Object.Destroy();

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        UpdatePositioning();
    }

    public bool HandleBackButtonPressed()
    {
        Dismiss();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(ExpeditionStreakMeterFTUEElements help) => help.dimmer.Object.Add<Button>(static button => button.CanBeSelected = false).Clicked.Add(Dismiss);

    void Dismiss() => UIManager.instance.DismissView(this);

    void UpdatePositioning()
    {
        Layout.RebuildAll();
        var meter = UIManager.instance.inGameHeader.StreakMeter.Rect;
        ForEachLayout(help => help.PointTo(meter));
    }
}
