namespace Gildrun.Ui;

/// <summary>
/// Everything about a screen on one panel but its content. The cross, Escape and a tap beside the panel close it; while
/// the cross is off or hidden, none of them does. When it has gone it destroys itself.
/// </summary>
public abstract class PanelUI<T> : KTRMultiLayoutUI<T>, KTRIDimmableViewShared where T : PanelElements, new()
{
    public virtual KTRBackgroundDimmer? dimmer => KTRUIManager.instance.sharedBackgroundDimmer;
    public virtual bool onlyDimTablet => false;
    public virtual bool clickingDimmerDismissesView => true;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.closeButton.Clicked.Add(Close));
    }

    public void SetCloseButtonInteractable(bool interactable) => ForEachLayout(elements => elements.closeButton.Interactable = interactable);

    public bool CanBeDismissed() => currentlyDisplayedElement.closeButton is { Interactable: true, Object.Active: true };

    /// <summary>Lets the screen go, whatever its cross says.</summary>
    public virtual void Dismiss() => KTRUIManager.instance.DismissView(this);

    public virtual void ViewWillBeShown() { }
    public virtual void ViewWasShown() { }
    public virtual void ViewWillBeDismissed() { }
    public virtual void ViewWasDismissed() => Object.Destroy();

    public virtual void ViewDismissedByClickingDimmer() => CloseIfAllowed();

    public virtual bool HandleBackButtonPressed()
    {
        CloseIfAllowed();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    /// <summary>The player wants to leave.</summary>
    protected virtual void Close() => Dismiss();

    protected void CloseIfAllowed()
    {
        if (CanBeDismissed()) Close();
    }
}
