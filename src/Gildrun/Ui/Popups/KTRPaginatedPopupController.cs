namespace Gildrun.Ui;

/// <summary>
/// A window of several pages. It never closes by itself: whoever shows it adds a close action that dismisses it.
/// </summary>
public abstract class KTRPaginatedPopupController : PopupUI<KTRPaginatedPopupElements>
{
    Action? onCloseButtonPressed, onPrevButtonPressed, onNextButtonPressed;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.Init(OnNextButtonPressed, OnPreviousButtonPressed);
            elements.doneButton.Clicked.Add(CloseIfAllowed);
        });
    }

    public void SetHeader(string headerText) => ForEachLayout(elements => elements.title.Text = headerText);

    /// <summary>Several may be added.</summary>
    public void SetOnCloseButtonPressed(Action onClose) => onCloseButtonPressed += onClose;
    public void SetOnPreviousButtonPressed(Action onPrevious) => onPrevButtonPressed = onPrevious;
    public void SetOnNextButtonPressed(Action onNext) => onNextButtonPressed = onNext;

    public void ShowPage(int pageIndex)
    {
        ForEachLayout(elements => elements.ShowPage(pageIndex));
        HandlePageShown();
    }

    public int GetCurrentPageIndex() => currentlyDisplayedElement.currentPageIndex;
    public int GetPageCount() => currentlyDisplayedElement.pages.Count;

    /// <summary>Keeps only the pages from the first to the last of these, counted from 0.</summary>
    public void SetPageRangesToShow(int firstPageIndex, int lastPageIndex) =>
        ForEachLayout(elements => elements.SetPageRangesToShow(firstPageIndex, lastPageIndex));

    protected sealed override void Close() => OnCloseButtonPressed();

    protected virtual void OnCloseButtonPressed() => onCloseButtonPressed?.Invoke();
    protected virtual void OnNextButtonPressed() => Turn(static elements => elements.ShowNextPage(), onNextButtonPressed);
    protected virtual void OnPreviousButtonPressed() => Turn(static elements => elements.ShowPreviousPage(), onPrevButtonPressed);

    /// <summary>Another page was chosen, or the same one again.</summary>
    protected virtual void HandlePageShown() { }

    void Turn(Action<KTRPaginatedPopupElements> turn, Action? onTurned)
    {
        if (currentlyDisplayedElement.IsAnimatingNextPage) return;

        ForEachLayout(turn);
        HandlePageShown();
        onTurned?.Invoke();
    }
}
