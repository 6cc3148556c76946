namespace Gildrun.Ui;

public partial class KTRUIManager
{
    /// <summary>Covers the screen while something is awaited.</summary>
    public KTRLoadingIndicator loadingIndicator = null!;

    KTRLoadingScreenBackgroundDummy? loadingScreenBackgroundDummy;

    /// <summary>Returns the number of the operation, by which it is ended.</summary>
    public uint StartLoading(
        Action? cancelled = null, float showDelay = KTRLoadingIndicator.DEFAULT_DISPLAY_DELAY, bool cancelable = true, bool isAdPlacement = false) =>
        loadingIndicator.StartLoading(cancelled, showDelay, cancelable, isAdPlacement);

    public void StopLoading(uint operationId) => loadingIndicator.StopLoading(operationId);

    /// <summary>Covers the screen until the answer comes. One that comes after the player has cancelled is not heard any more.</summary>
    public Action<T> WaitFor<T>(Action<T> hear)
    {
        var isWaiting = true;
        var operation = StartLoading(() => isWaiting = false);
        return answer =>
        {
            if (!isWaiting) return;

            StopLoading(operation);
            hear(answer);
        };
    }

    /// <summary>Hides the game behind what looks like the loading screen.</summary>
    public void ShowLoadingScreenBackgroundDummy()
    {
        if (!loadingScreenBackgroundDummy.Exists()) loadingScreenBackgroundDummy = LoadingCoverView.Any.Copy(overlayCanvas.Object);
        loadingScreenBackgroundDummy.Show();
    }

    public void DismissLoadingScreenBackgroundDummy(bool dismissImmediately, Action completion)
    {
        if (!loadingScreenBackgroundDummy.Exists())
        {
            completion();
            return;
        }
        loadingScreenBackgroundDummy.Dismiss(dismissImmediately, () =>
        {
            loadingScreenBackgroundDummy.Object.Destroy();
            completion();
        });
    }

    public bool IsLoadingScreenBackgroundDummyVisible() => loadingScreenBackgroundDummy.Exists() && loadingScreenBackgroundDummy.isVisible;

    // What was shown since the operation began is read first: the sign of waiting would lie over it.
    void SetLoadingIndicatorVisibility(bool visible)
    {
        if (!visible) DismissView(loadingIndicator);
        else if (GetTopDisplayedView() is not Component top || top.Object.ChildIndex < loadingIndicator.Object.ChildIndex) ShowView(loadingIndicator);
    }

    void ShowLoadingIndicatorWhenFree()
    {
        if (loadingIndicator.IsDue) SetLoadingIndicatorVisibility(true);
    }
}
