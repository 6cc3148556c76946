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

    public void DismissResultsUI()
    {
        if (GetShowingUI<KTRResultsController>() is { } results) DismissView(results);
    }
}
