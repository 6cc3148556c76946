using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Offers as many cans again as a win has filled, for a short break.</summary>
/// <param name="extraCans">How many there are to get.</param>
/// <param name="waterGarden">The player is content with what there is.</param>
/// <param name="extraCansAwarded">The player has got them.</param>
sealed class KTRRoyalGardenExtraCansPromptController(int extraCans, Action waterGarden, Action extraCansAwarded)
{
    const string PopupName = "ExtraWateringCansPopup";
    const string Location = "DoubleWateringCansResultsScreen";
    const float CanSize = 220;

    readonly CansFlight flight = new(extraCans);
    KTRMessageBoxController box = null!;

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    public void Show()
    {
        box = UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.ROYAL_GARDEN_EXTRA_CANS_TITLE)
            .SetMainText(LocKey.KTR.ROYAL_GARDEN_EXTRA_CANS_BODY)
            .SetImage(GardenPictures.Load("watering-can"))
            .SetButton1(LocKey.KTR.ROYAL_GARDEN_EVENT_WATER_THE_GARDEN, PopupName, "Water", Water)
            .SetButton2(KTRLocalization.Get(LocKey.KTR.ROYAL_GARDEN_EVENT_EXTRA_WATERING_CANS, extraCans), PopupName, "WatchRV", GetExtraCans)
            .SetButton2VideoMark()
            .SetDismissOnButton2Click(false)
            .SetCancelable(false);
        box.Show(PopupName);
    }

    void Water()
    {
        Sounds.royalGardenRVPopupWater.Play();
        waterGarden();
    }

    void GetExtraCans()
    {
        Sounds.royalGardenRVPopupDoubleWateringCans.Play();
        SetButtonsEnabled(false);
        if (!KTRRoyalGardenEventsManager.instance.AttemptToAwardExtraWateringCansFromRV(extraCans, Location, OnExtraCansAwardFinished)) SetButtonsEnabled(true);
    }

    void OnExtraCansAwardFinished(bool isAwarded)
    {
        if (!isAwarded)
        {
            SetButtonsEnabled(true);
            return;
        }
        flight.Prepare();
        UIManager.instance.BringEventsPlayfieldButtonToFront();
        flight.Start([.. Enumerable.Range(0, extraCans).Select(_ => AddCan())], Finish);
    }

    /// <summary>In the middle of the window, not there yet.</summary>
    Transform AddCan()
    {
        var can = box.Object.AddPicture(GardenPictures.Load("watering-can"), CanSize, CanSize);
        can.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        can.Object.Active = false;
        return can.Transform;
    }

    void Finish()
    {
        UIManager.instance.SendEventsPlayfieldButtonToBack();
        box.Dismiss();
        extraCansAwarded();
    }

    void SetButtonsEnabled(bool areEnabled)
    {
        box.SetButton1Interactable(areEnabled);
        box.SetButton2Interactable(areEnabled);
    }
}
