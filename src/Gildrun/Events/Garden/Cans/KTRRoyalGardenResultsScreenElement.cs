/*
 * Shows the unused cans of the running event in the results and decides where the button leads. If
 * extra cans may be offered, a prompt comes first and both of its outcomes lead on to the garden;
 * otherwise the way there is direct. Each way passes its own entry point.
 */
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Tells in the results of a game how many cans there are, and leads to the garden.</summary>
public sealed class KTRRoyalGardenResultsScreenElement : EarningsResultsElement
{
    public static readonly Template<KTRRoyalGardenResultsScreenElement> Any =
        EarningsResultsView.For<KTRRoyalGardenResultsScreenElement>("Garden", LocKey.KTR.ROYAL_GARDEN_EVENT_WATER_THE_GARDEN);

    static KTRRoyalGardenEventsManager Garden => KTRRoyalGardenEventsManager.instance;

    public override void Init(KTRResultsController results)
    {
        // Requires a running event, so the element may only be set up while there is one.
        var week = Garden.activeEvent!;
        Show(GardenPictures.Load("watering-can"), week.unusedWateringCans, week, HandleButtonPressed);
    }

    static void HandleButtonPressed()
    {
        if (Garden.ShouldShowExtraCansPopup())
        {
            // The offer equals what the deal awards by its type: a daily deal has its own number.
            new KTRRoyalGardenExtraCansPromptController(Garden.GetWateringCansAwardedForDeal(GameManager.instance.gameLogic.currDeal),
                waterGarden: static () => ShowRoyalGardenScreenFromResults("WaterButtonforExtraCansPopup"),
                extraCansAwarded: static () => ShowRoyalGardenScreenFromResults("RVButtonforExtraCansPopup")).Show();
        }
        else ShowRoyalGardenScreenFromResults("ResultsScreen");
    }

    static void ShowRoyalGardenScreenFromResults(string entryPoint)
    {
        UIManager.instance.DismissResultsUI();
        Garden.ShowEventViewOrHub(entryPoint);
    }
}
