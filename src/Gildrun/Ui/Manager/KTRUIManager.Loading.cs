namespace Gildrun.Ui;

public partial class KTRUIManager
{
    /// <summary>Covers the screen while something is awaited.</summary>
    public KTRLoadingIndicator loadingIndicator = null!;

    /// <summary>Returns the number of the operation, by which it is ended.</summary>
    public uint StartLoading(
        Action? cancelled = null, float showDelay = KTRLoadingIndicator.DEFAULT_DISPLAY_DELAY, bool cancelable = true, bool isAdPlacement = false) =>
        loadingIndicator.StartLoading(cancelled, showDelay, cancelable, isAdPlacement);

    public void StopLoading(uint operationId) => loadingIndicator.StopLoading(operationId);

    void SetLoadingIndicatorVisibility(bool visible)
    {
        if (visible) ShowView(loadingIndicator);
        else DismissView(loadingIndicator);
    }
}
