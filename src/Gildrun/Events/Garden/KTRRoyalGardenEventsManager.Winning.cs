using System.Globalization;
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// What the table tells of the garden.
public sealed partial class KTRRoyalGardenEventsManager
{
    const int WATERING_CANS_REQUIRED_TO_SEE_TOAST = 10;

    DateTime lastToastDay;

    /// <summary>Whether cans fly into the event's button after this win. A player who doesn't care for the garden just sees its number grow.</summary>
    public bool ShouldShowRoyalGardenWinningSequence() =>
        wateringCansPendingNotification > 0 && IsPlayingEventDeal() && KTRUserSettings.Current.eventsEnabled && IsUserEngagedInEvent();

    public KTRIWinningSequence? GetWinningSequence() =>
        ShouldShowRoyalGardenWinningSequence() ? new EarningsSequence(done => KTRRoyalGardenWateringCansEarnedController.Make(wateringCansPendingNotification, done)) : null;

    public void AddToResults(KTRResultsController results)
    {
        if (IsPlayingEventDeal() && !IsEventSuppressed())
            results.AttachCustomContent(KTRResultsElements.ModularContentSection.Stats, KTRResultsElements.ModularContentPlacement.After, [KTRRoyalGardenResultsScreenElement.Any]);
    }

    /// <summary>A deal lies on the table: whoever has enough cans to get on is reminded of them, once a day.</summary>
    public void AttemptToShowPlayfieldButtonToast()
    {
        if (ShouldShowRoyalGardenToast()) ShowNotice(LocKey.KTR.ROYAL_GARDEN_EVENT_BUTTON_TOAST, ShouldShowRoyalGardenToast, () =>
        {
            lastToastDay = KTRDateTime.Today;
            Sounds.royalGardenPlayfieldButtonToast.Play();
        });
    }

    public void AddGameWonParameters(IDictionary<string, string> parameters)
    {
        if (IsPlayingEventDeal())
            parameters[KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_WATERING_CANS_EARNED_PARAM_KEY] =
                GetWateringCansAwardedForDeal(Logic.currDeal).ToString(CultureInfo.InvariantCulture);
    }

    public void PopulatePlayerData(IDictionary<string, object> playerData)
    {
        if (activeEvent is not { } week) return;

        playerData[KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_START_DATE_PARAM_KEY] = week.GetEventStartTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        playerData[KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_TIER_PARAM_KEY] = week.currentTierIndex + 1;
        playerData[KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_CURRENCY_USED_FOR_CURRENT_EVENT_STAT_KEY] = week.totalCansUsedCurrentEvent;
        playerData[KTRAnalyticsKeys.ROYAL_GARDEN_EVENT_CURRENCY_EARNED_FOR_CURRENT_EVENT_STAT_KEY] = week.totalCansEarnedCurrentEvent;
    }

    bool ShouldShowRoyalGardenToast() =>
        hasSeenEarnedCansAnimation && lastToastDay != KTRDateTime.Today && HasDealToContinue() && KTREventsHubManager.instance.ShouldShowPlayfieldButton()
        && activeEvent is { unusedWateringCans: var cans, gardenGameData: var garden }
        && (cans >= WATERING_CANS_REQUIRED_TO_SEE_TOAST
            // Before the garden is planted nobody knows how much water it needs.
            || !garden.AreAllPiecesRevealed() && cans >= garden.GetNumberOfIncompleteCells());
}
