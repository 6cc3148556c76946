namespace Gildrun.Screens;

public sealed partial class UIManager
{
    /// <summary>An empty screen for the results, on its way in.</summary>
    public KTRResultsController ShowResultsUI(Action? onShown = null)
    {
        var results = InstantiateMultiLayoutUI<KTRResultsController>();
        ShowView(results, playDefaultSound: false, onComplete: onShown);
        return results;
    }

    /// <param name="onDismissed">Runs when the results have gone; at once when there are none.</param>
    public void DismissResultsUI(Action? onDismissed = null)
    {
        if (GetShowingUI<KTRResultsController>() is { } results) DismissView(results, onComplete: onDismissed);
        else onDismissed?.Invoke();
    }
}
