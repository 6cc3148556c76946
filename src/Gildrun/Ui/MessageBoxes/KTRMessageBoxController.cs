using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>
/// Tells the player something, or asks. It is made by the UI manager, told by chained calls what to show, and shown
/// once; when it has gone it destroys itself.
/// </summary>
public sealed partial class KTRMessageBoxController : KTRMultiLayoutUI<KTRMessageBoxElements>, KTRIPresentableUIView
{
    const float ALPHA_FADE_DURATION = 0.16f;
    const float DIM_ALPHA_OVER_VIEWS = 0.3f;

    /// <summary>May the back key, or the button that looks like a cross, close the box?</summary>
    bool isCancelable = true;
    Action? cancelAction, onDismissedAction, onDismissedCompleteAction;
    KTRAsset<Sprite>? imageAsset;

    protected override IReadOnlyList<Template<KTRMessageBoxElements>> layoutPrefabs { get; } = [MessageBoxView.Any];

    public bool IsChecked => GetInstancedLayouts()[0].checkBox.IsOn;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetTitle(KTRLocalization.Get(LocKey.Game.APP_TITLE));
        ForEachLayout(elements =>
        {
            elements.closeButton.Clicked.Add(Cancel);
            elements.checkBox.Changed.Add(isOn => ForEachLayout(other => other.checkBox.SetSilently(isOn)));
        });
    }

    public void Dismiss() => KTRUIManager.instance.DismissMessageBox(this);

    void KTRIPresentableUIView.ViewWillBeShown()
    {
        // What lies behind another view is dark already.
        var dark = KTRUIManager.instance.IsViewDisplayed() ? Style.Dim.WithAlpha(DIM_ALPHA_OVER_VIEWS) : Style.Dim;
        ForEachLayout(elements => elements.background.Color = dark);
        Fade(0, 1);
    }

    void KTRIPresentableUIView.ViewWasShown()
    {
        if (currentlyDisplayedElement.inputField.IsLive) currentlyDisplayedElement.inputField.Select();
    }

    void KTRIPresentableUIView.ViewWillBeDismissed()
    {
        Fade(1, 0);
        onDismissedAction?.Invoke();
    }

    void KTRIPresentableUIView.ViewWasDismissed()
    {
        imageAsset?.Unload();
        onDismissedCompleteAction?.Invoke();
        Object.Destroy();
    }

    /// <summary>The key is taken, also when the box may not be closed by it.</summary>
    public bool HandleBackButtonPressed()
    {
        if (isCancelable) Cancel();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    void Cancel()
    {
        cancelAction?.Invoke();
        Dismiss();
    }

    void Fade(float from, float to) =>
        KTRCanvasGroupAlphaTweener.GetPooledTween(from, to, Object.GetOrAdd<Group>(), new(ALPHA_FADE_DURATION)).Start();
}
