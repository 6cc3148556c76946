using Gildrun.CardGame;

namespace Gildrun.Events;

// Wins fill the cans, and the garden empties them.
public sealed partial class KTRRoyalGardenEventsManager
{
    const string DOUBLE_CANS_POPUP_ENABLED_KEY = "royal_garden_double_cans_rv_enabled";
    const string FIREBASE_WATERING_CAN_NORMAL_DEAL = "royal_garden_normal_watering_cans";
    const string FIREBASE_WATERING_CAN_DC_DEAL = "royal_garden_DC_watering_cans";
    const int MIN_WATERING_CANS_FOR_DEAL = 1;
    const int MAX_WATERING_CANS_FOR_DEAL = 99;
    const int MIN_USED_WATERING_CANS_NEEDED_FOR_ENGAGEMENT = 8;

    bool firebaseIsDoubleCansPopupEnabled;
    int firebaseNormalWateringCans, firebaseDCWateringCans;

    /// <summary>What the last win brought, until the next one.</summary>
    public int wateringCansPendingNotification { get; private set; }

    public int GetWateringCansAwardedForDeal(KTRDealBase? deal) => deal is null || activeEvent is not { } week ? 0
        : deal.type == KTRDealBase.Type.Daily ? week.wateringCansAwardedDCWin : week.wateringCansAwardedGameWin;

    /// <summary>A game is won, which may fill the cans.</summary>
    public void OnDealComplete()
    {
        wateringCansPendingNotification = IsPlayingEventDeal() ? GetWateringCansAwardedForDeal(Logic.currDeal) : 0;
        activeEvent?.AwardWateringCans(wateringCansPendingNotification);
        // Cans that will fly are counted when they land.
        if (!ShouldShowRoyalGardenWinningSequence()) KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    /// <summary>Whether the player may get as many cans again.</summary>
    public bool ShouldShowExtraCansPopup() => firebaseIsDoubleCansPopupEnabled && GetWateringCansAwardedForDeal(Logic.currDeal) > 0;

    /// <summary>Shows a short break for more cans.</summary>
    /// <param name="done">Hears whether they were given.</param>
    public bool AttemptToAwardExtraWateringCansFromRV(int extraCans, string location, Action<bool> done) =>
        AwardForBreak(new(location, "watering_cans", extraCans), refused: () => done(false), award: () =>
        {
            activeEvent?.AwardWateringCans(extraCans);
            done(true);
        });

    /// <summary>A player who waters so much likes the garden, whatever they answered before.</summary>
    public void OnWateringCanSpent(KTRRoyalGardenEventInstance week)
    {
        week.SpendWateringCan();
        week.MarkEventAttempted();
        Game.SaveSoon();
        if (ShouldTrackEngagement() && week.totalCansUsedCurrentEvent >= MIN_USED_WATERING_CANS_NEEDED_FOR_ENGAGEMENT)
            eventPopupSuppression.ForgetRefusals();
    }

    /// <summary>Whether the player cares for this week's garden. Others are not kept from the next deal by it.</summary>
    bool IsUserEngagedInEvent() => activeEvent is { } week && !eventPopupSuppression.doNotShowEventPromptsChecked
        && (week.currentTierIndex > 0 || week.engagedWithEventStartedPrompt || week.totalCansUsedCurrentEvent >= MIN_USED_WATERING_CANS_NEEDED_FOR_ENGAGEMENT);

    protected override void UpdateDataWithFirebaseRemoteConfigValues()
    {
        var configuration = Game.firebaseRemoteConfig;
        firebaseIsDoubleCansPopupEnabled = configuration.GetRemoteConfigValueBool(DOUBLE_CANS_POPUP_ENABLED_KEY, false);
        firebaseNormalWateringCans = Read(FIREBASE_WATERING_CAN_NORMAL_DEAL, KTRRoyalGardenAwardedCansConfig.wateringCansAwardedGameWin);
        firebaseDCWateringCans = Read(FIREBASE_WATERING_CAN_DC_DEAL, KTRRoyalGardenAwardedCansConfig.wateringCansAwardedDCWin);

        int Read(string key, int usual) => configuration.GetRemoteConfigValueIntClamped(key, usual, MIN_WATERING_CANS_FOR_DEAL, MAX_WATERING_CANS_FOR_DEAL);
    }
}
