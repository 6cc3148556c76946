namespace Gildrun.Ui;

/// <summary>
/// A window of several pages. It never closes by itself: whoever shows it adds a close action that dismisses it.
/// </summary>
public abstract class KTRPaginatedPopupController : KTRMultiLayoutUI<KTRPaginatedPopupElements>, KTRIPopup, KTRIPresentableUIView, KTRIDimmableView
{
    Action? onCloseButtonPressed, onPrevButtonPressed, onNextButtonPressed;

    public KTRBackgroundDimmer dimmer { get; set; } = null!;
    public virtual bool onlyDimTablet => false;
    public virtual bool clickingDimmerDismissesView => CanBeDismissed();

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.Init(OnCloseButtonPressed, OnNextButtonPressed, OnPreviousButtonPressed));
    }

    public void SetHeader(string headerText) => ForEachLayout(elements => elements.header.Text = headerText);

    /// <summary>Several may be added.</summary>
    public void SetOnCloseButtonPressed(Action onClose) => onCloseButtonPressed += onClose;
    public void SetOnPreviousButtonPressed(Action onPrevious) => onPrevButtonPressed = onPrevious;
    public void SetOnNextButtonPressed(Action onNext) => onNextButtonPressed = onNext;

    public void ShowPage(int pageIndex) => ForEachLayout(elements => elements.ShowPage(pageIndex));
    public int GetCurrentPageIndex() => currentlyDisplayedElement.currentPageIndex;
    public int GetPageCount() => currentlyDisplayedElement.pages.Count;

    /// <summary>While the button is off, nothing else closes the popup either.</summary>
    public void SetCloseButtonInteractable(bool interactable) => ForEachLayout(elements => elements.closeButton.Interactable = interactable);

    public bool CanBeDismissed() => currentlyDisplayedElement.closeButton.Interactable;

    public void ViewDismissedByClickingDimmer() => OnCloseButtonPressed();

    public bool HandleBackButtonPressed()
    {
        OnCloseButtonPressed();
        return true;
    }

    public virtual void ViewWasDismissed() => Object.Destroy();

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected virtual void OnCloseButtonPressed()
    {
        if (CanBeDismissed()) onCloseButtonPressed?.Invoke();
    }

    protected virtual void OnNextButtonPressed() => Turn(static elements => elements.ShowNextPage(), onNextButtonPressed);
    protected virtual void OnPreviousButtonPressed() => Turn(static elements => elements.ShowPreviousPage(), onPrevButtonPressed);

    void Turn(Action<KTRPaginatedPopupElements> turn, Action? onTurned)
    {
        if (currentlyDisplayedElement.IsAnimatingNextPage) return;

        ForEachLayout(turn);
        onTurned?.Invoke();
    }
}
