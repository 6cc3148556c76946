using Gildrun.Expedition;

namespace Gildrun.Trial;

/// <summary>Begins with the expedition's map, after so many "--wins".</summary>
static class TrialExpedition
{
    public static void Show()
    {
        if (int.TryParse(App.Arguments["wins"], out var wins)) ExpeditionManager.instance.OpenLevels(wins + 1);
        ExpeditionManager.instance.NavigateToSagaMap();
    }
}
