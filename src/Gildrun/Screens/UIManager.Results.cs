namespace Gildrun.Screens;

public sealed partial class UIManager
{
    /// <summary>An empty screen for the results, on its way in.</summary>
    public KTRResultsController ShowResultsUI()
    {
        var results = InstantiateMultiLayoutUI<KTRResultsController>();
        ShowView(results, playDefaultSound: false);
        return results;
    }

    public void DismissResultsUI()
    {
        if (GetShowingUI<KTRResultsController>() is { } results) DismissView(results);
    }
}
