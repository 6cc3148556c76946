using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Tells in the results of a game how many cans there are, and leads to the garden.</summary>
public sealed class KTRRoyalGardenResultsScreenElement : Component, KTRResultsController.IModularContent
{
    public Label wateringCanCounterLabel = null!, eventTimeRemainingLabel = null!;
    public KTRTMPButton royalGardenButton = null!;

    public KTRLayout layoutType { get; } = new();

    static KTRRoyalGardenEventsManager Garden => KTRRoyalGardenEventsManager.instance;

    public void Init(KTRResultsController results)
    {
        var week = Garden.activeEvent!;
        wateringCanCounterLabel.Text = week.unusedWateringCans.ToDelimitedString();
        eventTimeRemainingLabel.Text = EventTimes.Describe(week.GetTimeRemainingInEvent());
        royalGardenButton.Clicked.Add(HandleButtonPressed);
    }

    static void HandleButtonPressed()
    {
        if (Garden.ShouldShowExtraCansPopup())
        {
            UIManager.instance.ShowExtraCansPopup(Garden.GetWateringCansAwardedForDeal(GameManager.instance.gameLogic.currDeal),
                onWaterPressed: static () => ShowRoyalGardenScreenFromResults("WaterButtonforExtraCansPopup"),
                onExtraCansAwarded: static () => ShowRoyalGardenScreenFromResults("RVButtonforExtraCansPopup"));
        }
        else ShowRoyalGardenScreenFromResults("ResultsScreen");
    }

    static void ShowRoyalGardenScreenFromResults(string entryPoint)
    {
        UIManager.instance.DismissResultsUI();
        Garden.ShowEventViewOrHub(entryPoint);
    }
}
