using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>
/// Tells the player something, or asks. It is made by the UI manager, told by chained calls what to show, and shown
/// once; when it has gone it destroys itself.
/// </summary>
public sealed partial class KTRMessageBoxController : PanelUI<KTRMessageBoxElements>
{
    Action? cancelAction, onDismissedAction, onDismissedCompleteAction;
    KTRAsset<Sprite>? imageAsset;
    bool isButton1OnEscape;

    /// <summary>A question wants an answer, not a tap beside it.</summary>
    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRMessageBoxElements>> layoutPrefabs { get; } = [MessageBoxView.Any];

    public bool IsChecked => GetInstancedLayouts()[0].checkBoxToggle.IsOn;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetTitle(LocKey.Game.APP_TITLE);
    }

    /// <summary>Shows the box over everything else; with a name that is reported.</summary>
    public void Show(string? analyticsPopupName = null) => KTRUIManager.instance.ShowMessageBox(this, analyticsPopupName);

    public override void Dismiss() => KTRUIManager.instance.DismissMessageBox(this);

    public override bool HandleBackButtonPressed()
    {
        if (!isButton1OnEscape) return base.HandleBackButtonPressed();

        currentlyDisplayedElement.button1.Clicked.Invoke();
        return true;
    }

    public override void ViewWasShown()
    {
        if (currentlyDisplayedElement.inputField.IsLive) currentlyDisplayedElement.inputField.Select();
    }

    public override void ViewWillBeDismissed() => onDismissedAction?.Invoke();

    public override void ViewWasDismissed()
    {
        imageAsset?.Unload();
        onDismissedCompleteAction?.Invoke();
        base.ViewWasDismissed();
    }

    protected override void Connect(KTRMessageBoxElements elements) =>
        elements.checkBoxToggle.Changed.Add(isOn => ForEachLayout(other => other.checkBoxToggle.SetSilently(isOn)));

    protected override void Close()
    {
        cancelAction?.Invoke();
        Dismiss();
    }
}
