/*
 * Puts up the popups about won cans: the controller of the earned ones is kept in a field, so that
 * it can be asked about and dismissed later, while the prompt for extra cans is shown and not
 * kept.
 */
using Gildrun.Events;

namespace Gildrun.Screens;

// What a win brings for the garden.
public sealed partial class UIManager
{
    KTRRoyalGardenWateringCansEarnedController? wateringCansEarnedController;

    public bool AreEarnedCansShown => wateringCansEarnedController.Exists();

    /// <param name="onDone">Has to dismiss them.</param>
    public void ShowCansEarnedPopup(int cans, Action onDone)
    {
        wateringCansEarnedController = InstantiateMultiLayoutUI<KTRRoyalGardenWateringCansEarnedController>();
        wateringCansEarnedController.Configure(cans, onDone);
        ShowView(wateringCansEarnedController, playDefaultSound: false);
    }

    public void DismissCansEarnedPopup()
    {
        // The field is not cleared afterwards, so Exists decides; without a popup nothing happens.
        if (wateringCansEarnedController.Exists()) DismissView(wateringCansEarnedController, playDefaultSound: false);
    }

    public void ShowExtraCansPopup(int extraCans, Action onWaterPressed, Action onExtraCansAwarded) =>
        new KTRRoyalGardenExtraCansPromptController(extraCans, onWaterPressed, onExtraCansAwarded).Show();
}
